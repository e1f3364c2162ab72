import { reloadAppAsync } from 'expo';

import { ownRestart } from './ownRestart';
import type { RestartApp } from './restart.types';

export const restartApp: RestartApp = () => {
  ownRestart.announce();
  void reloadAppAsync('The app restarts itself');
};
