import Svg, { Path, type SvgProps } from 'react-native-svg';

/** The sign for something new: three short strokes, as from something that shines. */
export const New = ({ height = '100%', width = '100%', ...drawing }: SvgProps) => (
  <Svg fill="none" height={height} viewBox="0 0 17 14" width={width} {...drawing}>
    <Path d="M2.2 5.5 2.5 2M7.2 7.8l3.5-3.5M9.7 12.3l5-.6" stroke="#F8642D" strokeLinecap="round" strokeWidth={3} />
  </Svg>
);
