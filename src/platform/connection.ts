import { getNetworkStateAsync, NetworkStateType } from 'expo-network';

import type { Connection } from './connection.types';

export const connection: Connection = {
  // `isConnected` cannot tell: on Android it is also false for unknown kinds of networks.
  isOff: () =>
    getNetworkStateAsync().then(
      ({ type }) => type === NetworkStateType.NONE,
      () => false,
    ),
};
