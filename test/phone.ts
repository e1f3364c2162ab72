import { NativeModules } from 'react-native';

type Method = (...given: never[]) => unknown;

/** The simulated native modules: `calls` records every call, `answers` has the results by method. */
export const phone = {
  calls: [] as [module: string, method: string, ...given: unknown[]][],
  answers: {} as Record<string, Method>,
};

const constants = { getConstants: () => ({}), addListener: () => {}, removeListeners: () => {} };

const simulate = (name: string) =>
  new Proxy(constants, {
    get: (target, method: string) =>
      Reflect.get(target, method) ??
      ((...given: never[]) => {
        phone.calls.push([name, method, ...given]);
        return phone.answers[method]?.(...given);
      }),
  });

/**
 * Import this before the phone version of a platform module. The libraries below it then run as they are, and only
 * their native modules are simulated.
 */
for (const name of [
  'Compressor',
  'DdRum',
  'DdSdk',
  'DdLogs',
  'MoEReactBridge',
  'RNMapsAirModule',
  'RNGoogleSignin',
  'RNPermissions',
  'RNCImageCropPicker',
  'RNCWebViewModule',
  'RNSentry',
  'StripeSdk',
]) {
  Object.defineProperty(NativeModules, name, { value: simulate(name) });
}
