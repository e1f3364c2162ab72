import { getNetworkStateAsync, NetworkStateType } from 'expo-network';

import type { Connection } from './connection.types';

export const connection: Connection = {
  // Android calls some lines that it does not know "not connected".
  isOff: () =>
    getNetworkStateAsync().then(
      ({ type }) => type === NetworkStateType.NONE,
      () => false,
    ),
};
