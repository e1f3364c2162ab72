import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { recordIdOf } from '@/app/utils/slugs';
import { FetchingData } from '@/components/FetchingData';
import { Header } from '@/components/Header';
import { Retry } from '@/components/Retry';
import { LoadingReviewCard } from '@/features/reviews/public/LoadingReviewCard';
import { ReviewCard } from '@/features/reviews/public/ReviewCard';
import { useTranslation } from '@/i18n/i18n';
import type { ScreenProps } from '@/navigation/routes';
import { intersection } from '@/platform/intersection';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { impressionTypes } from '@/tracking/impressions';

import { ReviewRemovedCard } from './ReviewRemovedCard';
import { useFetchedReview } from './useFetchedReview';

const titles = { general: 'generalPost', sales: 'salesPost' } as const;

function trackView(id: string, type: string | undefined): void {
  const isPost = type === 'general';
  const isListing = type === 'sales';
  const { generalPost, salesPost, review } = EVENT_NAMES;
  const event = isPost ? generalPost.viewPost : isListing ? salesPost.viewPost : review.viewReview;
  void sendEvent({ event, data: isPost || isListing ? { post_id: id } : { review_id: id } });
}

const recheckImpressions = () => intersection.recheck(impressionTypes.review);

/** One review, post or listing, as it is on the server now. */
export function Review({ navigation, route }: ScreenProps<'Review'>) {
  const { t } = useTranslation();
  const { review: routeReview, previousScreen } = route.params ?? {};
  const id = recordIdOf('review', routeReview);
  const { status, review, retry } = useFetchedReview(id);

  const track = useEffectEvent((viewedId: string) => trackView(viewedId, routeReview?.type));
  useEffect(() => {
    if (id !== undefined) track(id);
  }, [id]);

  const kind = review?.type;
  const title = () => {
    if (status === 'waiting') return t('app.loading');
    if (!review?._id) return '';
    return t(`app.${kind === 'general' || kind === 'sales' ? titles[kind] : 'review'}`);
  };

  const content = () => {
    if (status === 'waiting') return <LoadingReviewCard />;
    if (!id || !review?._id) {
      if (status === 'failed') return <Retry retry={retry} />;
      return <FetchingData hideLoading text={t('review.notFound')} />;
    }
    if (review.status === config.status.review.DELETED) return <ReviewRemovedCard review={review} />;
    return (
      <ScrollView
        keyboardShouldPersistTaps="handled"
        onScroll={recheckImpressions}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
      >
        <ReviewCard key={id} reviewId={id} screen={kind === 'general' ? 'post' : 'review'} />
      </ScrollView>
    );
  };

  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <Header canGoBack navigation={navigation} previousScreen={previousScreen} screen="review" title={title()} />
      <View style={styles.body}>{content()}</View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  body: { flex: 1 },
});
