import { format } from 'node:util';

import { configure } from '@testing-library/react-native';

import { patience } from '@/api/doubt';
import { clearMemory } from '@/platform/storage.web';
import { acceptedChanges } from '@/services/acceptedChanges';

import { network } from './network';
import { endTime } from './time';

// A file's first screen has to load half of the app before it shows anything.
configure({ asyncUtilTimeout: 5000 });

// Tests do not wait as long as the app for a server that may still be at work.
Object.assign(patience, { untilOver: 200, betweenLooks: 40 });

/** The sign-in service's client keeps its user in memory, where the next test would find them. */
async function signOut(): Promise<void> {
  const [{ getApps }, { getAuth }] = await Promise.all([import('firebase/app'), import('firebase/auth')]);
  await Promise.all(getApps().map((app) => getAuth(app).signOut()));
}

/** Errors that libraries only log. They make a test fail, unless it replaces `console.error`. */
const complaints: string[] = [];
/** About the tests themselves, and about components of a payment library that the app does not draw. */
const harmless = /not wrapped in act|^forwardRef render functions accept/;
/* eslint-disable no-console -- the libraries report these errors nowhere else */
const { warn, error } = console;
console.warn = (...message: unknown[]) => {
  // A selector that returns a new object each time makes its components render after every action.
  if (String(message[0]).includes('returned a different result')) complaints.push(String(message[0]));
  else warn(...message);
};
console.error = (...message: unknown[]) => {
  if (harmless.test(String(message[0]))) error(...message);
  else complaints.push(format(...message));
};
/* eslint-enable no-console */

afterEach(async () => {
  const { sandbox } = network;
  network.sandbox = undefined;
  clearMemory();
  acceptedChanges.clear();
  if (sandbox?.requests.some(({ path }) => path.startsWith('/identitytoolkit'))) await signOut();

  const unanswered = sandbox?.requests.filter(({ status }) => status === 501) ?? [];
  complaints.push(
    ...network.outsideRequests.splice(0).map((request) => `The test tried to reach the internet: ${request}`),
    ...unanswered.map(({ method, path }) => `The sandbox has no answer to ${method} ${path}`),
  );
  if (complaints.length > 0) throw new Error(complaints.splice(0).join('\n'));
});

afterAll(endTime);
