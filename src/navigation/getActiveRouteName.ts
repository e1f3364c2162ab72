interface Route {
  name: string;
  state?: RoutesState;
}

/** A navigation state, complete or partial: a partial one may lack its index. */
export interface RoutesState {
  index?: number;
  routes: readonly Route[];
}

/** The name of the route in front, at any depth; a state without an index means its last route. */
export function getActiveRouteName(state: RoutesState | null | undefined): string | null {
  if (!state?.routes?.length) return null;
  const route = state.routes[state.index ?? state.routes.length - 1];
  return getActiveRouteName(route?.state) ?? route?.name ?? null;
}
