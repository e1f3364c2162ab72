/*
 * Draws the line that sums up a member's reviews. The count comes from the member's record, while
 * the donated sum can also come from the store, and pressing it opens the history of giving. The
 * parent holds the layout: the switch asks it for the opposite of `isGrid`, then reports the
 * press.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { capitalizeString } from '@/app/utils/text';
import { CustomText } from '@/components/CustomText';
import { Picture } from '@/components/Picture';
import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { dollarText } from '@/state/exchangeRate/amountText';
import { useAppSelector } from '@/state/hooks';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

import type { ShownMember } from '../shownMember';

interface Props {
  user: ShownMember;
  isUserViewer: boolean;
  /** Photos side by side instead of whole cards. */
  isGrid: boolean;
  /**
   * Called with the layout wanted next, not the current one.
   */
  setIsGrid: (isGrid: boolean) => void;
}

/** The number of a member's reviews, the sum of their donations, and the switch between grid and list. */
export function ReviewsLine({ user, isUserViewer, isGrid, setIsGrid }: Props) {
  // No namespace is named here, so the keys below begin with theirs, as in 'app.review' and
  // 'profile.listView'.
  const { t, i18n } = useTranslation();
  const navigation = useAppNavigation();
  const impact = useAppSelector((state) => state.impact);
  // Everything but the id may be missing from the record. An undefined count shows as 0, and so
  // does a missing donation amount below.
  const { _id, username, reviewsCount = 0, approvedDonations } = user;
  // Until the viewer's latest donations are loaded, the amount comes from their record.
  const amount = isUserViewer && impact.impactCreditsFetched ? impact.totalDonations : (approvedDonations?.amount ?? 0);

  // The history gets a `user` with nothing but the id, and the user name as a parameter of its
  // own.
  const openGifts = () => {
    void sendEvent({ event: EVENT_NAMES.giveToPartners.tapGivingHistory, data: { screen_name: screens.profile } });
    const from = { isUserViewer, previousScreen: screens.profile };
    navigation.navigate('RedemptionHistory', { user: { _id }, username, ...from });
  };
  // The event tells that the layout was switched, but not to which one.
  const toggle = () => {
    setIsGrid(!isGrid);
    const data = { screen_name: screens.profile, user_id: _id };
    void sendEvent({ event: EVENT_NAMES.profile.toggleReviewView, data });
  };

  // Only a count of 1 takes the singular; 0 takes the plural. The switch shows the layout that a
  // press leads to: while the grid is on, its icon and label are those of the list.
  return (
    <View style={styles.line}>
      <CustomText style={styles.text}>
        <CustomText style={styles.number}>{reviewsCount}</CustomText>{' '}
        {capitalizeString(t(reviewsCount === 1 ? 'app.review' : 'app.reviews'))}
      </CustomText>
      <Pressable accessibilityRole="button" hitSlop={12} onPress={openGifts} style={styles.gifts}>
        <CustomText style={styles.text}>
          <CustomText style={styles.number}>US${dollarText(amount, i18n.language)}</CustomText>{' '}
          {capitalizeString(t('app.donated'))}
        </CustomText>
      </Pressable>
      <Pressable
        accessibilityLabel={t(isGrid ? 'profile.listView' : 'profile.gridView')}
        accessibilityRole="button"
        hitSlop={6}
        onPress={toggle}
        testID="toggle-view"
      >
        <Picture name={isGrid ? 'profile_list_icon' : 'profile_grid_icon'} style={styles.icon} />
      </Pressable>
    </View>
  );
}

/**
 * The automatic right margin of `gifts` takes up the free space and so pushes the switch to the
 * right edge; `flexShrink` lets a long amount give way first.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 16, paddingVertical: 8 },
  text: { lineHeight: 20, color: COLORS.liquorice.p80 },
  number: { fontFamily: FONTS.Montserrat[700], color: COLORS.liquorice.p100 },
  gifts: { flexShrink: 1, marginRight: 'auto' },
  icon: { width: 32, height: 32 },
});
