/*
 * Gives every variable named in the README an https address, then spoils some of them and compares
 * the complaints. The README is found relative to the working directory.
 */
import { readFileSync } from 'node:fs';

import { forgottenSettings } from './forgottenSettings';

/** All variables of the README's table, set as for a release build. */
const complete = Object.fromEntries(
  (readFileSync('README.md', 'utf8').match(/EXPO_PUBLIC_\w+/g) ?? []).map((name) => [name, 'https://zorvela.example/']),
);

test('a release build lists missing settings, and addresses without https', () => {
  // Also fails if the settings file names a required variable that the README lacks.
  expect(forgottenSettings(complete)).toEqual([]);
  const variables = {
    ...complete,
    EXPO_PUBLIC_API_ROOT: 'http://api.zorvela.example/',
    EXPO_PUBLIC_INVITE_LINK_DOMAIN: 'http://zorvela.example/i',
    EXPO_PUBLIC_WEB_DOMAIN: 'zorvela.example',
    EXPO_PUBLIC_IP_INFO_URL: 'ipinfo.example',
    EXPO_PUBLIC_STREAM_API_KEY: '',
    EXPO_PUBLIC_EMBEDDED_APP_URL: undefined,
    EXPO_PUBLIC_SHORT_LINKS_URL: undefined,
  };
  // WEB_DOMAIN passes without a scheme, as its name has no address suffix; an optional variable is
  // still reported once it holds http.
  expect(forgottenSettings(variables).sort()).toEqual([
    'EXPO_PUBLIC_API_ROOT is not an https address',
    'EXPO_PUBLIC_INVITE_LINK_DOMAIN is not an https address',
    'EXPO_PUBLIC_IP_INFO_URL is not an https address',
    'EXPO_PUBLIC_STREAM_API_KEY is not set',
  ]);
});
