import { Path } from 'react-native-svg';

import { COLORS } from '@/app/constants/colors';

import { type IllustrationProps, Scene } from './Scene';

/** A bunny with a full shopping bag. */
export const ShopBunny = (size: IllustrationProps) => (
  <Scene {...size}>
    <Path d="M50 206h140" stroke={COLORS.blueberry.p100} strokeWidth={4} />
    <Path
      d="M88 92C74 70 70 44 78 32c14 2 24 28 24 54M116 86c0-26 8-50 22-54 10 12 6 38-8 60"
      fill={COLORS.white}
      stroke={COLORS.blueberry.p100}
      strokeWidth={4}
    />
    <Path d="M90 78c-6-12-8-24-7-32 7 6 10 20 10 30M125 76c0-12 4-25 10-31 2 9-1 21-7 33" fill={COLORS.tangerine.p50} />
    <Path
      d="M78 206c-8-44 2-66 31-66s39 22 31 66Z"
      fill={COLORS.white}
      stroke={COLORS.blueberry.p100}
      strokeWidth={4}
    />
    <Path
      d="M109 82c24 0 38 14 38 34s-16 32-38 32-38-12-38-32 14-34 38-34Z"
      fill={COLORS.white}
      stroke={COLORS.blueberry.p100}
      strokeWidth={4}
    />
    <Path d="M95 112h.01M123 112h.01" stroke={COLORS.blueberry.p100} strokeWidth={8} />
    <Path
      d="M105 123h8l-4 5Zm4 5c0 5-4 7-8 6m8-6c0 5 4 7 8 6"
      fill={COLORS.tangerine.p75}
      stroke={COLORS.blueberry.p100}
      strokeWidth={4}
    />
    <Path d="M84 124h.01M134 124h.01" stroke={COLORS.tangerine.p50} strokeWidth={10} />
    <Path
      d="M150 150c-4-14 0-24 14-30 6 12 2 24-10 30M170 150l8-28 10 4-8 24"
      fill={COLORS.pesto.p75}
      stroke={COLORS.blueberry.p100}
      strokeWidth={4}
    />
    <Path d="M136 150h62l-5 56h-52Z" fill={COLORS.tangerine.p100} stroke={COLORS.blueberry.p100} strokeWidth={4} />
    <Path d="M155 164a12 12 0 0 0 24 0" stroke={COLORS.white} strokeWidth={5} />
    <Path d="M128 164c6 6 12 8 20 6" stroke={COLORS.blueberry.p100} strokeWidth={4} />
  </Scene>
);
