import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

interface Props {
  /** From 0 to 5, in halves. */
  filled: number;
  size: number;
  color: string;
  /** The colour of the outlines of stars that are not filled. */
  emptyColor?: string;
  /** Between two stars. */
  spacing?: number;
  accessibilityLabel: string;
}

/** The side of the square in which each star is drawn. */
const BOX = 24;

/** The corners of a star relative to its middle, clockwise from the top: outer and inner ones in turn. */
const corners = Array.from({ length: 10 }, (_, corner) => {
  const angle = (corner / 5 - 0.5) * Math.PI;
  const distance = corner % 2 ? 4.5 : 10;
  return [distance * Math.cos(angle), distance * Math.sin(angle)] as const;
});
const leftCorners = [...corners.slice(5), ...corners.slice(0, 1)];

/** The path of the same shape in each of the five places, `step` apart. */
const inPlaces = (shape: typeof corners, step: number) =>
  [0, 1, 2, 3, 4].map((place) => {
    const points = shape.map(([x, y]) => `${(BOX / 2 + place * step + x).toFixed(1)} ${(12.8 + y).toFixed(1)}`);
    return `M${points.join('L')}z`;
  });

const drawn = new Map<number, { stars: string[]; halves: string[] }>();

function shapesFor(step: number) {
  const shapes = drawn.get(step) ?? { stars: inPlaces(corners, step), halves: inPlaces(leftCorners, step) };
  drawn.set(step, shapes);
  return shapes;
}

/** Five stars in a row, as one drawing. */
export function Stars({ filled, size, color, emptyColor = color, spacing = 0, accessibilityLabel }: Props) {
  const step = BOX + (spacing / size) * BOX;
  const { stars, halves } = shapesFor(step);
  const whole = Math.floor(filled);
  const reached = stars.slice(0, whole).join('') + (filled > whole ? halves[whole] : '');
  const begun = Math.ceil(filled);
  const hasOneColor = emptyColor === color;
  const outline = { fill: 'none', strokeLinejoin: 'round', strokeWidth: 1.5 } as const;
  return (
    <View accessibilityLabel={accessibilityLabel} accessibilityRole="image" accessible>
      <Svg height={size} viewBox={`0 0 ${4 * step + BOX} ${BOX}`} width={5 * size + 4 * spacing}>
        {!hasOneColor && <Path d={stars.slice(begun).join('')} stroke={emptyColor} {...outline} />}
        <Path d={stars.slice(0, hasOneColor ? 5 : begun).join('')} stroke={color} {...outline} />
        <Path d={reached} fill={color} />
      </Svg>
    </View>
  );
}
