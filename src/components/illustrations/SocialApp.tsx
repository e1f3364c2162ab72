import { Path, Rect } from 'react-native-svg';

import { COLORS } from '@/app/constants/colors';

import { type IllustrationProps, Scene } from './Scene';

/** A phone with a post, its likes and its comments. */
export const SocialApp = (size: IllustrationProps) => (
  <Scene {...size}>
    <Rect
      fill={COLORS.white}
      height={172}
      rx={18}
      stroke={COLORS.blueberry.p100}
      strokeWidth={4}
      width={88}
      x={76}
      y={34}
    />
    <Path d="M109 46h22" stroke={COLORS.blueberry.p100} strokeWidth={4} />
    <Path d="M88 82h64v56H88Z" fill={COLORS.nooch.p25} />
    <Path
      d="M104 106h32a16 14 0 0 1-32 0Z"
      fill={COLORS.tangerine.p75}
      stroke={COLORS.blueberry.p100}
      strokeWidth={4}
    />
    <Path d="M114 98c-4-5 3-7 0-12m12 12c-4-5 3-7 0-12" stroke={COLORS.tangerine.p100} strokeWidth={4} />
    <Path d="M94 68h.01" stroke={COLORS.pesto.p75} strokeWidth={14} />
    <Path d="M108 68h32M92 154h56M92 170h32" stroke={COLORS.liquorice.p40} strokeWidth={6} />
    <Path
      d="M158 62h38a12 12 0 0 1 12 12v22a12 12 0 0 1-12 12h-14l-14 14v-14h-10a12 12 0 0 1-12-12V74a12 12 0 0 1 12-12Z"
      fill={COLORS.tangerine.p100}
      stroke={COLORS.blueberry.p100}
      strokeWidth={4}
    />
    <Path d="M177 98c-11-8-15-12-15-17a8 8 0 0 1 15-4 8 8 0 0 1 15 4c0 5-4 9-15 17Z" fill={COLORS.white} />
    <Path
      d="M42 132h38a12 12 0 0 1 12 12v18a12 12 0 0 1-12 12H68l-14 14v-14H42a12 12 0 0 1-12-12v-18a12 12 0 0 1 12-12Z"
      fill={COLORS.pesto.p25}
      stroke={COLORS.blueberry.p100}
      strokeWidth={4}
    />
    <Path d="M48 153h.01M61 153h.01M74 153h.01" stroke={COLORS.pesto.p100} strokeWidth={7} />
  </Scene>
);
