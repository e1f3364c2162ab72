import FontAwesome from '@expo/vector-icons/FontAwesome';
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';

import { buttonLooks } from './buttonLooks';
import { CustomText } from './CustomText';
import { Loading } from './Loading';

interface Props {
  label: string;
  /** Whether the button looks ready. A press calls `onPress` in any case. */
  active: boolean;
  onPress: () => void;
  isLoading?: boolean;
  done?: boolean;
  /** Called in place of `onPress` once `done` is true. */
  onDonePress?: () => void;
  children?: ReactNode;
  /** The background while `active` is true. Otherwise, `backgroundColor` and `textColor` are used. */
  color?: string;
  backgroundColor?: string;
  textColor?: string;
  height?: number;
  /** Even without it, a long label keeps clear of the round ends. */
  paddingHorizontal?: number;
  paddingVertical?: number;
  labelFontSize?: number;
  labelFontFamily?: string;
}

/**
 * A wide button, on any screen, and above it the children, if any, such as the form that it sends. The button also
 * shows that the form is being sent, or has been.
 */
export function ModalActionButtonContainer({
  label,
  active,
  onPress,
  isLoading = false,
  done = false,
  onDonePress,
  children,
  color = buttonLooks.primary.container,
  backgroundColor = buttonLooks.unready.container,
  textColor = buttonLooks.unready.label,
  height = 48,
  paddingHorizontal = 0,
  paddingVertical = 0,
  labelFontSize = 16,
  labelFontFamily = FONTS.Montserrat[400],
}: Props) {
  const pill = [
    styles.pill,
    { minHeight: height, borderRadius: height / 2, backgroundColor: active ? color : backgroundColor },
  ];
  // Enlarges the touch area without taking up more space in the layout.
  const beyondEdge = Math.max(0, (44 - height) / 2);

  return (
    <>
      {children}
      {isLoading ? (
        <View style={pill}>
          <Loading size={16} />
        </View>
      ) : (
        <TouchableOpacity
          accessibilityLabel={label}
          accessibilityRole="button"
          onPress={done ? onDonePress : onPress}
          style={[styles.touchable, { paddingVertical: beyondEdge, marginVertical: -beyondEdge }]}
        >
          <View style={[pill, !done && { paddingHorizontal: paddingHorizontal || height / 4, paddingVertical }]}>
            {done ? (
              <FontAwesome color={COLORS.white} name="check" size={18} />
            ) : (
              <CustomText
                // Small buttons share their row with something else.
                numberOfLines={height < 48 ? 1 : 2}
                style={[
                  styles.label,
                  {
                    color: active ? buttonLooks.primary.label : textColor,
                    fontFamily: labelFontFamily,
                    fontSize: labelFontSize,
                  },
                ]}
              >
                {label}
              </CustomText>
            )}
          </View>
        </TouchableOpacity>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  touchable: { alignSelf: 'stretch', minWidth: 58 },
  pill: { alignSelf: 'stretch', minWidth: 58, alignItems: 'center', justifyContent: 'center' },
  label: { textAlign: 'center' },
});
