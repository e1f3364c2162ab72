import { Circle, G, Path } from 'react-native-svg';

import { COLORS } from '@/app/constants/colors';

import { type IllustrationProps, Scene } from './Scene';

/** Three members who talk about what they ate. */
export const GroupChat = (size: IllustrationProps) => (
  <Scene {...size}>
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
  </Scene>
);
