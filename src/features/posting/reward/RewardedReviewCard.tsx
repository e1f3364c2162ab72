/*
 * Draws a bordered card with the names, first photo, score and text of the rewarded review, all
 * taken from the one record it is given. Its press handler opens the Review screen and reports the
 * tap to analytics, and both calls name the reward screen as the origin.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { OptimizedImage } from '@/components/OptimizedImage';
import { Overall } from '@/features/reviews/public/Overall';
import { NavigationService } from '@/navigation/NavigationService';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

import type { RewardedReview } from './useRewardedReview';

/** The review that has earned the reward. A press opens it. */
export function RewardedReviewCard({ review }: { review: RewardedReview }) {
  const { _id, type, dish, restaurant, product, brand, images = [], rating, text } = review;
  // Either name may be missing, as the related records are optional. The title drops empty names
  // before it joins them, so a product without a brand reads "Oat drink", with no dangling dot.
  const names = type === 'dish' ? [dish?.name, restaurant?.name] : [product?.name, brand?.name];
  // Without images, path is undefined and the tinted box of 132 by 132 stays empty, which keeps
  // the text beside it in place.
  const path = images[0]?.path;

  const goToReview = () => {
    // Just the id is passed on, so the target can't count on other fields of the review in its
    // params.
    NavigationService.navigate({ name: 'Review', params: { review: { _id }, previousScreen: screens.reviewReward } });
    // Sent after navigation was requested and not awaited, so a slow request can't hold up the
    // press.
    void sendEvent({
      event: EVENT_NAMES.review.tapReview,
      data: { review_id: _id, screen_name: screens.reviewReward },
    });
  };

  return (
    <Pressable accessibilityRole="button" onPress={goToReview} style={styles.card} testID="rewarded-review">
      <CustomText numberOfLines={1} style={styles.title}>
        {names.filter(Boolean).join(' • ')}
      </CustomText>
      <View style={styles.row}>
        <View style={styles.photo}>{path && <OptimizedImage path={path} style={styles.photo} />}</View>
        <CustomText numberOfLines={4} style={styles.text}>
          <Overall color={COLORS.tangerine.p100} score={rating?.overall} size={17} /> {text}
        </CustomText>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, padding: 16, borderColor: COLORS.liquorice.p40, borderRadius: 8, borderWidth: 1 },
  title: { fontFamily: FONTS.Montserrat[600], fontSize: 16, lineHeight: 22, color: COLORS.liquorice.p100 },
  row: { flexDirection: 'row', gap: 16 },
  photo: { width: 132, height: 132, overflow: 'hidden', backgroundColor: COLORS.liquorice.p30, borderRadius: 4 },
  text: { flex: 1, alignSelf: 'flex-start', lineHeight: 20, color: COLORS.liquorice.p100 },
});
