import * as Sentry from '@sentry/react-native';

import { settings } from './settings';

import type { CrashReports } from './crashReports.types';

const instrumentation = Sentry.reactNavigationIntegration();

/**
 * Requests to these addresses get headers that continue the trace on the server. The first address is that of a server
 * on a developer's own machine.
 */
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
      // Reports of native crashes contain the breadcrumbs, and do not pass through `beforeSend`.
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
