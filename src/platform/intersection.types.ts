import type { ComponentType, ReactNode, Ref } from 'react';

/** In the window's coordinates. */
export interface Rectangle {
  top: number;
  left: number;
  width: number;
  height: number;
}

export interface IntersectionReport {
  /** At least the smallest threshold of the view is inside. */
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
  /** Views that a list lets check together while it scrolls. */
  scope: string;
  /** Shares of the view, from 0 to 1, whose coming in and going out are reported. */
  thresholds: readonly number[];
  /** What does not count of the window's edges, such as the room behind a bar. */
  margins: { top: number; right: number; bottom: number; left: number };
  onChange(report: IntersectionReport): void;
}

/** Watches how much of a view is inside the window. */
export interface Intersection {
  Observer: ComponentType<ObserverProps>;
  /** Views are measured when they are laid out and when this is called, as on every scroll event. */
  recheck(scope: string): void;
}
