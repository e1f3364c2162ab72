import type { ComponentProps } from 'react';
import { Button as KitButton } from 'react-native-paper';

import { useAppTheme } from '@/app/theme';
import { Kit } from '@/components/forms/Kit';

const sizes = {
  small: { height: undefined, fontSize: 12 },
  normal: { height: 48, fontSize: 16 },
  large: { height: 65, fontSize: 18 },
};

interface Props extends ComponentProps<typeof KitButton> {
  size?: keyof typeof sizes;
}

/** The button of the sign-up screens; unlike the app's own it turns a wheel while it is busy. */
export function Button({ size = 'normal', style, ...props }: Props) {
  const { fonts } = useAppTheme();
  const { height, fontSize } = sizes[size];
  return (
    <Kit>
      <KitButton
        contentStyle={{ height }}
        dark
        labelStyle={{ ...fonts.semiBold, fontSize, letterSpacing: 0 }}
        maxFontSizeMultiplier={1}
        mode="contained"
        uppercase={false}
        {...props}
        // The kit lifts disabled buttons off the screen, also those that are mere text.
        style={[{ elevation: 0 }, style]}
      />
    </Kit>
  );
}
