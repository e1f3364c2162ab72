/*
 * Draws a fixed illustration from SVG shapes in a 240 by 220 box, with no props and no state. The
 * shapes are painted in the order in which they stand, so the backdrop circle must come first and
 * the arrow's badge last. The five stars share one outline, which is moved into place for each.
 */
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';

import { COLORS } from '@/app/constants/colors';

/**
 * The outline is centred on the origin, about 5.8 units to each side, so a translate is enough to
 * place a star. Steps of 14 between 92 and 148 leave a gap of 2.4 between neighbours: 97.8 to
 * 100.2.
 */
const star = 'm0-6 1.8 3.6 4 .6-2.9 2.8.7 4L0 3.1l-3.6 1.9.7-4-2.9-2.8 4-.6Z';

/** A phone with a fresh plate, its stars and an arrow that lifts it all up. */
export function UpdatePicture() {
  return (
    <Svg accessibilityElementsHidden height={220} viewBox="0 0 240 220" width={240}>
      <Circle cx={120} cy={112} fill={COLORS.tangerine.p15} r={100} />
      <Path d="M34 70c-2-14 7-24 22-24 2 15-7 24-22 24Z" fill={COLORS.pesto.p50} />
      <Path d="M208 158c14 2 23-6 24-20-15-3-24 5-24 20Z" fill={COLORS.pesto.p50} />
      <Rect
        fill={COLORS.white}
        height={164}
        rx={18}
        stroke={COLORS.blueberry.p100}
        strokeWidth={4}
        width={92}
        x={74}
        y={30}
      />
      <Path d="M108 41h24" stroke={COLORS.blueberry.p100} strokeLinecap="round" strokeWidth={4} />
      <Circle cx={120} cy={92} fill={COLORS.tangerine.p25} r={29} />
      <Circle cx={120} cy={92} fill={COLORS.white} r={20} />
      <G stroke={COLORS.pesto.p100} strokeLinecap="round" strokeLinejoin="round" strokeWidth={3}>
        <Path d="M120 105V90" />
        <Path d="M120 94c0-8 4-12 12-12 0 8-4 12-12 12Z" fill={COLORS.pesto.p75} />
        <Path d="M120 98c0-7-4-11-11-11 0 7 4 11 11 11Z" fill={COLORS.pesto.p75} />
      </G>
      {[92, 106, 120, 134, 148].map((x) => (
        <Path d={star} fill={COLORS.nooch.p100} key={x} transform={`translate(${x} 142)`} />
      ))}
      <Path d="M92 162h56M92 174h34" stroke={COLORS.liquorice.p40} strokeLinecap="round" strokeWidth={5} />
      <Circle cx={166} cy={176} fill={COLORS.tangerine.p100} r={24} stroke={COLORS.white} strokeWidth={4} />
      <Path
        d="M166 187v-21m-9 8 9-9 9 9"
        fill="none"
        stroke={COLORS.white}
        strokeLinecap="round"
        strokeLinejoin="round"
        strokeWidth={4}
      />
    </Svg>
  );
}
