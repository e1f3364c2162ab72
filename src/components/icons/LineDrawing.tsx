import type { ReactNode } from 'react';
import Svg, { type SvgProps } from 'react-native-svg';

export interface DrawingProps extends Omit<SvgProps, 'color' | 'children' | 'fill'> {
  size?: number;
  color?: string;
}

interface Props extends Omit<DrawingProps, 'color'> {
  /** The colour of the lines. */
  line: string;
  children: ReactNode;
}

/** The style of the app's own icons: 24 by 24, one line width, round ends and corners. */
export function LineDrawing({ size = 24, line, children, ...drawing }: Props) {
  return (
    <Svg
      fill="none"
      height={size}
      stroke={line}
      strokeLinecap="round"
      strokeLinejoin="round"
      strokeWidth={1.75}
      viewBox="0 0 24 24"
      width={size}
      {...drawing}
    >
      {children}
    </Svg>
  );
}
