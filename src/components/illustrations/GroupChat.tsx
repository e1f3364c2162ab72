import Svg, { Circle, G, Path } from 'react-native-svg';

import { COLORS } from '@/app/constants/colors';

import type { IllustrationProps } from './illustrationProps';

/** Three members who talk about what they ate. */
export const GroupChat = ({ height = '100%', width = '100%' }: IllustrationProps) => (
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
    <Path
      d="M40 44h84a12 12 0 0 1 12 12v38a12 12 0 0 1-12 12H78l-18 18v-18H40a12 12 0 0 1-12-12V56a12 12 0 0 1 12-12Z"
      fill={COLORS.white}
      stroke={COLORS.blueberry.p100}
      strokeWidth={4}
    />
    <Path
      d="m46 65.1l2.97 5.94 6.6 .99-4.73 4.62 1 6.6-5.94-3.08-5.94 3.08 1-6.6-4.73-4.62 6.6-.99ZM64 65.1l2.97 5.94 6.6 .99-4.73 4.62 1 6.6-5.94-3.08-5.94 3.08 1-6.6-4.73-4.62 6.6-.99ZM82 65.1l2.97 5.94 6.6 .99-4.73 4.62 1 6.6-5.94-3.08-5.94 3.08 1-6.6-4.73-4.62 6.6-.99ZM100 65.1l2.97 5.94 6.6 .99-4.73 4.62 1 6.6-5.94-3.08-5.94 3.08 1-6.6-4.73-4.62 6.6-.99ZM118 65.1l2.97 5.94 6.6 .99-4.73 4.62 1 6.6-5.94-3.08-5.94 3.08 1-6.6-4.73-4.62 6.6-.99Z"
      fill={COLORS.nooch.p100}
    />
    <Path
      d="M154 74h46a12 12 0 0 1 12 12v26a12 12 0 0 1-12 12h-6v16l-16-16h-24a12 12 0 0 1-12-12V86a12 12 0 0 1 12-12Z"
      fill={COLORS.tangerine.p25}
      stroke={COLORS.blueberry.p100}
      strokeWidth={4}
    />
    <Path d="M177 116c-11-8-15-12-15-18a8 8 0 0 1 15-4 8 8 0 0 1 15 4c0 6-4 10-15 18Z" fill={COLORS.strawberry.p75} />
    <G transform="translate(62 166) scale(0.95)">
      <Circle fill={COLORS.white} r={30} stroke={COLORS.blueberry.p100} strokeWidth={4} />
      <Circle cy={-7} fill={COLORS.pesto.p75} r={10} />
      <Path d="M-18 20c1-11 7-16 18-16s17 5 18 16a27 27 0 0 1-36 0Z" fill={COLORS.pesto.p75} />
    </G>
    <G transform="translate(178 172) scale(0.95)">
      <Circle fill={COLORS.white} r={30} stroke={COLORS.blueberry.p100} strokeWidth={4} />
      <Circle cy={-7} fill={COLORS.nooch.p75} r={10} />
      <Path d="M-18 20c1-11 7-16 18-16s17 5 18 16a27 27 0 0 1-36 0Z" fill={COLORS.nooch.p75} />
    </G>
    <G transform="translate(120 178) scale(1.1)">
      <Circle fill={COLORS.white} r={30} stroke={COLORS.blueberry.p100} strokeWidth={4} />
      <Circle cy={-7} fill={COLORS.tangerine.p75} r={10} />
      <Path d="M-18 20c1-11 7-16 18-16s17 5 18 16a27 27 0 0 1-36 0Z" fill={COLORS.tangerine.p75} />
    </G>
  </Svg>
);
