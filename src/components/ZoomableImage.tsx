/*
 * An `OptimizedImage` with the same props, which two fingers can enlarge where `Zoomable` allows
 * it.
 */
import type { ComponentProps } from 'react';

import { OptimizedImage } from './OptimizedImage';
import { Zoomable } from './Zoomable';

export const ZoomableImage = (props: ComponentProps<typeof OptimizedImage>) => (
  <Zoomable>
    <OptimizedImage {...props} />
  </Zoomable>
);
