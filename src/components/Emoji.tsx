import type { ComponentProps } from 'react';

import { device } from '@/platform/device';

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

/** A flag emoji consists of two "regional indicators", which stand for the letters of the country code. */
const flagOf = (letters: string): string =>
  String.fromCodePoint(...[...letters].map((letter) => regionalIndicatorA + letter.charCodeAt(0) - 'a'.charCodeAt(0)));

function characterOf(name: string): string {
  const [, country] = /^flag-([a-z]{2})$/.exec(name) ?? [];
  return country ? flagOf(country) : (emoji.get(name) ?? '');
}

function sizeOf(name: string): number {
  if (name === 'sparkles') return 18;
  if (device.os === 'android') return 24;
  return name === 'earth_americas' ? 28 : 32;
}

export function Emoji({ name, ...props }: Props) {
  const marginTop = device.os === 'android' ? -3 : 0;
  return (
    <CustomText style={{ fontSize: sizeOf(name), marginTop }} {...props}>
      {characterOf(name)}
    </CustomText>
  );
}
