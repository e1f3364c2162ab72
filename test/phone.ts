import { NativeModules } from 'react-native';

type Method = (...given: never[]) => unknown;

/** The played native modules: `calls` records every call, `answers` has the results by method. */
export const phone = {
  calls: [] as [module: string, method: string, ...given: unknown[]][],
  answers: {} as Record<string, Method>,
};

const constants = { getConstants: () => ({}), addListener: () => {}, removeListeners: () => {} };

const play = (name: string) =>
  new Proxy(constants, {
    get: (target, method: string) =>
      Reflect.get(target, method) ??
      ((...given: never[]) => {
        phone.calls.push([name, method, ...given]);
        return phone.answers[method]?.(...given);
      }),
  });

/**
 * Import this before a platform module's phone form: the libraries below it run as they are, and only their
 * native halves are played.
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
  Object.defineProperty(NativeModules, name, { value: play(name) });
}
