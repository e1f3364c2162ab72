import { Path } from 'react-native-svg';

import { LineDrawing, type DrawingProps } from './LineDrawing';

/** A heart above an open hand. */
export const GivingIcon = ({ color = 'black', ...drawing }: DrawingProps) => (
  <LineDrawing line={color} {...drawing}>
    <Path
      d="M14.5 10.7c-3-2-4.2-3.5-4.2-5.1a2.2 2.2 0 0 1 4.2-1 2.2 2.2 0 0 1 4.2 1c0 1.6-1.2 3.1-4.2 5.1Z"
      fill={color}
    />
    <Path d="M2.8 12.5h2.7v8H2.8ZM5.5 13.5h3.3l5 1.9c1.6.6 1.1 2.4-.4 2.3l-3-.3M14.5 16.6l4.7-1.6c1.7-.5 2.7 1.4 1.3 2.3l-6.3 3.4-8.7-2" />
  </LineDrawing>
);
