import { StyleSheet, View } from 'react-native';

import { FetchingData } from '@/components/FetchingData';
import { PageList } from '@/components/longList/PageList';
import { useStoredPages } from '@/components/longList/useStoredPages';
import { ReviewListCard } from '@/features/reviews/public/ReviewListCard';
import { useTranslation } from '@/i18n/i18n';
import { intersection } from '@/platform/intersection';
import { services } from '@/services/services';
import { useAppDispatch } from '@/state/hooks';
import type { DishRecord } from '@/state/records/dish';
import { selectDishReviews } from '@/state/reviews/selectors';
import { selectDishReviewIds } from '@/state/reviews/shownReviewIds';
import { impressionTypes } from '@/tracking/impressions';

import type { OpenPage } from '../frame/EntityPage';
import { TopSection } from './TopSection';

const recheckImpressions = () => intersection.recheck(impressionTypes.review);

interface Props {
  dish: DishRecord;
  page: OpenPage;
}

/** The dish itself, and below it its reviews, the newest first. */
export function DishReviews({ dish, page }: Props) {
  const { _id } = dish;
  const { t } = useTranslation('dish');
  const dispatch = useAppDispatch();
  const reviews = useStoredPages({
    selectList: (state) => selectDishReviews(state, _id),
    selectIds: (state) => selectDishReviewIds(state, _id),
    fetchFirst: () => dispatch(services.reviews.fetchDishReviews({ _id, skip: 0, limit: 10, newSearch: true })),
    fetchNext: ({ skip, limit }) => dispatch(services.reviews.fetchDishReviews({ _id, skip, limit, newSearch: false })),
  });

  return (
    <PageList
      empty={<FetchingData hideLoading text={t('noReviews')} />}
      header={<TopSection dish={dish} page={page} />}
      list={reviews}
      onScroll={recheckImpressions}
      page={page}
      renderRow={(reviewId, index) => (
        <View style={styles.row}>
          <ReviewListCard entityId={_id} index={index} reviewId={reviewId} screen="dish" />
        </View>
      )}
      rowName="ReviewListCard"
    />
  );
}

const styles = StyleSheet.create({ row: { paddingHorizontal: 16, paddingVertical: 8 } });
