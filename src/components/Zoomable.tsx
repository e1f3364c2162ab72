import type { ReactNode } from 'react';

import { device } from '@/platform/device';
import { PinchableView } from '@/platform/pinchableView';
import { useSharedFeatureFlag } from '@/tracking/useSharedFeatureFlag';

/**
 * Lets two fingers enlarge its children: always on iOS, elsewhere if the feature flag says so. Put pressables inside,
 * not around it: phones do not pass a second finger on to what lies in a pressed view.
 */
export function Zoomable({ children }: { children: ReactNode }) {
  const [isOn] = useSharedFeatureFlag('photo-zoom-in-android');
  return isOn || device.os === 'ios' ? <PinchableView>{children}</PinchableView> : children;
}
