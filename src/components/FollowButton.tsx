import { StyleSheet, View, type DimensionValue } from 'react-native';

import { FONTS } from '@/app/constants/fonts';
import type { LanguageCode } from '@/app/constants/languageCodes';
import { COPY } from '@/i18n/copy';

import { containerOf, labelOf } from './buttonLooks';
import { CustomText } from './CustomText';
import { CustomTouchableHighlight } from './CustomTouchableHighlight';
import { toggleState } from './toggleState';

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
  const look = isFollowing ? 'outlined' : 'primary';
  return (
    <CustomTouchableHighlight
      {...toggleState(isFollowing)}
      accessibilityRole="button"
      onPress={follow}
      style={styles.touchable}
    >
      <View style={[styles.pill, containerOf(look), { minWidth: width }]}>
        <CustomText numberOfLines={1} style={[labelOf(look), styles.label]}>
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
    borderRadius: 20,
  },
  label: { fontFamily: FONTS.Montserrat[400], fontSize: 14, textAlign: 'center' },
});
