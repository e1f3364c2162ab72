import { StackActions } from '@react-navigation/native';
import { FlashList } from '@shopify/flash-list';
import { act, fireEvent, screen } from '@testing-library/react-native';

import { setDefaultAuthorization } from '@/api/http';
import { settings } from '@/platform/settings';
import { makeStore } from '@/state/store';

import { renderOverHome } from './renderOverHome';
import { startSandbox } from './startSandbox';

/** Starts a sandbox, and makes the store of a visitor. */
export function asVisitor() {
  setDefaultAuthorization(settings.loggedOutAccessToken);
  return { server: startSandbox(), store: makeStore() };
}

export const settle = (milliseconds = 300) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

export async function press(name: string | RegExp): Promise<void> {
  fireEvent.press(screen.getByRole('button', { name }));
  await settle();
}

/** The long list in front. */
export const listInFront = () => screen.UNSAFE_getAllByType(FlashList).at(-1)!.props;

export async function reachEnd(): Promise<void> {
  act(() => listInFront().onEndReached());
  await settle();
}

/** Opens a page over "Home", and waits for `wait` milliseconds. */
export async function openPage({ wait, ...page }: Parameters<typeof renderOverHome>[0] & { wait?: number }) {
  const navigation = renderOverHome(page);
  await settle(wait);
  return {
    where: () => navigation.getCurrentRoute(),
    /** Opens another page of the same route on top. */
    push: async (params: object) => {
      act(() => navigation.dispatch(StackActions.push(page.name, params)));
      await settle();
    },
    goTo: async (name: string) => {
      act(() => navigation.navigate(name));
      await settle();
    },
    goBack: async () => {
      act(() => navigation.goBack());
      await settle();
    },
  };
}
