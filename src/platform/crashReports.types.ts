import type { ComponentType, ReactNode, RefObject } from 'react';

type Extra = Record<string, unknown>;

export interface CrashReportOptions {
  dsn: string;
  release: string;
  dist: string;
  /** Sees every event and every step on the way to it before it leaves the phone. */
  clean: <Report>(report: Report) => Report;
}

/** Reports of errors and of how long the way between screens takes. */
export interface CrashReports {
  start(options: CrashReportOptions): void;
  capture(error: Error, extra?: Extra): void;
  captureMessage(text: string, extra?: Extra): void;
  /** Null when nobody is logged in any more. */
  setUser(user: { id: string; username?: string } | null): void;
  /** Follows the navigation; to be called again once the reference holds it. */
  instrumentation: { registerNavigationContainer(container: RefObject<unknown>): void };
  /** Notes the presses before an error. */
  TouchBoundary: ComponentType<{ children?: ReactNode }>;
  /** Makes the app's root component known to the reporter. */
  wrap(component: ComponentType): ComponentType;
}
