/*
 * Stands in for the monitoring service in the browser: `Provider` only renders its children, and
 * the other methods hand their calls to a recorder.
 */
import type { Monitoring } from './monitoring.types';
import { createRecorder } from './browser/recorder';

export const monitoringRecorder = createRecorder();
const { record } = monitoringRecorder;

export const monitoring: Monitoring = {
  Provider: ({ children }) => children,
  setUser: (user) => record('setUser', user),
  startResource: (...given) => record('startResource', ...given),
  stopResource: (...given) => record('stopResource', ...given),
  // The container and the naming function are left out of the record.
  startTrackingViews: () => record('startTrackingViews'),
  stopTrackingViews: () => record('stopTrackingViews'),
};
