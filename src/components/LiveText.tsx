import type { ComponentProps } from 'react';

import { CustomText } from './CustomText';
import { useAnnouncement } from './useAnnouncement';

interface Props extends Omit<ComponentProps<typeof CustomText>, 'children'> {
  children?: string | null;
}

/** A text that appears or changes while the screen is open, and is announced to screen readers. */
export function LiveText({ children, ...props }: Props) {
  useAnnouncement(children);
  return (
    <CustomText accessibilityLiveRegion="polite" {...props}>
      {children}
    </CustomText>
  );
}
