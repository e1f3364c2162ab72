import type { ReachableProps } from './reachable.types';

/** On phones the navigation hides covered screens from screen readers by itself. */
export const Reachable = ({ children }: ReachableProps) => children;
