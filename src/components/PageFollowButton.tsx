import { StyleSheet, View, type DimensionValue } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { useTranslation } from '@/i18n/i18n';

import { CustomText } from './CustomText';
import { CustomTouchableHighlight } from './CustomTouchableHighlight';

interface Props {
  isFollowing?: boolean;
  follow: () => void;
  width?: DimensionValue;
}

/** The quieter follow button, for headers. */
export function PageFollowButton({ isFollowing = false, follow, width = 103 }: Props) {
  const { t } = useTranslation('app');
  return (
    <CustomTouchableHighlight
      accessibilityLabel="follow button touchable"
      accessibilityRole="button"
      aria-selected={isFollowing}
      onPress={follow}
      style={styles.touchable}
    >
      <View accessibilityLabel="follow button" style={[styles.pill, isFollowing && styles.followingPill, { minWidth: width }]}>
        <CustomText style={[styles.label, isFollowing && styles.followingLabel]}>
          {t(isFollowing ? 'following' : 'follow')}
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
    justifyContent: 'center',
    paddingHorizontal: 8,
    paddingVertical: 6,
    backgroundColor: COLORS.liquorice.p30,
    borderRadius: 20,
  },
  followingPill: { backgroundColor: COLORS.white },
  label: {
    fontFamily: FONTS.Montserrat[600],
    lineHeight: 16,
    textAlign: 'center',
    color: COLORS.liquorice.p100,
  },
  followingLabel: { color: COLORS.liquorice.p70 },
});
