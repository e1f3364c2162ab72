/*
 * Draws the pictures for empty lists as vector shapes, one drawing per name, over a common
 * background of an ellipse and two leaves. The drawings are elements created once when the module
 * loads, and `EmptyPicture` merely looks one up and places it inside its own `Svg`. They all share
 * that element's 315 by 235 coordinate system, so a shape outside those bounds falls outside the
 * picture's box.
 */
import type { ReactNode } from 'react';
import Svg, { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';

import { COLORS } from '@/app/constants/colors';

/**
 * The outline colour that the drawings have in common; `paper` and `member` use it too.
 */
const ink = COLORS.blueberry.p100;
/**
 * Spread onto a shape as its last props, so it would override a `fill` or `stroke` written before
 * it.
 */
const paper = { fill: COLORS.white, stroke: ink, strokeWidth: 4 };
/**
 * Has no fill because it is only put on paths of separate straight strokes, which enclose no area.
 * A curved or bent path would need `fill="none"` as well.
 */
const writing = { stroke: COLORS.liquorice.p40, strokeWidth: 6 };

/** A member as their picture shows them; who is still to come is only sketched. */
const member = (x: number, y: number, size: number, isToCome = false) => (
  <G transform={`translate(${x} ${y}) scale(${size})`}>
    <Circle
      fill={COLORS.white}
      r={40}
      stroke={isToCome ? COLORS.blueberry.p50 : ink}
      strokeDasharray={isToCome ? '9 9' : undefined}
      strokeWidth={isToCome ? 5 : 4}
    />
    <G fill={isToCome ? COLORS.blueberry.p25 : COLORS.tangerine.p75}>
      <Circle cy={-9} r={13} />
      <Path d="M-24 26c1-14 10-21 24-21s23 7 24 21a36 36 0 0 1-48 0Z" />
    </G>
  </G>
);

/**
 * Within a drawing, later shapes cover earlier ones, so backgrounds come first. Round line ends
 * and joins are inherited from the group in `EmptyPicture`. Sizes are tuned closely: the middle
 * member has an outer radius of 40 * 1.35 + 2.7 = 56.7 and a sketched one 40 * 0.8 + 2 = 34,
 * together 90.7, while the nearer centres are about 92 apart. The five awning stripes are 31 wide
 * and start at 80, 111, 142, 173 and 204, ending at 235; each arc's radius of 15.5 is half a
 * stripe.
 */
const drawings = {
  no_followers_user: (
    <>
      {member(70, 142, 0.8, true)}
      {member(245, 142, 0.8, true)}
      {member(157, 112, 1.35)}
      <Path d="M214 60c-9-8-14-12-14-19a8 8 0 0 1 14-5 8 8 0 0 1 14 5c0 7-5 11-14 19Z" fill={COLORS.strawberry.p75} />
    </>
  ),
  no_hashtags: (
    <>
      <Path d="M84 42h148a16 16 0 0 1 16 16v84a16 16 0 0 1-16 16h-76l-34 32v-32H84a16 16 0 0 1-16-16V58a16 16 0 0 1 16-16Z" {...paper} />
      <Path d="m150 68-10 64m36-64-10 64m-42-44h60m-66 24h60" stroke={COLORS.tangerine.p100} strokeWidth={9} />
      <Path d="M94 74h12M94 92h8M212 108h12M208 126h16" {...writing} />
    </>
  ),
  no_following_collections: (
    <>
      <Rect fill={COLORS.tangerine.p25} height={126} rx={12} stroke={ink} strokeWidth={4} transform="rotate(9 190 110)" width={104} x={138} y={46} />
      <Rect height={132} rx={12} width={110} x={92} y={50} {...paper} />
      <Path d="M172 50h18v38l-9-8-9 8Z" fill={COLORS.tangerine.p100} />
      <G fill={COLORS.pesto.p75}>
        <Circle cx={113} cy={84} r={7} />
        <Circle cx={113} cy={116} r={7} />
        <Circle cx={113} cy={148} r={7} />
      </G>
      <Path d="M132 84h26M132 116h50M132 148h38" {...writing} />
    </>
  ),
  no_brands: (
    <>
      <Path d="M86 94h58v80a10 10 0 0 1-10 10H96a10 10 0 0 1-10-10Z" {...paper} />
      <Path d="M90 76h50v18H90Z" fill={COLORS.pesto.p75} stroke={ink} strokeWidth={4} />
      <Rect fill={COLORS.tangerine.p50} height={36} width={58} x={86} y={118} />
      <Path d="M115 147c-9-4-11-12-9-20 9 2 13 10 9 20Z" fill={COLORS.pesto.p100} />
      <Path d="M176 40h20v34c0 10 14 14 14 32v68a10 10 0 0 1-10 10h-28a10 10 0 0 1-10-10v-68c0-18 14-22 14-32Z" {...paper} />
      <Path d="M174 40h24" stroke={COLORS.tangerine.p100} strokeWidth={9} />
      <Rect fill={COLORS.blueberry.p25} height={38} width={44} x={164} y={118} />
      <Path d="M174 130h24M174 144h14" stroke={COLORS.blueberry.p50} strokeWidth={5} />
      <Path d="m220 96 26-8 22 22-24 24-22-22Z" fill={COLORS.nooch.p50} stroke={ink} strokeWidth={4} />
      <Circle cx={238} cy={104} fill={ink} r={4} />
    </>
  ),
  no_restaurants: (
    <>
      <Path d="M86 100h144v84H86Z" {...paper} />
      <Path d="M182 184v-56h32v56" fill={COLORS.tangerine.p25} stroke={ink} strokeWidth={4} />
      <Circle cx={206} cy={158} fill={ink} r={3} />
      <Rect fill={COLORS.blueberry.p25} height={36} stroke={ink} strokeWidth={4} width={60} x={104} y={128} />
      <Path d="M122 150h24a12 12 0 0 1-24 0Z" fill={COLORS.pesto.p100} />
      <G stroke={ink} strokeWidth={4}>
        {[0, 1, 2, 3, 4].map((stripe) => (
          <Path
            d={`M${80 + stripe * 31} 58h31v40a15.5 15.5 0 0 1-31 0Z`}
            fill={stripe % 2 ? COLORS.white : COLORS.tangerine.p100}
            key={stripe}
          />
        ))}
      </G>
      <Path d="M70 184h176" stroke={ink} strokeWidth={4} />
    </>
  ),
} satisfies Record<string, ReactNode>;

/**
 * Follows the keys of `drawings`, so a new drawing extends the type by itself. This works because
 * `satisfies` checks the values but keeps the literal keys; a `Record<string, ReactNode>`
 * annotation would widen the name to any string.
 */
export type EmptyPictureName = keyof typeof drawings;

/** What a list without entries shows in their place. */
export const EmptyPicture = ({ name }: { name: EmptyPictureName }) => (
  <Svg aria-hidden height="100%" viewBox="0 0 315 235" width="100%">
    <Ellipse cx={157} cy={122} fill={COLORS.tangerine.p15} rx={150} ry={104} />
    <Path d="M22 84c-4-18 4-32 22-36 6 18-2 32-22 36Z" fill={COLORS.pesto.p50} />
    <Path d="M286 196c18 2 28-8 28-26-18-3-29 7-28 26Z" fill={COLORS.pesto.p50} />
    <G strokeLinecap="round" strokeLinejoin="round">
      {drawings[name]}
    </G>
  </Svg>
);
