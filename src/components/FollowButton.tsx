import { StyleSheet, View, type DimensionValue } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import type { LanguageCode } from '@/app/constants/languageCodes';
import { COPY } from '@/i18n/copy';

import { CustomText } from './CustomText';
import { CustomTouchableHighlight } from './CustomTouchableHighlight';

interface Props {
  isFollowing: boolean;
  /** Runs on every press; whoever follows or unfollows tells the button the new state. */
  follow: () => void;
  /** At least; enlarged text takes more. */
  width?: DimensionValue;
  language: LanguageCode;
}

export function FollowButton({ isFollowing, follow, width = '100%', language }: Props) {
  const { following, follow: followText } = COPY[language].app;
  return (
    <CustomTouchableHighlight
      accessibilityRole="button"
      aria-selected={isFollowing}
      onPress={follow}
      style={styles.touchable}
    >
      <View style={[styles.pill, isFollowing && styles.followingPill, { minWidth: width }]}>
        <CustomText numberOfLines={1} style={[styles.label, isFollowing && styles.followingLabel]}>
          {isFollowing ? following : followText}
        </CustomText>
      </View>
    </CustomTouchableHighlight>
  );
}

const styles = StyleSheet.create({
  // Wide enough for a finger, without taking more room than the pill.
  touchable: { minHeight: 44, justifyContent: 'center', marginVertical: -8 },
  pill: {
    minHeight: 28,
    paddingHorizontal: 8,
    paddingVertical: 4,
    justifyContent: 'center',
    backgroundColor: COLORS.tangerine.p100,
    borderColor: COLORS.tangerine.p100,
    borderRadius: 20,
    borderWidth: 1,
  },
  followingPill: { backgroundColor: COLORS.white, borderColor: COLORS.liquorice.p60 },
  label: { fontSize: 14, textAlign: 'center', color: COLORS.white },
  followingLabel: { color: COLORS.liquorice.p100 },
});
