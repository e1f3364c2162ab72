/*
 * Passes on React Native's app state and its changes, typed as the names that the app uses.
 */
import { AppState } from 'react-native';

import type { AppStateName, AppStateService } from './appState.types';

export const appState: AppStateService = {
  current: () => (AppState.currentState as AppStateName | undefined) ?? null,
  onChange(listener) {
    const subscription = AppState.addEventListener('change', (state) => listener(state as AppStateName));
    return () => subscription.remove();
  },
};
