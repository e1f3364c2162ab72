import { Circle, Path } from 'react-native-svg';

import { COLORS } from '@/app/constants/colors';

import { isItWhite } from '../isItWhite';
import { LineDrawing, type DrawingProps } from './LineDrawing';

/** A compass. */
export function MapIcon({ color = 'white', ...drawing }: DrawingProps) {
  // The tab bar draws the icons of all other tabs in white.
  const isActive = !isItWhite(color);
  const line = isActive ? color : COLORS.grey.p80;
  return (
    <LineDrawing line={line} {...drawing}>
      <Circle cx={12} cy={12} fill={isActive ? color : 'none'} r={8.75} />
      <Path
        d="m15.8 8.2-2.3 5.3-5.3 2.3 2.3-5.3Z"
        fill={isActive ? COLORS.white : 'none'}
        stroke={isActive ? COLORS.white : line}
      />
    </LineDrawing>
  );
}
