import { useEffect, useRef, type RefObject } from 'react';
import { Dimensions } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import '@/i18n/i18n';
import { crashReports } from '@/platform/crashReports';
import { GestureRoot } from '@/platform/gestureRoot';
import { monitoring } from '@/platform/monitoring';
import { keepSession } from '@/services/session/keepSession';
import { store } from '@/state/store';
import { init as makeMonitoringConfiguration } from '@/tracking/monitoring';

import { Root } from './Root';
import { startOutsideServices } from './startOutsideServices';

// Comes before the first request, which needs the member's token.
keepSession(store.dispatch);
const monitoringConfiguration = makeMonitoringConfiguration();

/** Used until a browser reports its insets: without any, `SafeAreaProvider` would draw nothing. */
const fullWindow = {
  frame: { x: 0, y: 0, ...Dimensions.get('window') },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

/** The outside services and the providers that every screen relies on. */
function AppWithProviders() {
  const appContainerRefForSentry: RefObject<unknown> = useRef(null);

  useEffect(() => startOutsideServices(appContainerRefForSentry), []);

  return (
    <crashReports.TouchBoundary>
      <monitoring.Provider configuration={monitoringConfiguration}>
        <GestureRoot>
          <SafeAreaProvider initialMetrics={initialWindowMetrics ?? fullWindow}>
            <Provider store={store}>
              <Root appContainerRefForSentry={appContainerRefForSentry} />
            </Provider>
          </SafeAreaProvider>
        </GestureRoot>
      </monitoring.Provider>
    </crashReports.TouchBoundary>
  );
}

export const App = crashReports.wrap(AppWithProviders);
