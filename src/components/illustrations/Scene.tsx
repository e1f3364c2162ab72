import type { PropsWithChildren } from 'react';
import Svg, { Circle, Path } from 'react-native-svg';

import { COLORS } from '@/app/constants/colors';

/** By default an illustration fills its parent. */
export interface IllustrationProps {
  height?: number | string;
  width?: number | string;
}

/** The background that all illustrations share: a disc between two leaves, 240 by 240. */
export const Scene = ({ height = '100%', width = '100%', children }: PropsWithChildren<IllustrationProps>) => (
  <Svg
    aria-hidden
    fill="none"
    height={height}
    strokeLinecap="round"
    strokeLinejoin="round"
    viewBox="0 0 240 240"
    width={width}
  >
    <Circle cx={120} cy={120} fill={COLORS.tangerine.p15} r={108} />
    <Path
      d="M30 66c-3-16 5-28 21-31 5 16-3 28-21 31ZM208 202c16 2 25-7 25-23-16-2-26 7-25 23Z"
      fill={COLORS.pesto.p50}
    />
    {children}
  </Svg>
);
