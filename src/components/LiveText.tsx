import type { ComponentProps } from 'react';

import { CustomText } from './CustomText';
import { useSaidAloud } from './useSaidAloud';

interface Props extends Omit<ComponentProps<typeof CustomText>, 'children'> {
  children?: string | null;
}

/** Words that come or change while somebody looks: whoever hears the screen is told of them, too. */
export function LiveText({ children, ...props }: Props) {
  useSaidAloud(children);
  return (
    <CustomText accessibilityLiveRegion="polite" {...props}>
      {children}
    </CustomText>
  );
}
