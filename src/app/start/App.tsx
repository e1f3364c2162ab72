import { useEffect, useRef, type RefObject } from 'react';
import { PaperProvider } from 'react-native-paper';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import '@/i18n/i18n';
import { appTheme } from '@/app/theme';
import { ChatOverlay } from '@/platform/chat';
import { crashReports } from '@/platform/crashReports';
import { GestureRoot } from '@/platform/gestureRoot';
import { monitoring } from '@/platform/monitoring';
import { keepSession } from '@/services/session/keepSession';
import { store } from '@/state/store';
import { init } from '@/tracking/monitoring';

import { Root } from './Root';
import { startOutsideServices } from './startOutsideServices';

keepSession(store.dispatch);
const monitoringConfiguration = init();

/** The outside services and the providers that every screen relies on. */
function AppWithProviders() {
  const appContainerRefForSentry: RefObject<unknown> = useRef(null);

  useEffect(() => startOutsideServices(appContainerRefForSentry), []);

  return (
    <crashReports.TouchBoundary>
      <monitoring.Provider configuration={monitoringConfiguration}>
        <GestureRoot>
          <ChatOverlay>
            <Provider store={store}>
              <PaperProvider theme={appTheme}>
                <SafeAreaProvider>
                  <Root appContainerRefForSentry={appContainerRefForSentry} />
                </SafeAreaProvider>
              </PaperProvider>
            </Provider>
          </ChatOverlay>
        </GestureRoot>
      </monitoring.Provider>
    </crashReports.TouchBoundary>
  );
}

export const App = crashReports.wrap(AppWithProviders);
