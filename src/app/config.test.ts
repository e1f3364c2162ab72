/*
 * Loads the settings and the config afresh under chosen environment variables and checks the
 * addresses and lists that come out. Each test calls `load` for its own set of variables, and the
 * environment is put back after it.
 */
import type * as settingsModule from '@/platform/settings';

import type * as configModule from './config';

const variables = process.env;

afterEach(() => {
  process.env = variables;
});

function load(set: Record<string, string> = {}) {
  process.env = { ...variables, ...set };
  // Without this, a second `load` would get the modules that were evaluated for the first. It must
  // come before both are required.
  jest.resetModules();
  const { settings } = jest.requireActual<typeof settingsModule>('@/platform/settings');
  return { settings, ...jest.requireActual<typeof configModule>('./config') };
}

test('without settings, all servers are the sandbox', () => {
  const { settings, config } = load({ EXPO_PUBLIC_API_ROOT: '' });
  // These may contain a dot, colon or slash too, but need not point to the sandbox.
  const outside = ['webDomain', 'contactEmail', 'engineeringEmail', 'firebaseAuthDomain', 'merchantIdentifier'];
  const addresses = Object.entries(settings).filter(
    ([name, value]) => /[.:/]/.test(String(value)) && !outside.includes(name),
  );
  // Guards the loop below, which would pass without checking anything if the filter found no
  // address.
  expect(addresses.length).toBeGreaterThan(10);
  for (const [, address] of addresses) expect(address).toMatch(/^http:\/\/(sandbox@)?sandbox\.test\//);
  expect(config.api.v2.users).toBe('http://sandbox.test/api/v2/users');
});

test('the addresses of a build follow from its settings, with or without a closing "/"', () => {
  const { config, getEnvPath, linkPrefixes } = load({
    EXPO_PUBLIC_API_ROOT: 'https://api.shop.example',
    EXPO_PUBLIC_SIGNALS_URL: 'https://signals.shop.example/signals',
    EXPO_PUBLIC_WEB_ROOT_URL: 'https://www.shop.example',
    EXPO_PUBLIC_WEB_DOMAIN: 'shop.example',
  });
  // The root is given without a closing slash and gets one, so that none is missing or doubled in
  // the paths below.
  expect(getEnvPath('production')).toBe('https://api.shop.example/');
  expect(config.api.collections).toBe('https://api.shop.example/v1/collections');
  expect(config.api.dishes).toBe('https://api.shop.example/v1/dishes/');
  expect(config.api.signals).toBe('https://signals.shop.example/signals');
  expect(config.app.userAgreementLink).toBe('https://www.shop.example/policies/terms');
  expect(linkPrefixes).toEqual([
    'https://www.shop.example',
    'https://app.shop.example',
    'https://web.shop.example',
    'https://shop.example',
  ]);
});

test('the lists of notification types and of push messages have 21 types each, but not the same ones', () => {
  const { config } = load();
  expect(config.activity).toHaveLength(21);
  expect(config.activity.at(-1)).toBe('reviewFlagged');
  expect(Object.keys(config.actions)).toHaveLength(21);
  expect(config.actions).toMatchObject({ likePhotoSuccess: 'likePhotoSuccess', paymentSuccess: 'paymentSuccess' });
  // Equal counts do not mean equal lists: `reviewFlagged` is the last activity but no action.
  expect(config.actions).not.toHaveProperty('reviewFlagged');
});
