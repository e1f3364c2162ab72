import type { ComponentProps } from 'react';
import { TextInput } from 'react-native-paper';

import { COLORS } from '@/app/constants/colors';

import { KitTheme } from './KitTheme';

/** The control kit's own grey for labels is too pale to read on white. */
const theme = { colors: { placeholder: COLORS.liquorice.p70 } };

export type OutlinedInputProps = ComponentProps<typeof TextInput>;

/** A text field of the control kit. The kit only draws the label, so screen readers get it as `accessibilityLabel`. */
export const OutlinedInput = (props: OutlinedInputProps) => (
  <KitTheme>
    <TextInput
      accessibilityLabel={typeof props.label === 'string' ? props.label : undefined}
      maxFontSizeMultiplier={1}
      mode="outlined"
      outlineColor={COLORS.liquorice.p50}
      theme={theme}
      {...props}
    />
  </KitTheme>
);
