import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { FetchingData } from '@/components/FetchingData';
import { Header } from '@/components/Header';
import type { Pages } from '@/components/longList/pages';
import { SectionPill } from '@/components/SectionPill';
import { useTranslation } from '@/i18n/i18n';
import type { ScreenProps } from '@/navigation/routes';
import { collections } from '@/services/collections';
import type { StoredCollection } from '@/state/collections/all';
import { selectUserCollections } from '@/state/collections/selectors';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectIsViewerFetched, selectViewer } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { events, screens } from '@/tracking/vocabulary';

import { useReadOnOpen, useWholeList } from '../useReadOnOpen';
import { CollectionContainer } from './CollectionContainer';
import { NoCollections } from './NoCollections';
import { type ListOrder, sortLists } from './sortLists';
import { useOwnLists } from './useOwnLists';

interface ListsProps {
  list: Pages<StoredCollection>;
  order: ListOrder;
  sort: (order: ListOrder) => void;
  /** Whether the route says that these are the viewer's own lists. */
  isViewer?: boolean;
}

function Lists({ list, order, sort, isViewer = false }: ListsProps) {
  const { t } = useTranslation('collections');
  const press = (next: ListOrder) => {
    // Analytics gets the order before the press.
    void sendEvent({ event: events.action.specific.collections.sortCollections, data: { sortOrder: order } });
    sort(next);
  };
  return (
    <CollectionContainer
      empty={<NoCollections isViewer={isViewer} />}
      header={
        list.rows.length > 0 && (
          <View role="tablist" style={styles.orders}>
            <SectionPill isActive={order === 'date'} label={t('latest')} onPress={() => press('date')} />
            <SectionPill isActive={order === 'alphabetical'} label="A - Z" onPress={() => press('alphabetical')} />
          </View>
        )
      }
      list={list}
      screen={screens.collections}
    />
  );
}

function OwnLists(props: Omit<ListsProps, 'list'>) {
  const list = useOwnLists((lists) => sortLists(lists, props.order));
  return <Lists {...props} list={list} />;
}

interface MemberProps extends Omit<ListsProps, 'list'> {
  username: string;
  userId?: string;
}

function ListsOfMember({ username, userId, ...props }: MemberProps) {
  const { t } = useTranslation('app');
  const dispatch = useAppDispatch();
  const lists = useAppSelector((state) => selectUserCollections(state, username));
  const reading = useReadOnOpen(username, () => dispatch(collections.fetchCollectionsByUser({ username, userId })));
  const list = useWholeList(sortLists(lists, props.order), reading);
  if (reading.status === 'missing') return <FetchingData hideLoading text={t('userNotFound')} />;
  return <Lists {...props} list={list} />;
}

/** All lists of one member. */
export function Collections({ navigation, route }: ScreenProps<'Collections'>) {
  const { isViewer, userId, username = '', previousScreen } = route.params ?? {};
  const { t } = useTranslation('app');
  const [order, setOrder] = useState<ListOrder>('date');
  const viewer = useAppSelector(selectViewer);
  const isViewerKnown = useAppSelector(selectIsViewerFetched);
  const isOwn = isViewer || (username !== '' && viewer.username === username);

  const report = useEffectEvent(() => {
    void sendEvent({ event: EVENT_NAMES.collections.viewCollections, data: { user_id: userId } });
  });
  useEffect(() => report(), []);

  const shown = { order, sort: setOrder, isViewer };
  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <Header
        canGoBack
        navigation={navigation}
        previousScreen={previousScreen}
        screen={screens.collections}
        title={t('collections')}
      />
      {!isViewerKnown && <FetchingData />}
      {isViewerKnown &&
        (isOwn ? (
          <OwnLists {...shown} key={viewer._id} />
        ) : (
          <ListsOfMember {...shown} userId={userId} username={username} />
        ))}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  orders: { flexDirection: 'row', paddingHorizontal: 16 },
});
