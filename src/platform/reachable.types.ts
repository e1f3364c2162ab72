import type { ReactNode } from 'react';

export interface ReachableProps {
  /** While this is false, the children get no focus, and screen readers skip them. */
  when: boolean;
  children: ReactNode;
}
