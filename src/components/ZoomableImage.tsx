import type { ComponentProps } from 'react';

import { device } from '@/platform/device';
import { PinchableView } from '@/platform/pinchableView';
import { useSharedFeatureFlag } from '@/tracking/useSharedFeatureFlag';

import { OptimizedImage } from './OptimizedImage';

/** A photo that two fingers enlarge: always on iOS, elsewhere when its flag says so. */
export function ZoomableImage(props: ComponentProps<typeof OptimizedImage>) {
  const [isOn] = useSharedFeatureFlag('photo-zoom-in-android');
  const image = <OptimizedImage {...props} />;
  return isOn || device.os === 'ios' ? <PinchableView>{image}</PinchableView> : image;
}
