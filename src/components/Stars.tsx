import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

interface Props {
  /** From 0 to 5, in halves. */
  filled: number;
  size: number;
  color: string;
  /** The colour of the outlines of stars that are not filled. */
  emptyColor?: string;
  /** The space between two stars. */
  spacing?: number;
  accessibilityLabel: string;
}

/** The side of the square in which each star is drawn. */
const BOX = 24;

/** The height at which the stars are drawn: their middle is a little lower than that of the square. */
const MIDDLE_Y = 12.8;

/** The corners of a star relative to its middle, clockwise from the top: outer and inner ones in turn. */
const corners = Array.from({ length: 10 }, (_, corner) => {
  const angle = (corner / 5 - 0.5) * Math.PI;
  const distance = corner % 2 ? 4.5 : 10;
  return [distance * Math.cos(angle), distance * Math.sin(angle)] as const;
});
const leftCorners = [...corners.slice(5), ...corners.slice(0, 1)];

/** The paths of five copies of a shape side by side, `step` apart. */
const repeatFiveTimes = (shape: typeof corners, step: number) =>
  [0, 1, 2, 3, 4].map((index) => {
    const points = shape.map(([x, y]) => `${(BOX / 2 + index * step + x).toFixed(1)} ${(MIDDLE_Y + y).toFixed(1)}`);
    return `M${points.join('L')}z`;
  });

const shapesByStep = new Map<number, { stars: string[]; halves: string[] }>();

function shapesFor(step: number) {
  const shapes = shapesByStep.get(step) ?? {
    stars: repeatFiveTimes(corners, step),
    halves: repeatFiveTimes(leftCorners, step),
  };
  shapesByStep.set(step, shapes);
  return shapes;
}

/** Five stars in a row, as one drawing. */
export function Stars({ filled, size, color, emptyColor = color, spacing = 0, accessibilityLabel }: Props) {
  const step = BOX + (spacing / size) * BOX;
  const { stars, halves } = shapesFor(step);
  const wholeCount = Math.floor(filled);
  const filledPath = stars.slice(0, wholeCount).join('') + (filled > wholeCount ? halves[wholeCount] : '');
  const startedCount = Math.ceil(filled);
  const hasOneColor = emptyColor === color;
  const outline = { fill: 'none', strokeLinejoin: 'round', strokeWidth: 1.5 } as const;
  return (
    <View accessibilityLabel={accessibilityLabel} accessibilityRole="image" accessible>
      <Svg height={size} viewBox={`0 0 ${4 * step + BOX} ${BOX}`} width={5 * size + 4 * spacing}>
        {/* A path has a single colour, so the outlines of empty stars need one of their own if theirs is different. */}
        {!hasOneColor && <Path d={stars.slice(startedCount).join('')} stroke={emptyColor} {...outline} />}
        <Path d={stars.slice(0, hasOneColor ? 5 : startedCount).join('')} stroke={color} {...outline} />
        <Path d={filledPath} fill={color} />
      </Svg>
    </View>
  );
}
