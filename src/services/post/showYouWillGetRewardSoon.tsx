import { StyleSheet, View } from 'react-native';

import { logException } from '@/api/errors';
import { currentSession } from '@/api/session/session';
import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { showFlashMessage } from '@/components/flash/showFlashMessage';
import { useAnnouncement } from '@/components/useAnnouncement';
import { useTranslation } from '@/i18n/i18n';
import { NavigationService } from '@/navigation/NavigationService';
import type { ReviewRecord } from '@/state/records/review';
import type { AppThunk } from '@/state/types';

import { readPosted } from './posted';

/**
 * Opens the screen with the reward once the first screen of a tab is in front. On other screens, the member may be
 * writing the next post, and must not lose it.
 */
function openReward(review: ReviewRecord): void {
  const session = currentSession();
  NavigationService.runAtTabHome(() => {
    if (session.isOver) return;
    NavigationService.navigate({ name: 'ReviewReward', key: 'ReviewReward', params: { review } });
  });
}

function YouWillGetRewardSoon() {
  const { t } = useTranslation();
  const message = t('impact.youWillGetRewardSoon.message');
  useAnnouncement(message);
  return (
    <View style={styles.card} testID="reward-soon-toast">
      <CustomText style={styles.text}>{`${message} ✨`}</CustomText>
    </View>
  );
}

/** Shows what a new review has earned, or that it will earn something. */
export const showYouWillGetRewardSoon =
  ({ _id }: { _id: string }): AppThunk<Promise<void>> =>
  async () => {
    const review = await readPosted(_id).catch(logException);
    if (review?.isCredited) {
      openReward(review);
      return;
    }
    showFlashMessage({ isThanks: true, duration: 5000, renderCustomContent: () => <YouWillGetRewardSoon /> });
  };

const styles = StyleSheet.create({
  card: {
    margin: 8,
    padding: 16,
    borderRadius: 8,
    backgroundColor: COLORS.white,
    boxShadow: '0 2px 6px rgba(0, 0, 0, 0.15)',
  },
  text: { fontFamily: FONTS.Montserrat[600], textAlign: 'center' },
});
