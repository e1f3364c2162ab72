import Svg, { Path } from 'react-native-svg';

import { COLORS } from '@/app/constants/colors';

/** Points at the tab bar, where the viewer can do something about an empty list. */
export const ArrowDown = () => (
  <Svg aria-hidden fill="none" height={68} viewBox="0 0 26 68" width={26}>
    <Path
      d="M15 3c-7 12-8 22-4 32 3 8 4 16 2 29M3 54l10 11 10-12"
      stroke={COLORS.tangerine.p100}
      strokeLinecap="round"
      strokeLinejoin="round"
      strokeWidth={3}
    />
  </Svg>
);
