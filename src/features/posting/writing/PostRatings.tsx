/*
 * Shows a row of stars for each criterion, or a single row with the overall rating when the list
 * is folded. The stars belong to the draft: a tap sends a complete new `rating` object to the
 * parent, and the changed post comes back as a prop. Only whether the list is expanded is kept
 * here.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { OverallRating } from '@/components/OverallRating';
import { useTexts } from '@/i18n/useTexts';
import { dialogs } from '@/platform/dialogs';
import type { OutgoingPost } from '@/services/post/outgoingPost';
import { isFood, overallOf, ratingKeys } from '@/services/post/rules';
import { sendEvent } from '@/tracking/analytics';
import { events } from '@/tracking/vocabulary';

import { SelectRating } from './SelectRating';

interface Props {
  post: OutgoingPost;
  updatePostField: (change: { category: string; value: unknown }) => void;
  /** An edited review shows all its criteria at once. A new one shows only their mean once every criterion has stars. */
  isEdit?: boolean;
}

/** The stars of a review: food has five criteria, everything else one. */
export function PostRatings({ post, updatePostField, isEdit = false }: Props) {
  const { rate, rating: names, showDetails, showOverall } = useTexts().post.reviewRate;
  // `isEdit` counts only at the first render. A new review starts with false, yet shows its
  // criteria until `canFold` becomes true.
  const [isExpanded, setIsExpanded] = useState(isEdit);
  // A draft without stars has no `rating` yet.
  const { rating = {} } = post;
  const keys = ratingKeys(post);
  // Missing and 0 both count as unrated, so one such criterion prevents folding. What is not food
  // has a single criterion and nothing to fold.
  const canFold = isFood(post) && keys.every((key) => rating[key]);

  // Copies the other stars, because the whole object replaces the old one: `{ a: 4 }` and 5 stars
  // for `b` give `{ a: 4, b: 5 }`. In a new food review the tap that rates the last open criterion
  // also folds the list, as `canFold` turns true while `isExpanded` is still false.
  const updateRating = ({ category, value }: { category: string; value: number }) => {
    dialogs.dismissKeyboard();
    const next = { ...rating, [category]: value };
    updatePostField({ category: 'rating', value: next });
  };
  const toggleExpand = () => {
    dialogs.dismissKeyboard();
    setIsExpanded(!isExpanded);
    // `isExpanded` still has its value from before the tap, so the event names the view that is
    // about to appear: true means that the list is being folded to the overall rating.
    void sendEvent({ event: events.view.toggle({ view: isExpanded ? 'overall' : 'details' }) });
  };

  return (
    <View>
      <View style={styles.row}>
        <CustomText accessibilityRole="header" style={styles.heading}>
          {rate}
        </CustomText>
        {canFold && (
          <Pressable
            accessibilityLabel={isExpanded ? showOverall : showDetails}
            accessibilityRole="button"
            aria-expanded={isExpanded}
            onPress={toggleExpand}
            style={styles.toggle}
            testID="toggle-ratings"
          >
            <FontAwesome color={COLORS.liquorice.p100} name={isExpanded ? 'angle-up' : 'angle-down'} size={24} />
          </Pressable>
        )}
      </View>
      {canFold && !isExpanded ? (
        <View style={styles.row}>
          <CustomText style={styles.overall}>{names.overall}</CustomText>
          <OverallRating color={config.colors.post.orange} overall={overallOf(post)} size={32} />
        </View>
      ) : (
        keys.map((key) => (
          <SelectRating
            category={key}
            display={names[key]}
            key={key}
            rating={rating[key] ?? 0}
            updateRating={updateRating}
          />
        ))
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center' },
  heading: { flex: 1, fontFamily: FONTS.Montserrat[600], fontSize: 16, lineHeight: 24, color: COLORS.liquorice.p100 },
  toggle: { width: 44, height: 44, alignItems: 'flex-end', justifyContent: 'center' },
  overall: { width: '40%', color: COLORS.liquorice.p100 },
});
