import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';
import { gapBetween } from '@/i18n/joinWords';
import { useAppNavigation } from '@/navigation/useAppNavigation';

/** Shown below the last post. */
export const EndOfFeed = ({ children }: { children?: ReactNode }) => (
  <View style={styles.end}>
    <CustomText style={styles.text}>{useTranslation('feed').t('endOfFeed')}</CustomText>
    {children}
  </View>
);

/** The end of the feed of those whom the viewer follows, with a link to find more of them. */
export function EndOfFollowingFeed() {
  const { t } = useTranslation('feed');
  const navigation = useAppNavigation();
  return (
    <EndOfFeed>
      <CustomText style={styles.text}>
        <CustomText accessibilityRole="link" onPress={() => navigation.navigate('ExploreTab')} style={styles.link}>
          {t('followUsers')}
        </CustomText>
        {gapBetween(t('followUsers'), t('seeMoreReviews')) + t('seeMoreReviews')}
      </CustomText>
    </EndOfFeed>
  );
}

const styles = StyleSheet.create({
  // Leaves room for the floating button.
  end: { alignItems: 'center', gap: 4, padding: 16, paddingBottom: 88 },
  text: { lineHeight: 20, textAlign: 'center' },
  link: { fontFamily: FONTS.Montserrat[600], color: config.colors.omnivore },
});
