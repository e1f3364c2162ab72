import Svg, { Path } from 'react-native-svg';

import { isItWhite } from '../isItWhite';

interface Props {
  height?: number | string;
  width?: number | string;
  color?: string;
}

/** Four fingers side by side, and the thumb. */
const hand =
  'M.2 8.6V3.1a1 1 0 0 1 2 0V1.6a1 1 0 0 1 2 0v.7a1 1 0 0 1 2 0v1.9a.95.95 0 0 1 1.9 0v6.1c0 2.6-1.7 4.3-4.2 4.3-1.7 0-2.8-.7-3.7-2l-2.7-4a1 1 0 0 1 1.6-1.2zM2.2 3.1v4M4.2 2.3v4.5M6.2 4.2v3';

/** Enlarges, turns and moves a hand. Returns a matrix, since phones take long to parse a transform written as text. */
function handTransform(x: number, y: number, degrees: number): [number, number, number, number, number, number] {
  const angle = (degrees * Math.PI) / 180;
  const [cos, sin] = [1.2 * Math.cos(angle), 1.2 * Math.sin(angle)];
  return [cos, sin, -sin, cos, x, y];
}
const back = handTransform(0.7, 9, -38);
const front = handTransform(6.4, 8, -30);

/** Two clapping hands; white ones have a grey outline, so that they show on white too. */
export const ClapIcon = ({ height = '100%', width = '100%', color = 'white' }: Props) => (
  <Svg
    fill={color}
    height={height}
    stroke={isItWhite(color) ? 'gray' : 'white'}
    strokeLinecap="round"
    strokeLinejoin="round"
    strokeWidth={0.8}
    viewBox="0 0 24 24"
    width={width}
  >
    <Path d={hand} transform={back} />
    <Path d={hand} transform={front} />
    <Path d="m14.6 1.8.4 2.8m3.5-1.7-1.4 2.4m3.8 1.1-2.5 1.2" fill="none" stroke={color} strokeWidth={1.1} />
  </Svg>
);
