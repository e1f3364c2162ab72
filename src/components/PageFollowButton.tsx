/*
 * Draws a small pill that says whether something is followed and calls `follow` when pressed. It
 * keeps no state of its own: look, label and accessibility state are all derived from
 * `isFollowing`, so they change together when the parent passes a new value.
 */
import { StyleSheet, View, type DimensionValue } from 'react-native';

import { useTranslation } from '@/i18n/i18n';

import { containerStyle, labelStyle } from './buttonLooks';
import { CustomText } from './CustomText';
import { CustomTouchableHighlight } from './CustomTouchableHighlight';
import { toggleState } from './toggleState';

interface Props {
  isFollowing?: boolean;
  /**
   * Called on a press in both states, so the caller has to tell following from unfollowing.
   */
  follow: () => void;
  /**
   * Used as a minimum width, so a longer translation can widen the pill.
   */
  width?: DimensionValue;
}

/** The quieter follow button, for headers. */
export function PageFollowButton({ isFollowing = false, follow, width = 103 }: Props) {
  const { t } = useTranslation('app');
  const look = isFollowing ? 'faint' : 'unselected';
  return (
    <CustomTouchableHighlight
      {...toggleState(isFollowing)}
      accessibilityLabel="follow button touchable"
      accessibilityRole="button"
      onPress={follow}
      style={styles.touchable}
    >
      <View accessibilityLabel="follow button" style={[styles.pill, containerStyle(look), { minWidth: width }]}>
        <CustomText style={[styles.label, labelStyle(look)]}>{t(isFollowing ? 'following' : 'follow')}</CustomText>
      </View>
    </CustomTouchableHighlight>
  );
}

/**
 * The touch area is at least 44 high, and its margins of -8 take 16 off that in the layout: 44 -
 * 16 = 28, the pill's own minimum height. Change these numbers together.
 */
const styles = StyleSheet.create({
  // Enlarges the touch area without taking up more space in the layout.
  touchable: { minHeight: 44, justifyContent: 'center', marginVertical: -8 },
  pill: {
    minHeight: 28,
    justifyContent: 'center',
    paddingHorizontal: 8,
    paddingVertical: 6,
    borderRadius: 20,
  },
  label: {
    lineHeight: 16,
    textAlign: 'center',
  },
});
