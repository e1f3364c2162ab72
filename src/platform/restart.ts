/*
 * Stores the mark before reloading, since the next start looks for it.
 */
import { reloadAppAsync } from 'expo';

import { restartMark } from './restartMark';
import type { RestartApp } from './restart.types';

export const restartApp: RestartApp = () => {
  restartMark.set();
  void reloadAppAsync('The app restarts itself');
};
