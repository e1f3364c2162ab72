/*
 * Shows a product's page as one long list, with ProductHead as its header and the reviews as its
 * rows. The store holds the reviews, and useStoredPages gives their ids and fetches them page by
 * page. After the first page, a button asks for more, not scrolling.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/Button';
import { FetchingData } from '@/components/FetchingData';
import { PageList } from '@/components/longList/PageList';
import { useStoredPages } from '@/components/longList/useStoredPages';
import { ReviewListCard } from '@/features/reviews/public/ReviewListCard';
import { useTranslation } from '@/i18n/i18n';
import { intersection } from '@/platform/intersection';
import { services } from '@/services/services';
import { useAppDispatch } from '@/state/hooks';
import type { ProductRecord } from '@/state/records/product';
import { selectProductReviews } from '@/state/reviews/selectors';
import { selectProductReviewIds } from '@/state/reviews/shownReviewIds';
import { impressionTypes } from '@/tracking/impressions';

import type { OpenPage } from '../frame/EntityPage';
import { ProductHead } from './ProductHead';

/**
 * The page scrolls both the review cards and the product tiles in its header, so both types are
 * checked.
 */
const recheckImpressions = () => {
  intersection.recheck(impressionTypes.review);
  intersection.recheck(impressionTypes.product);
};

interface Props {
  product: ProductRecord;
  page: OpenPage;
}

/** The product itself, and below it its reviews, the newest first. */
export function ProductReviews({ product, page }: Props) {
  const { _id } = product;
  const { t } = useTranslation('product');
  const dispatch = useAppDispatch();
  const reviews = useStoredPages({
    selectList: (state) => selectProductReviews(state, _id),
    selectIds: (state) => selectProductReviewIds(state, _id),
    // Starts again from 0 with newSearch true, while the next pages continue with the skip and
    // limit they are given.
    fetchFirst: () => dispatch(services.reviews.fetchProductReviews({ _id, skip: 0, limit: 10, newSearch: true })),
    fetchNext: ({ skip, limit }) =>
      dispatch(services.reviews.fetchProductReviews({ _id, skip, limit, newSearch: false })),
  });
  // A button loads more reviews, even after a failure. So the list itself is told that it is complete: otherwise it would
  // load them when somebody scrolls, or show a retry button of its own. Only a failed refresh needs that retry button.
  const canContinue = reviews.status === 'received' || (reviews.status === 'failed' && !reviews.hasRefreshFailed);
  // With ten rows received, the button shows and the list is told "complete". If the next page
  // then fails, the button stays and serves as the retry. With no rows, or after a failed refresh,
  // the list gets its real status and shows its own empty text or retry.
  const hasLoadButton = reviews.rows.length > 0 && canContinue;

  return (
    <PageList
      empty={<FetchingData hideLoading text={t('noReviews')} />}
      end={
        hasLoadButton && (
          <Button onPress={() => reviews.fetchNext()} style={styles.more} text={t('loadMoreReviews')} type="text" />
        )
      }
      header={<ProductHead page={page} product={product} />}
      list={hasLoadButton ? { ...reviews, status: 'complete' } : reviews}
      onScroll={recheckImpressions}
      page={page}
      renderRow={(reviewId, index) => (
        <View style={styles.row}>
          <ReviewListCard entityId={_id} index={index} reviewId={reviewId} screen="product" />
        </View>
      )}
      rowName="ReviewListCard"
    />
  );
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: 16, paddingVertical: 8 },
  more: { alignSelf: 'center', marginVertical: 16, paddingHorizontal: 16 },
});
