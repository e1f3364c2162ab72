import type { ReachableProps } from './reachable.types';

/** While something covers it, its content gets no focus and is not read aloud. */
export const Reachable = ({ when, children }: ReachableProps) => (
  <div inert={!when} style={{ display: 'contents' }}>
    {children}
  </div>
);
