import { Platform } from 'react-native';

const weightNames = {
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

type WeightNames = typeof weightNames;
type Family<Name extends string> = { readonly [Weight in keyof WeightNames]: `${Name}-${WeightNames[Weight]}` };

/** Browsers show another font until ours has arrived. Without this, it would be one with serifs. */
const substitute = Platform.OS === 'web' ? ', sans-serif' : '';

const family = <Name extends string>(name: Name) =>
  Object.fromEntries(
    Object.entries(weightNames).map(([weight, weightName]) => [weight, `${name}-${weightName}${substitute}`]),
  ) as Family<Name>;

export const FONTS = { Montserrat: family('Montserrat'), PublicSans: family('PublicSans') };
