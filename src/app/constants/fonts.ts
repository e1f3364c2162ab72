import { Platform } from 'react-native';

const steps = {
  100: 'Thin',
  200: 'ExtraLight',
  300: 'Light',
  400: 'Regular',
  500: 'Medium',
  600: 'SemiBold',
  700: 'Bold',
  800: 'ExtraBold',
  900: 'Black',
} as const;

type Steps = typeof steps;
type Family<Name extends string> = { readonly [Weight in keyof Steps]: `${Name}-${Steps[Weight]}` };

/** Browsers show another font until ours has arrived. Without this, it would be one with serifs. */
const substitute = Platform.OS === 'web' ? ', sans-serif' : '';

const family = <Name extends string>(name: Name) =>
  Object.fromEntries(
    Object.entries(steps).map(([weight, step]) => [weight, `${name}-${step}${substitute}`]),
  ) as Family<Name>;

export const FONTS = { Montserrat: family('Montserrat'), PublicSans: family('PublicSans') };
