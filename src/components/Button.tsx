import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Button as KitButton } from 'react-native-paper';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';

import { CustomText } from './CustomText';
import { useOnePress } from './useOnePress';

interface Look {
  container: string;
  border?: string;
  label: string;
  loadingLabel: string;
}

export const looks = {
  primary: {
    container: COLORS.tangerine.p100,
    label: COLORS.white,
    loadingLabel: COLORS.tangerine.p50,
  },
  secondary: {
    container: COLORS.white,
    border: COLORS.tangerine.p100,
    label: COLORS.tangerine.p100,
    loadingLabel: COLORS.tangerine.p50,
  },
  disabled: {
    container: COLORS.liquorice.p40,
    label: COLORS.white,
    loadingLabel: COLORS.white,
  },
  selected: {
    container: COLORS.ocean.p100,
    label: COLORS.white,
    loadingLabel: COLORS.ocean.p25,
  },
  unselected: {
    container: COLORS.liquorice.p30,
    label: COLORS.liquorice.p100,
    loadingLabel: COLORS.white,
  },
  white: {
    container: COLORS.white,
    label: COLORS.liquorice.p90,
    loadingLabel: COLORS.liquorice.p100,
  },
  text: {
    container: COLORS.liquorice.p40,
    label: COLORS.tangerine.p100,
    loadingLabel: COLORS.tangerine.p50,
  },
} satisfies Record<string, Look>;

const sizes = {
  normal: { height: 40, label: { fontSize: 16, lineHeight: 20 } },
  big: { height: 65, label: { fontSize: 18, lineHeight: 46 } },
  small: { height: 30, label: { fontSize: 12, lineHeight: 12 } },
};

const FINGER = 44;

const ignorePress = () => {};

export interface ButtonProps {
  type?: keyof typeof looks;
  size?: keyof typeof sizes;
  text?: string;
  /** Keeps the button's look and ignores presses. */
  loading?: boolean;
  /** A name of the control kit's icon set, such as "arrow-right". */
  icon?: string;
  /** While the promise that it gives back is pending, the button loads. */
  onPress?: () => unknown;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

export function Button({
  type = 'primary',
  size = 'normal',
  text,
  loading: isTold = false,
  icon = '',
  onPress = ignorePress,
  style,
  contentStyle,
  testID,
}: ButtonProps) {
  const [press, isBusy] = useOnePress(onPress);
  const loading = isTold || isBusy;
  const { container, border, label, loadingLabel }: Look = looks[type];
  const { height, label: labelSize } = sizes[size];
  const labelStyle: TextStyle[] = [
    labelSize,
    { color: loading ? loadingLabel : label },
    styles.label,
  ];
  const beyondEdge = Math.max(0, (FINGER - height) / 2);

  return (
    <KitButton
      compact
      uppercase={false}
      // Not "contained": the kit gives such buttons a shadow that no style takes away.
      mode={border === undefined ? 'text' : 'outlined'}
      textColor={label}
      disabled={type === 'disabled'}
      icon={icon}
      onPress={loading ? ignorePress : press}
      hitSlop={{ top: beyondEdge, bottom: beyondEdge }}
      style={[
        { height, backgroundColor: container, elevation: 0 },
        border !== undefined && { borderColor: border },
        style,
      ]}
      contentStyle={contentStyle}
      labelStyle={labelStyle}
      testID={testID}
    >
      <CustomText style={labelStyle}>{text}</CustomText>
    </KitButton>
  );
}

const styles = StyleSheet.create({
  label: { fontFamily: FONTS.Montserrat[600], fontWeight: '600', letterSpacing: 0 },
});
