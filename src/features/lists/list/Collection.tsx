import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { recordIdOf } from '@/app/utils/slugs';
import { FetchingData } from '@/components/FetchingData';
import { Header } from '@/components/Header';
import { PagedList } from '@/components/longList/PagedList';
import { useAndroidBackButton } from '@/components/useAndroidBackButton';
import { CardContextProvider } from '@/features/reviews/public/cardContext';
import { TextWithLinks } from '@/features/reviews/public/TextWithLinks';
import { useTranslation } from '@/i18n/i18n';
import { leaveScreen } from '@/navigation/leaving';
import type { ScreenProps } from '@/navigation/routes';
import { intersection } from '@/platform/intersection';
import { collections } from '@/services/collections';
import { selectCollection, selectIsCollectionRead, selectShownEntries } from '@/state/collections/selectors';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { referencedId } from '@/state/records/reference';
import { selectIsViewerFetched, selectViewerId } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { impressionTypes } from '@/tracking/impressions';
import { screens } from '@/tracking/vocabulary';

import { NothingHere } from '../NothingHere';
import { useReadOnOpen, useWholeList } from '../useReadOnOpen';
import { CollectionHeader } from './CollectionHeader';
import { CollectionHeaderActions } from './CollectionHeaderActions';
import { CollectionItemCard } from './CollectionItemCard';

const screen = screens.collection;

const recheckImpressions = () => intersection.recheck(impressionTypes.collectionItem);

/** One list: who made it, what its owner says about it, and all that is in it. */
export function Collection({ navigation, route }: ScreenProps<'Collection'>) {
  const { collection: routeCollection, isViewer, previousScreen } = route.params ?? {};
  const id = recordIdOf('collection', routeCollection) ?? '';
  const { t } = useTranslation('collections');
  const dispatch = useAppDispatch();
  const collection = useAppSelector((state) => selectCollection(state, id));
  const entries = useAppSelector((state) => selectShownEntries(state, id));
  const isStored = useAppSelector((state) => selectIsCollectionRead(state, id));
  const viewerId = useAppSelector(selectViewerId);
  const isViewerKnown = useAppSelector(selectIsViewerFetched);
  const isOwn = Boolean(viewerId) && collection.user?._id === viewerId;

  const reading = useReadOnOpen(id, () =>
    dispatch(collections.fetchWhole({ _id: id, isViewerCollection: isViewer, userID: routeCollection?.user?._id })),
  );
  const canShow = isStored && reading.mayShowStored;
  const list = useWholeList(canShow ? entries : [], reading);

  const report = useEffectEvent(() => {
    const collection_id = routeCollection?._id ?? 'no collection';
    void sendEvent({ event: EVENT_NAMES.collection.viewCollection, data: { collection_id } });
  });
  useEffect(() => report(), []);

  useAndroidBackButton(() => {
    leaveScreen(navigation);
    return true;
  });

  const isMissing = reading.status === 'missing' || (reading.isAnswered && !isStored);
  const isReady = canShow && !isMissing;
  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <Header
        canGoBack
        navigation={navigation}
        previousScreen={previousScreen}
        rightComponent={
          isReady &&
          isViewerKnown && (
            <CollectionHeaderActions collection={collection} isOwn={isOwn} routeCollection={routeCollection} />
          )
        }
        screen={screen}
      />
      {isMissing ? (
        <FetchingData hideLoading text={t('notFound')} />
      ) : (
        <CardContextProvider index={-1} screen={screen}>
          <PagedList
            contentContainerStyle={styles.content}
            empty={<NothingHere share={0.6} text={t(isOwn ? 'emptyCollection.yourself' : 'emptyCollection.member')} />}
            header={isReady && <CollectionHeader collection={collection} isOwn={isOwn} />}
            list={list}
            onScroll={recheckImpressions}
            renderRow={(entry, index) => (
              <CollectionItemCard entry={entry} index={index} screen={screen}>
                {Boolean(entry.note) && <TextWithLinks entityId={referencedId(entry[entry.type])} text={entry.note} />}
              </CollectionItemCard>
            )}
            rowName="CollectionItemCard"
          />
        </CardContextProvider>
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  content: { paddingHorizontal: 16, paddingBottom: 24 },
});
