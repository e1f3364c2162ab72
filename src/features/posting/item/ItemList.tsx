import { StyleSheet, View } from 'react-native';

import { FetchingData } from '@/components/FetchingData';
import type { ListedRow } from '@/components/longList/pages';
import { PagedList } from '@/components/longList/PagedList';
import { ModalActionButtonContainer } from '@/components/ModalActionButtonContainer';
import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { device } from '@/platform/device';
import { useAppDispatch } from '@/state/hooks';
import { sendEvent } from '@/tracking/analytics';
import { categories, screens } from '@/tracking/vocabulary';

import { navigateToReviewHub } from '../shared/navigateToReviewHub';
import { StepQuestion } from '../shared/StepQuestion';
import type { ItemKind } from './itemKinds';
import { Query } from './Query';
import { useItemSearch } from './useItemSearch';

interface Props<Item> {
  kind: ItemKind<Item>;
  /** The id of the restaurant or brand. Empty for a new brand. If it changes, give the component another `key`. */
  sourceId: string;
}

/** Lets people choose the dish or product that they review. */
export function ItemList<Item extends ListedRow>({ kind, sourceId }: Props<Item>) {
  const { t } = useTranslation('post.selectItem');
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const { list, query, filter } = useItemSearch(kind, sourceId);
  const { texts, events } = kind;

  const choose = (item: Item) => {
    // Ignores the second of two quick presses.
    if (!navigation.isFocused()) return;
    dispatch(kind.choose(item));
    void sendEvent({ event: `${screens.postItem}_${categories.action}_${events.select}` });
    navigateToReviewHub();
  };
  const reviewNewItem = () => {
    void sendEvent({ event: events.initiateAdd });
    navigation.navigate(kind.newItem);
  };

  return (
    <>
      <View style={styles.head}>
        <StepQuestion>{t(texts.question)}</StepQuestion>
        <Query handleQuery={filter} placeholder={t(texts.filter)} query={query} />
      </View>
      <PagedList
        contentContainerStyle={styles.rows}
        empty={<FetchingData hideLoading text={t(texts.empty)} />}
        foot={
          (list.status === 'complete' || list.status === 'failed') && (
            <View style={styles.newItem}>
              <ModalActionButtonContainer active label={t(texts.newItem)} onPress={reviewNewItem} />
            </View>
          )
        }
        keyboardDismissMode={device.os === 'ios' ? 'on-drag' : 'none'}
        list={list}
        renderRow={(item) => kind.renderCard(item, () => choose(item))}
        rowName="ItemCard"
        waiting={<FetchingData text={t(texts.waiting)} />}
      />
    </>
  );
}

const styles = StyleSheet.create({
  head: { gap: 12, paddingHorizontal: 16, paddingBottom: 8 },
  // The button comes right after the last row, or after the text of an empty list.
  rows: { flexGrow: 0, paddingHorizontal: 16, paddingBottom: 32 },
  newItem: { paddingTop: 16 },
});
