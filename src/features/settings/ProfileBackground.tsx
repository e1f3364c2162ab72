import { StyleSheet } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';

import { COLORS } from '@/app/constants/colors';

const { pesto, nooch, tangerine } = COLORS;

/** Fields in the morning, behind the picture of a member. */
export const ProfileBackground = () => (
  <Svg
    aria-hidden
    height="100%"
    preserveAspectRatio="xMidYMax slice"
    style={StyleSheet.absoluteFill}
    viewBox="0 0 390 216"
    width="100%"
  >
    <Path d="M0 0H390V216H0Z" fill={tangerine.p15} />
    <Circle cx="318" cy="58" fill={nooch.p25} r="30" />
    <Path d="M0 132C70 84 150 92 214 118 276 142 334 134 390 104V216H0Z" fill={pesto.p25} />
    <Path d="M0 176C84 144 176 150 246 168 300 182 348 178 390 162V216H0Z" fill={pesto.p50} />
    {/* A sprig on either side */}
    <Path d="M38 166C40 140 46 116 60 94" fill="none" stroke={pesto.p75} strokeLinecap="round" strokeWidth="3" />
    <Path
      d="M60 94C64 80 60 70 52 62 44 74 46 86 60 94ZM50 116C36 112 28 102 28 90 42 92 50 102 50 116ZM52 114C66 114 76 106 80 94 66 94 56 102 52 114ZM42 142C28 140 18 132 16 120 30 120 40 130 42 142ZM44 140C58 140 68 132 72 120 58 120 48 128 44 140Z"
      fill={pesto.p75}
    />
    <Path d="M354 172C352 152 346 134 336 118" fill="none" stroke={pesto.p75} strokeLinecap="round" strokeWidth="3" />
    <Path
      d="M336 118C326 112 322 102 326 92 336 96 342 106 336 118ZM345 138C357 136 365 127 366 116 354 117 346 126 345 138ZM344 140C332 140 322 133 319 122 331 121 341 128 344 140ZM351 158C363 156 371 148 373 137 361 138 352 146 351 158Z"
      fill={pesto.p75}
    />
  </Svg>
);
