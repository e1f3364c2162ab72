import type { ReactNode } from 'react';

export interface PagerProps {
  /** The width of the pager and of each of its pages. */
  width: number;
  /** The pages; each one draws itself as wide as the pager. */
  children: ReactNode[];
  /** What screen readers call the pages. */
  label: string;
  /** Called when another page, counted from 0, fills more than half of the pager. */
  onPage(index: number): void;
}
