import type { RestartApp } from './restart.types';

/** How often the app was restarted in tests, which have no page to reload. */
export const restarts = { count: 0 };

/** Begins with the first screen, as phones do, and not with the one in the address. */
export const restartApp: RestartApp = () => {
  if (typeof document === 'undefined') restarts.count += 1;
  else window.location.replace('/');
};
