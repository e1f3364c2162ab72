/*
 * Draws a pill whose look and label both depend on `isFollowing`. It keeps no state of its own: a
 * press only calls `follow`, and the pill changes once the caller passes in the new value. The
 * label comes from the copy of the `language` that the caller names.
 */
import { StyleSheet, View, type DimensionValue } from 'react-native';

import { FONTS } from '@/app/constants/fonts';
import type { LanguageCode } from '@/app/constants/languageCodes';
import { COPY } from '@/i18n/copy';

import { containerStyle, labelStyle } from './buttonLooks';
import { CustomText } from './CustomText';
import { CustomTouchableHighlight } from './CustomTouchableHighlight';
import { toggleState } from './toggleState';

interface Props {
  isFollowing: boolean;
  /** Called on every press. The caller then has to change `isFollowing`. */
  follow: () => void;
  /** The minimum width; a long label takes more. */
  width?: DimensionValue;
  language: LanguageCode;
}

export function FollowButton({ isFollowing, follow, width = '100%', language }: Props) {
  // Renamed, because `follow` is already the press handler in this scope.
  const { following, follow: followText } = COPY[language].app;
  const look = isFollowing ? 'outlined' : 'primary';
  return (
    <CustomTouchableHighlight
      {...toggleState(isFollowing)}
      accessibilityRole="button"
      onPress={follow}
      style={styles.touchable}
    >
      <View style={[styles.pill, containerStyle(look), { minWidth: width }]}>
        <CustomText numberOfLines={1} style={[labelStyle(look), styles.label]}>
          {isFollowing ? following : followText}
        </CustomText>
      </View>
    </CustomTouchableHighlight>
  );
}

/**
 * The sums belong together: 44 points of touch height less the two margins of 8 leave 28, the
 * minimum height of the pill. Change one and the others have to follow.
 */
const styles = StyleSheet.create({
  // Enlarges the touch area without taking up more space in the layout.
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
