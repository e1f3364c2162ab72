import { Circle, Path } from 'react-native-svg';

import { COLORS } from '@/app/constants/colors';

import { isItWhite } from '../isItWhite';
import { LineDrawing, type DrawingProps } from './LineDrawing';

/** A magnifying glass, with a leaf in it while its tab is active. */
export function ExploreIcon({ color = 'white', ...drawing }: DrawingProps) {
  // The tab bar draws the icons of all other tabs in white.
  const isActive = !isItWhite(color);
  const line = isActive ? COLORS.tangerine.p100 : COLORS.grey.p80;
  return (
    <LineDrawing line={line} {...drawing}>
      <Circle cx={10.75} cy={10.75} fill={isActive ? line : 'none'} r={7.25} />
      <Path d="m16.2 16.2 4.3 4.3" strokeWidth={isActive ? 2.5 : undefined} />
      {isActive && <Path d="M8 13.5c-.6-3.5 1.6-5.8 5.5-5.5.3 3.9-2 6.1-5.5 5.5Z" fill={COLORS.white} stroke="none" />}
    </LineDrawing>
  );
}
