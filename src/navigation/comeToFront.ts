import type { AppNavigation } from './routes';

/** Shows an open screen that is covered, or in another tab. Returns false if the screen is not open any more. */
export function comeToFront(
  navigation: Pick<AppNavigation, 'dispatch' | 'getState'>,
  key: string | undefined,
): boolean {
  const { key: target, routes } = navigation.getState();
  const screen = routes.find((route) => route.key === key);
  if (screen) navigation.dispatch({ type: 'NAVIGATE', payload: { ...screen, pop: true }, target });
  return screen !== undefined;
}
