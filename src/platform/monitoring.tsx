/*
 * Connects the app's monitoring interface to Datadog. Rendering `Provider` builds the
 * configuration and, on the way, replaces `DdRum.startResource` with a version that cleans
 * addresses; the methods of `monitoring` then pass their calls on to the library.
 */
import {
  DatadogProvider,
  DatadogProviderConfiguration,
  DdRum,
  DdSdkReactNative,
  InitializationMode,
  TrackingConsent,
} from '@datadog/mobile-react-native';
import { DdRumReactNavigationTracking } from '@datadog/mobile-react-navigation';
import { useState } from 'react';

import type { Monitoring, MonitoringConfiguration } from './monitoring.types';

type TrackedContainer = Parameters<typeof DdRumReactNavigationTracking.startTrackingViews>[0];

/** The library has no hook for cleaning the addresses of requests, but reports them all through `startResource`. */
function cleanAddresses(clean: MonitoringConfiguration['clean']) {
  // Taken out before it is replaced: if the new function looked it up on `DdRum`, it would call
  // itself without end.
  const { startResource } = DdRum;
  DdRum.startResource = (key, method, address, ...rest) => startResource(key, method, clean(address), ...rest);
}

function configure(configuration: MonitoringConfiguration): DatadogProviderConfiguration {
  const { clean, clientToken, environment, site } = configuration;
  cleanAddresses(clean);
  const datadogConfiguration = new DatadogProviderConfiguration(clientToken, environment, TrackingConsent.GRANTED, {
    site,
    rumConfiguration: {
      applicationId: configuration.applicationId,
      trackInteractions: configuration.trackInteractions,
      trackResources: configuration.trackResources,
      trackErrors: configuration.trackErrors,
      nativeCrashReportEnabled: configuration.nativeCrashReports,
      // Messages and stack traces can quote addresses too. The other fields of the event stay as
      // they are.
      errorEventMapper: (event) => ({ ...event, message: clean(event.message), stacktrace: clean(event.stacktrace) }),
    },
  });
  const { ASYNC, SYNC } = InitializationMode;
  datadogConfiguration.initializationMode = configuration.initializationMode === 'asynchronous' ? ASYNC : SYNC;
  return datadogConfiguration;
}

const Provider: Monitoring['Provider'] = ({ configuration, children }) => {
  // The state keeps the first configuration, so a new render does not wrap `startResource` once
  // more. A later change of `configuration` therefore has no effect.
  const [datadogConfiguration] = useState(() => configure(configuration));
  return <DatadogProvider configuration={datadogConfiguration}>{children}</DatadogProvider>;
};

export const monitoring: Monitoring = {
  Provider,
  // `void` drops the library's promise, since the interface returns nothing: callers cannot wait
  // for it.
  setUser: (user) => void (user ? DdSdkReactNative.setUserInfo(user) : DdSdkReactNative.clearUserInfo()),
  // Looks the function up at each call. A reference taken when the module loads would be the one
  // from before `cleanAddresses`, and would send addresses as they are.
  startResource: (...given) => void DdRum.startResource(...given),
  stopResource: (...given) => void DdRum.stopResource(...given),
  startTrackingViews: (container, viewNamePredicate) =>
    DdRumReactNavigationTracking.startTrackingViews(container as TrackedContainer, { viewNamePredicate }),
  stopTrackingViews: (container) => DdRumReactNavigationTracking.stopTrackingViews(container as TrackedContainer),
};
