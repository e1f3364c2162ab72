import Svg, { Path } from 'react-native-svg';

import { greyIfWhite } from './greyIfWhite';

interface Props {
  size?: number;
  color?: string;
}

/** A bell. */
export const ActivityIcon = ({ size = 24, color = 'white' }: Props) => (
  <Svg
    fill="none"
    height={size}
    stroke={greyIfWhite(color)}
    strokeLinecap="round"
    strokeLinejoin="round"
    strokeWidth={1.5}
    viewBox="0 0 24 24"
    width={size}
  >
    <Path d="M12 5c-3.5 0-5.8 2.5-5.8 5.7 0 2.9-.8 4.4-1.9 5.6-.4.5-.1 1.2.5 1.2h14.4c.6 0 .9-.7.5-1.2-1.1-1.2-1.9-2.7-1.9-5.6C17.8 7.5 15.5 5 12 5Z" />
    <Path d="M9.7 20c.5.8 1.3 1.2 2.3 1.2s1.8-.4 2.3-1.2" />
    <Path d="M10.7 4.9a1.3 1.3 0 1 1 2.6 0" />
  </Svg>
);
