import type { RestartApp } from './restart.types';

/** How often the app was restarted where there is no page to load anew. */
export const restarts = { count: 0 };

/** Phones begin with the first screen, too, and not with the one that is open. */
export const restartApp: RestartApp = () => {
  if (typeof document === 'undefined') restarts.count += 1;
  else window.location.replace('/');
};
