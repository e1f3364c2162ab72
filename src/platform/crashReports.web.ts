/*
 * Passes each call to a recorder instead of a reporting library, and cleans errors, messages and
 * their extras first with the function given to `start`.
 */
import type { CrashReportOptions, CrashReports } from './crashReports.types';
import { createRecorder } from './browser/recorder';

export const crashRecorder = createRecorder();
const { record } = crashRecorder;

/**
 * Until `start` replaces it, reports pass through unchanged.
 */
let clean: CrashReportOptions['clean'] = (report) => report;

export const crashReports: CrashReports = {
  start(options) {
    clean = options.clean;
    record('start', options);
  },
  // The arguments are cleaned together as one array, which leaves out a missing `extra`.
  capture: (error, extra) => record('capture', ...clean(extra ? [error, extra] : [error])),
  captureMessage: (text, extra) => record('captureMessage', ...clean(extra ? [text, extra] : [text])),
  setUser: (user) => record('setUser', user),
  instrumentation: { registerNavigationContainer: () => record('registerNavigationContainer') },
  TouchBoundary: ({ children }) => children,
  wrap: (component) => component,
};
