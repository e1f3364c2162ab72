import Svg, { Path } from 'react-native-svg';

import { COLORS } from '@/app/constants/colors';

interface Props {
  width?: number;
  height?: number;
}

const letters = {
  z: 'M2 11h10v2.7L6.2 19.2H12V22H2v-2.7L7.8 13.8H2Z',
  o: 'M19.7 10.8a5.7 5.7 0 1 0 0 11.4 5.7 5.7 0 1 0 0-11.4Zm0 3a2.7 2.7 0 1 1 0 5.4 2.7 2.7 0 1 1 0-5.4Z',
  r: 'M27.7 11h3v1.6c.7-1.2 1.9-1.8 3.5-1.8v3c-2.3 0-3.5 1-3.5 3.4V22h-3Z',
  v: 'M35.2 11h3.3l2.8 7 2.8-7h3.3l-4.6 11h-3Z',
  e: 'M59.3 17.6H51a2.7 2.7 0 0 0 4.9.8l2.3 1.8a5.7 5.7 0 1 1 1.1-2.6ZM51 15.3h5.2a2.7 2.7 0 0 0-5.2 0Z',
  l: 'M61.5 6.5h3V22h-3Z',
  a: 'M78.4 11v11h-3v-1.1a5.7 5.7 0 1 1 0-8.8V11Zm-6.6 2.8a2.7 2.7 0 1 0 0 5.4 2.7 2.7 0 1 0 0-5.4Z',
};

/** The app's name, with the two leaves of its mark growing out of the "v". */
export const Flower = ({ width = 80, height = 24 }: Props) => (
  <Svg accessibilityLabel="zorvela" accessibilityRole="image" height={height} viewBox="0 0 80 24" width={width}>
    {Object.entries(letters).map(([letter, outline]) => (
      <Path d={outline} fill={COLORS.white} key={letter} />
    ))}
    <Path d="M41.2 9.6C37.6 9.8 34.9 7.3 34.4 3 38.8 2.7 41.4 5.3 41.2 9.600Z" fill={COLORS.tangerine.p75} />
    <Path d="M41.2 9.600C40.8 4.5 43.1 .8 48.2 .5 48.4 5.6 46.2 9 41.2 9.600Z" fill={COLORS.tangerine.p100} />
  </Svg>
);
