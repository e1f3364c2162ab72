import Constants from 'expo-constants';

/** The machine that serves the app's code during development runs the sandbox too. */
const developmentHost = Constants.expoConfig?.hostUri?.split(':')[0] || 'localhost';

/** Where the sandbox answers, without a closing "/". */
export const sandboxOrigin: string = (
  process.env.EXPO_PUBLIC_SANDBOX || `http://${developmentHost}:${process.env.EXPO_PUBLIC_SANDBOX_PORT || 4400}`
).replace(/\/+$/, '');
