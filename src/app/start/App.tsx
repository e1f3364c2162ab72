import { useEffect, useRef, type RefObject } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { PaperProvider } from 'react-native-paper';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import '@/i18n/i18n';
import { http } from '@/api/http';
import { installTokenHandler } from '@/api/session/tokenHandler';
import { appTheme } from '@/app/theme';
import { ChatOverlay } from '@/platform/chat';
import { crashReports } from '@/platform/crashReports';
import { monitoring } from '@/platform/monitoring';
import { HANDLE_TOKEN } from '@/state/app/actionTypes';
import { store } from '@/state/store';
import { init } from '@/tracking/monitoring';

import { Root } from './Root';
import { startOutsideServices } from './startOutsideServices';

installTokenHandler(http, (token) => store.dispatch({ type: HANDLE_TOKEN, token }));
const monitoringConfiguration = init();

/** The outside services and the providers that every screen relies on. */
function AppWithProviders() {
  const appContainerRefForSentry: RefObject<unknown> = useRef(null);

  useEffect(() => startOutsideServices(appContainerRefForSentry), []);

  return (
    <crashReports.TouchBoundary>
      <monitoring.Provider configuration={monitoringConfiguration}>
        <GestureHandlerRootView style={styles.screen}>
          <ChatOverlay>
            <Provider store={store}>
              <PaperProvider theme={appTheme}>
                <SafeAreaProvider>
                  <Root appContainerRefForSentry={appContainerRefForSentry} />
                </SafeAreaProvider>
              </PaperProvider>
            </Provider>
          </ChatOverlay>
        </GestureHandlerRootView>
      </monitoring.Provider>
    </crashReports.TouchBoundary>
  );
}

export const App = crashReports.wrap(AppWithProviders);

const styles = StyleSheet.create({ screen: { flex: 1 } });
