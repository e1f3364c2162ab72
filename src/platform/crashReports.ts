import * as Sentry from '@sentry/react-native';

import { settings } from './settings';

import type { CrashReports } from './crashReports.types';

const instrumentation = Sentry.reactNavigationIntegration();

/** Requests to these carry the trace on to the server. */
const tracedOrigins = ['http://localhost:3001/', settings.apiRoot, /^\//];

export const crashReports: CrashReports = {
  start({ clean, ...names }) {
    Sentry.init({
      ...names,
      enabled: true,
      environment: 'production',
      enableAutoSessionTracking: true,
      enableWatchdogTerminationTracking: false,
      tracesSampleRate: 1,
      tracePropagationTargets: tracedOrigins,
      integrations: [instrumentation],
      beforeSend: clean,
      beforeSendTransaction: clean,
      // A crash of the phone's own code takes the steps along without asking `beforeSend`.
      beforeBreadcrumb: clean,
    });
  },
  capture: (error, extra) => void Sentry.captureException(error, { extra }),
  captureMessage: (text, extra) => void Sentry.captureMessage(text, { extra }),
  setUser: (user) => Sentry.setUser(user),
  instrumentation,
  TouchBoundary: Sentry.TouchEventBoundary,
  wrap: (component) => Sentry.wrap(component),
};
