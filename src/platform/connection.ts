import { getNetworkStateAsync, NetworkStateType } from 'expo-network';

import type { Connection } from './connection.types';

export const connection: Connection = {
  // Not by `isConnected`: on Android it is false for unknown kinds of networks, too.
  isOff: () =>
    getNetworkStateAsync().then(
      ({ type }) => type === NetworkStateType.NONE,
      () => false,
    ),
};
