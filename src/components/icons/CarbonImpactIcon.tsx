import Svg, { Path } from 'react-native-svg';

import { iconDefaults, type IconProps } from './iconProps';

interface Props extends IconProps {
  /** The colour of the letters. */
  secondary: string;
}

/** A cloud of CO₂. It is always drawn some 31 by 20 points large, whatever its height and width. */
export const CarbonImpactIcon = ({
  height = iconDefaults.height,
  width = iconDefaults.width,
  color = iconDefaults.color,
  secondary,
}: Props) => (
  <Svg height={height} width={width}>
    <Path
      d="M9 19.5a6.5 6.5 0 0 1-1-12.9 8 8 0 0 1 14-3 7 7 0 0 1 8.5 5.2 5.5 5.5 0 0 1 0 10.7z"
      fill={color}
      stroke={color}
      strokeLinejoin="round"
      strokeWidth={1.6}
    />
    <Path
      d="M14.7 9.3a3.2 3.2 0 1 0 0 5M20 8.6a3.2 3.2 0 1 0 0 6.4 3.2 3.2 0 0 0 0-6.4M25.2 14.2c.3-1.4 2.3-1.2 2.1.1-.1.9-2.1 1.7-2.1 2.9h2.3"
      fill="none"
      stroke={secondary}
      strokeLinecap="round"
      strokeLinejoin="round"
      strokeWidth={1.5}
    />
  </Svg>
);
