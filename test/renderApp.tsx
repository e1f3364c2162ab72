import { render } from '@testing-library/react-native';
import type { ReactElement, ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import type * as AppModule from '@/app/start/App';
import { makeStore } from '@/state/store';

const phone = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 47, left: 0, right: 0, bottom: 34 },
};

/** The whole app, as it starts on a phone. */
export function renderApp() {
  // eslint-disable-next-line @typescript-eslint/no-require-imports -- tests of one part need not load all of it
  const { App } = require('@/app/start/App') as typeof AppModule;
  return render(<App />);
}

/** Renders a part of the app inside of the providers that every part needs. */
export function renderWithStore(element: ReactElement, store = makeStore()) {
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={phone}>{children}</SafeAreaProvider>
    </Provider>
  );
  return { store, ...render(element, { wrapper }) };
}
