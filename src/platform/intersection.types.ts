import type { ComponentType, ReactNode, Ref } from 'react';

/** In the window's coordinates. */
export interface Rectangle {
  top: number;
  left: number;
  width: number;
  height: number;
}

export interface IntersectionReport {
  /** Whether at least the smallest threshold of the view is inside the window. */
  isIntersecting: boolean;
  boundingClientRect: Rectangle;
}

export interface WatchedView {
  /** All zeros for a view that has not been laid out. */
  measure(): Promise<Rectangle>;
}

export interface ObserverProps {
  children: ReactNode;
  ref?: Ref<WatchedView>;
  /** Views of the same scope are checked together, while their list scrolls. */
  scope: string;
  /** Visible shares of the view, from 0 to 1. `onChange` is called when one of them is reached or lost. */
  thresholds: readonly number[];
  /** How much of the window does not count at each edge, such as the space behind a bar. */
  margins: { top: number; right: number; bottom: number; left: number };
  onChange(report: IntersectionReport): void;
}

/** Watches how much of a view is inside the window. */
export interface Intersection {
  Observer: ComponentType<ObserverProps>;
  /** Measures the views of a scope again. Call it on every scroll event; after a layout pass it happens by itself. */
  recheck(scope: string): void;
}
