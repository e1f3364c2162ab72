/*
 * Turns a route with an outdated name into one that the stacks register, and moves its params to
 * where the new screen reads them. A table is asked first; failing that, a navigator's params are
 * searched for the screen named inside.
 */
import { isNavigator } from './navigators';

/** A route to open or close. */
export interface NamedRoute {
  name: string;
  params?: object | undefined;
}

interface OldParams {
  user?: { username?: string };
  previousScreen?: string;
  params?: object;
}

const renamings: Record<string, (params: OldParams | undefined) => NamedRoute> = {
  SignUp: (params) => ({ name: 'SimpleSignUp', params }),
  User: (params) => ({
    name: 'Profile',
    params: { username: params?.user?.username, previousScreen: params?.previousScreen },
  }),
  Dining: () => ({ name: 'Explore', params: undefined }),
  Partners: (params) => ({ name: 'GiveToPartners', params }),
  // Unwraps nested params: { screen: 'Challenge', params: { openTodaysDiaryEntry: true } } becomes
  // { openTodaysDiaryEntry: true }.
  ChallengeStack: (params) => ({ name: 'Challenge', params: params?.params ?? params }),
};

/** Replaces names that no screen has any more, but that push messages and older links still use. */
export function withCurrentNames({ name, params }: NamedRoute): NamedRoute {
  // Without the own-key check, a name such as "toString" would find an inherited function.
  const rename = Object.hasOwn(renamings, name) ? renamings[name] : undefined;
  if (rename) return rename(params);
  if (!isNavigator(name) || !params || !('screen' in params)) return { name, params };
  const { screen, params: inner } = params as { screen?: unknown; params?: object };
  if (typeof screen !== 'string') return { name, params };
  // Recursion reaches a screen at any depth, such as `Main`, then a tab, then `Dining`.
  const nested = withCurrentNames({ name: screen, params: inner });
  return { name, params: { ...params, screen: nested.name, params: nested.params } };
}
