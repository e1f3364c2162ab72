import type { AppNavigation } from './routes';

/** Shows a screen again that lies below others, or in another tab. Returns whether it was still open. */
export function comeToFront(
  navigation: Pick<AppNavigation, 'dispatch' | 'getState'>,
  key: string | undefined,
): boolean {
  const { key: target, routes } = navigation.getState();
  const screen = routes.find((route) => route.key === key);
  if (screen) navigation.dispatch({ type: 'NAVIGATE', payload: { ...screen, pop: true }, target });
  return screen !== undefined;
}
