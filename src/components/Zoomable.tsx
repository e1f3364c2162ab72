import type { ReactNode } from 'react';

import { device } from '@/platform/device';
import { PinchableView } from '@/platform/pinchableView';
import { useSharedFeatureFlag } from '@/tracking/useSharedFeatureFlag';

/**
 * What two fingers enlarge: always on iOS, elsewhere when its flag says so. Whatever takes taps belongs inside,
 * since phones do not tell of a second finger what lies in the pressed thing.
 */
export function Zoomable({ children }: { children: ReactNode }) {
  const [isOn] = useSharedFeatureFlag('photo-zoom-in-android');
  return isOn || device.os === 'ios' ? <PinchableView>{children}</PinchableView> : children;
}
