import type { ReactNode } from 'react';

export interface ReachableProps {
  when: boolean;
  children: ReactNode;
}
