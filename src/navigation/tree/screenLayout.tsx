import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';

import { Reachable } from '@/platform/reachable';

interface Props {
  children: ReactNode;
}

const ReachableInFront = ({ children }: Props) => <Reachable when={useIsFocused()}>{children}</Reachable>;

/** For every navigator: screens under another one, and those of other tabs, stay out of reach. */
export const screenLayout = ({ children }: Props) => <ReachableInFront>{children}</ReachableInFront>;
