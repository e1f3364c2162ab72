import type { ComponentType, ReactNode, RefObject } from 'react';

type Extra = Record<string, unknown>;

export interface CrashReportOptions {
  dsn: string;
  release: string;
  dist: string;
  /** Called with every event and every breadcrumb before it leaves the phone. */
  clean: <Report>(report: Report) => Report;
}

/** Reports errors, and how long it takes to get from screen to screen. */
export interface CrashReports {
  start(options: CrashReportOptions): void;
  capture(error: Error, extra?: Extra): void;
  captureMessage(text: string, extra?: Extra): void;
  /** Null when nobody is logged in any more. */
  setUser(user: { id: string; username?: string } | null): void;
  /** Measures navigation. Register the ref at the start, and again once it holds the navigation container. */
  instrumentation: { registerNavigationContainer(container: RefObject<unknown>): void };
  /** Wraps the app, and adds to each error what was pressed before it. */
  TouchBoundary: ComponentType<{ children?: ReactNode }>;
  /** Makes the app's root component known to the reporter. */
  wrap(component: ComponentType): ComponentType;
}
