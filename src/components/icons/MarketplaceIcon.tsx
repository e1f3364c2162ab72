import { Path } from 'react-native-svg';

import { COLORS } from '@/app/constants/colors';

import { isItWhite } from '../isItWhite';
import { LineDrawing, type DrawingProps } from './LineDrawing';

/** A shopping bag. */
export function MarketplaceIcon({ color = 'white', ...drawing }: DrawingProps) {
  // The tab bar draws the icons of all other tabs in white.
  const isActive = !isItWhite(color);
  const line = isActive ? COLORS.tangerine.p100 : COLORS.grey.p80;
  return (
    <LineDrawing line={line} {...drawing}>
      <Path d="M8.5 8V6.8a3.5 3.5 0 0 1 7 0V8" />
      <Path d="M5.7 8h12.6l1.1 11a1.4 1.4 0 0 1-1.4 1.5H6A1.4 1.4 0 0 1 4.6 19Z" fill={isActive ? line : 'none'} />
      <Path d="M8.7 12a3.3 3.3 0 0 0 6.6 0" stroke={isActive ? COLORS.white : line} />
    </LineDrawing>
  );
}
