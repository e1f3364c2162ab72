import type { ComponentProps } from 'react';
import { Platform } from 'react-native';

import { CustomText } from './CustomText';

interface Props extends Omit<ComponentProps<typeof CustomText>, 'children'> {
  /** "sparkles", "earth_americas", or "flag-" and a country code in lower case. */
  name: string;
}

const emoji = new Map([
  ['sparkles', '✨'],
  ['earth_americas', '🌎'],
]);

const regionalIndicatorA = 0x1f1e6;

/** A flag is written with the two letters of its country, in a script that phones draw as one picture. */
const flagOf = (letters: string): string =>
  String.fromCodePoint(...[...letters].map((letter) => regionalIndicatorA + letter.charCodeAt(0) - 'a'.charCodeAt(0)));

function characterOf(name: string): string {
  const [, country] = /^flag-([a-z]{2})$/.exec(name) ?? [];
  return country ? flagOf(country) : (emoji.get(name) ?? '');
}

const isIos = Platform.OS === 'ios';
const usualSize = isIos ? 32 : 24;
const sizes = new Map([
  ['sparkles', 18],
  ['earth_americas', isIos ? 28 : 24],
]);

export function Emoji({ name, ...props }: Props) {
  const fontSize = sizes.get(name) ?? usualSize;
  return (
    <CustomText style={{ fontSize, marginTop: Platform.OS === 'android' ? -3 : 0 }} {...props}>
      {characterOf(name)}
    </CustomText>
  );
}
