import type { ComponentProps } from 'react';

import { OptimizedImage } from './OptimizedImage';
import { Zoomable } from './Zoomable';

/** A photo that two fingers enlarge. */
export const ZoomableImage = (props: ComponentProps<typeof OptimizedImage>) => (
  <Zoomable>
    <OptimizedImage {...props} />
  </Zoomable>
);
