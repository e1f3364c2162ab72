import FontAwesome from '@expo/vector-icons/FontAwesome';
import type { ComponentProps } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';

import { config } from '@/app/config';
import { FONTS } from '@/app/constants/fonts';

import { buttonLooks } from './buttonLooks';
import { CustomText } from './CustomText';

interface Props {
  label: string;
  onPress: () => void;
  icon?: ComponentProps<typeof FontAwesome>['name'] | null;
  iconSize?: number;
  /** Changes the look only. */
  isActive?: boolean;
  isSmall?: boolean;
  borderRadius?: number;
  paddingHorizontal?: number;
  activeBackgroundColor?: string;
  activeFontColor?: string;
  inactiveBackgroundColor?: string;
  inactiveFontColor?: string;
}

export const ActionButton = ({
  label,
  onPress,
  icon = null,
  iconSize = 0,
  isActive = false,
  isSmall = false,
  borderRadius = 4,
  paddingHorizontal = 8,
  activeBackgroundColor = buttonLooks.primary.container,
  activeFontColor = buttonLooks.primary.label,
  inactiveBackgroundColor = config.colors.lightGrey,
  inactiveFontColor = config.colors.black,
}: Props) => (
  <TouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.touchable}>
    <View
      style={[
        styles.button,
        {
          borderRadius,
          paddingHorizontal,
          backgroundColor: isActive ? activeBackgroundColor : inactiveBackgroundColor,
        },
      ]}
    >
      {icon && (
        <FontAwesome
          aria-hidden
          color={isActive ? activeFontColor : config.colors.black}
          name={icon}
          size={iconSize || 18}
        />
      )}
      <CustomText
        numberOfLines={1}
        style={[styles.label, { fontSize: isSmall ? 12 : 14, color: isActive ? activeFontColor : inactiveFontColor }]}
      >
        {label}
      </CustomText>
    </View>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  // Enlarges the touch area without taking up more space in the layout.
  touchable: { paddingVertical: 6, marginVertical: -6 },
  button: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, paddingVertical: 8 },
  label: { flexShrink: 1, lineHeight: 18, fontFamily: FONTS.Montserrat[600] },
});
