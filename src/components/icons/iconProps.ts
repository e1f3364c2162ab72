import { COLORS } from '@/app/constants/colors';

/** What every icon that is one shape takes. */
export interface IconProps {
  height?: number;
  width?: number;
  color?: string;
}

export const iconDefaults = { height: 20, width: 20, color: COLORS.liquorice.p100 };
