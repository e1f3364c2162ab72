import { Path } from 'react-native-svg';

import { COLORS } from '@/app/constants/colors';

import { isItWhite } from '../isItWhite';
import { LineDrawing, type DrawingProps } from './LineDrawing';

/** A seedling with two leaves. */
export function ImpactIcon({ color = 'white', ...drawing }: DrawingProps) {
  // The tab bar draws the icons of all other tabs in white.
  const isActive = !isItWhite(color);
  const line = isActive ? COLORS.tangerine.p100 : COLORS.grey.p80;
  return (
    <LineDrawing line={line} {...drawing}>
      <Path d="M12 20.5v-9" />
      <Path d="M12 13.5c0-4.6 2.9-7.3 8-7.3 0 4.8-3 7.3-8 7.3Z" fill={isActive ? line : 'none'} />
      <Path d="M12 11c0-4.2-2.6-6.8-7.7-7C4.3 8.6 7 11 12 11Z" fill={isActive ? line : 'none'} />
      <Path d="M7.5 20.5h9" />
    </LineDrawing>
  );
}
