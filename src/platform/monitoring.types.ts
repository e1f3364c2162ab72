import type { ComponentType, ReactNode } from 'react';

export interface MonitoringConfiguration {
  clientToken: string;
  environment: string;
  applicationId: string;
  trackInteractions: boolean;
  trackResources: boolean;
  trackErrors: boolean;
  site: string;
  nativeCrashReports: boolean;
  /** An asynchronous initialization does not delay the app's start. */
  initializationMode: 'asynchronous' | 'synchronous';
  /** Removes private data from addresses and messages before they are sent. */
  clean: (text: string) => string;
}

export interface MonitoringUser {
  id: string;
  name?: string;
  email?: string;
  extraInfo: Record<string, unknown>;
}

interface Route {
  name: string;
}

/** The value of the navigation container's ref; null before it is ready. */
type NavigationContainer = object | null;

/** Real-user monitoring: views, presses, requests, errors and crashes. */
export interface Monitoring {
  /** Wraps the app and starts the service. */
  Provider: ComponentType<{ configuration: MonitoringConfiguration; children: ReactNode }>;
  /** Null when nobody is logged in any more. */
  setUser(user: MonitoringUser | null): void;
  /** `time` is in milliseconds since the epoch. */
  startResource(key: string, method: string, address: string, context: object, time: number): void;
  /** `size` is -1 when it is unknown. */
  stopResource(key: string, status: number, kind: 'image', size: number, context: object, time: number): void;
  /** Reports each route as a view, under the name that `nameView` returns. */
  startTrackingViews(
    container: NavigationContainer,
    nameView: (route: Route, defaultName: string) => string | null,
  ): void;
  stopTrackingViews(container: NavigationContainer): void;
}
