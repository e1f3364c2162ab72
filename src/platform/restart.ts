import { reloadAppAsync } from 'expo';

import type { RestartApp } from './restart.types';

export const restartApp: RestartApp = () => {
  void reloadAppAsync('The app was restarted from an error message');
};
