/*
 * Runs the account screens against a sandbox server and a real store, with navigation laid over a
 * Home route. Each test starts from a fresh server and store with robin logged in, opens one
 * screen by its route name, and then acts through labels and buttons as a member would. Results
 * are checked in up to three places: on the screen, in the store and in the server's own world.
 * Time is faked, so nothing that waits for a timer moves on until a helper advances the clock.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { earlyFailures, failures, refuseInTurn } from '@sandbox/refuseInTurn';
import { logIn } from '@test/logIn';
import { renderOverHome } from '@test/renderOverHome';
import { startSandbox } from '@test/startSandbox';

import { flashStore, hideFlashMessage } from '@/components/flash/showFlashMessage';
import { NavigationService } from '@/navigation/NavigationService';
import { shownDialogs } from '@/platform/dialogs.web';
import { leaveSession } from '@/services/session/memberSession';
import { makeStore } from '@/state/store';
import { selectViewer } from '@/state/users/selectors';

import { DeleteAccountConfirmation } from './deletion/DeleteAccountConfirmation';
import { FeedbackModal } from './FeedbackModal';
import { EditProfileField } from './field/EditProfileField';
import { ChooseIdentity } from './identity/ChooseIdentity';
import { IdentityPicker } from './identity/IdentityPicker';
import { ChangePassword } from './password/ChangePassword';
import { EditProfile } from './profile/EditProfile';

// Has to be in force before a screen sets a timer, because settle can only advance faked ones.
jest.useFakeTimers();

/**
 * The keys are the route names that tests pass to open, so IdentityPicker is reached as
 * "Identity".
 */
const screens = {
  ChangePassword,
  ChooseIdentity,
  DeleteAccountConfirmation,
  EditProfile,
  EditProfileField,
  FeedbackModal,
  Identity: IdentityPicker,
};

/**
 * The changes of password and the deletion run through both sets, the change of username only
 * through the first.
 */
const allFailures = { ...failures, ...earlyFailures };

/**
 * Both are replaced by begin, and the helpers below read them when called, so they work with the
 * current pair.
 */
let server: ReturnType<typeof startSandbox>;
let store: ReturnType<typeof makeStore>;

/**
 * Runs before each test and is also handed to refuseInTurn, so it has to reset whatever outlives
 * one run: the server, the store, the flash message and the recorded dialogs.
 */
function begin() {
  server = startSandbox();
  store = makeStore();
  logIn(server, store);
  store.dispatch({ type: 'HANDLE_TOKEN', token: server.tokenOf('robin') });
  hideFlashMessage();
  // Emptied in place, because the array is imported and the module that fills it holds the same
  // one.
  shownDialogs.length = 0;
  return server;
}
// The void matters: begin returns the server, and Jest accepts only a promise or undefined from a
// hook.
beforeEach(() => void begin());
// Keeps the navigator of a finished test from being used by the next one.
afterEach(() => NavigationService.setTopLevelNavigator(null));

/**
 * Advances the clock inside act, so that promises and state updates set off by the timers are
 * worked through before the next expectation.
 */
const settle = (milliseconds = 400) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
const robin = () => server.world.people.named('robin');
/**
 * Uses the query variant because it returns an empty array where a get would throw, so absence can
 * be tested as well.
 */
const shows = (text: string | RegExp) => screen.queryAllByText(text).length > 0;

/**
 * The returned where looks up the route at each call, so it tells the place after later
 * navigation, too.
 */
async function open(name: keyof typeof screens, params?: object) {
  const others = ['AddPhotos', 'AuthContainer', 'Profile', 'WebViewContainer'];
  const navigation = renderOverHome({ name, params, screens, others, store });
  await settle();
  return { navigation, where: () => navigation.getCurrentRoute()?.name };
}
/**
 * Takes the last match, since a screen further down the stack may hold a button of the same name.
 * When there is no match, getAllByRole throws, so the assertion after at(-1) holds.
 */
const press = async (name: string | RegExp, wait?: number) => {
  fireEvent.press(screen.getAllByRole('button', { name }).at(-1)!);
  await settle(wait);
};
const write = async (label: string, text: string, wait?: number) => {
  fireEvent.changeText(screen.getAllByLabelText(label).at(-1)!, text);
  await settle(wait);
};
/**
 * Counts only PUT requests, so loading the same data doesn't disturb the expected numbers.
 */
const sent = (part: string) => server.requests.filter(({ method, path }) => method === 'PUT' && path.includes(part));

describe('editing a profile field', () => {
  // Each row gives the typed text and what must be stored. Names lose their outer spaces, and
  // usernames also lose inner spaces and capitals: " Robin TAN " becomes "robintan". The bio has
  // 199 letters and then an emoji built from several code units. Only the 199 letters are kept, so
  // the emoji is dropped whole and not cut in the middle.
  test.each([
    ['name', 'Name', '  Robin T. ', { name: 'Robin T.' }],
    ['website', 'Website', 'https://robin.example/soup', { website: 'https://robin.example/soup' }],
    ['description', 'Bio', `${'a'.repeat(199)}👩‍🍳!`, { description: 'a'.repeat(199) }],
    ['username', 'Username', ' Robin TAN ', { username: 'robintan' }],
  ])('saves the %s and closes the form', async (type, label, typed, saved) => {
    const member = robin();
    const { where } = await open('EditProfileField', { type });
    // Waits twice as long as usual, so that the check of a username can finish before the button
    // is pressed.
    await write(label, typed, 800);
    const update = screen.getByRole('button', { name: 'Update' });
    // Two presses with no wait between them must lead to a single request, as counted below.
    fireEvent.press(update);
    fireEvent.press(update);
    await settle();
    expect(member).toMatchObject(saved);
    expect(selectViewer(store.getState())).toMatchObject(saved);
    expect(sent('update/')).toHaveLength(1);
    await settle(1000);
    expect([where(), flashStore.get()?.renderCustomContent]).toEqual(['Home', expect.any(Function)]);
  });

  // The last row is well formed but belongs to another member of the sandbox, so it can only be
  // refused after asking the server.
  test.each([
    ['name', 'Name', '   ', 'Please enter your name'],
    ['name', 'Name', 'n'.repeat(100), 'Names must be fewer than 99 characters'],
    ['website', 'Website', 'robin.example', /valid website URL/],
    ['username', 'Username', 'robin_tan', /alphanumeric characters and dashes/],
    ['username', 'Username', 'kenji', 'This username has been taken'],
  ])('refuses an invalid %s (%s: "%s")', async (type, label, typed, problem) => {
    await open('EditProfileField', { type });
    await write(label, typed, 800);
    await press('Update');
    expect(shows(problem)).toBe(true);
    // No update may go out for a refused value, whichever check found the problem.
    expect(sent('update/')).toEqual([]);
  });

  // A first try may fail, but the form must then stay open with the typed name still in it, so
  // that a second press is enough.
  test.each(Object.keys(failures))('saves a new username within two tries when a request %s', async (how) => {
    const flow = async () => {
      const { where } = await open('EditProfileField', { type: 'username' });
      await write('Username', 'robin-tan', 800);
      await press('Update', 1500);
      if (where() !== 'Home') {
        expect(screen.getByLabelText('Username')).toHaveDisplayValue('robin-tan');
        await settle(500);
        await press('Update', 1500);
      }
      expect(where()).toBe('Home');
      expect(selectViewer(store.getState()).username).toBe('robin-tan');
      expect(server.world.people.named('robin-tan')).toBeDefined();
      // The flow can be run more than once within this test, so it takes its own screen down.
      screen.unmount();
    };
    await refuseInTurn({ begin, flow, how: failures[how]!, path: '/username' });
  });

  // The answer takes 1000 ms and the form is left after 100, so the failure arrives when the form
  // is gone. The message must still appear, and the text must be back when the form is opened
  // again.
  test('restores the text when a save fails after leaving the form', async () => {
    const { navigation } = await open('EditProfileField', { type: 'description' });
    await write('Bio', 'Soup first');
    server.beSlow(1000);
    server.refuse({ path: 'update/bio', status: 500, times: 1 });
    await press('Update', 100);
    await press('back', 2000);
    expect(flashStore.get()?.message).toMatch(/error updating your profile/);
    act(() => navigation.navigate('EditProfileField', { type: 'description' }));
    expect(screen.getByLabelText('Bio')).toHaveDisplayValue('Soup first');
    await press('Update', 1500);
    expect(robin().description).toBe('Soup first');
  });

  // Opens the same field four times on one store. Robin's draft outlives the session, stays hidden
  // from kenji, and comes back at robin's next visit. The fourth opening shows the stored bio
  // again, so a draft is restored only once.
  test('restores unsaved text after the session has ended, only for its writer', async () => {
    const openWithBio = async (username: string, text: string) => {
      logIn(server, store, username);
      await open('EditProfileField', { type: 'description' });
      expect(screen.getByLabelText('Bio')).toHaveDisplayValue(text);
    };
    const { description = '' } = robin();
    await openWithBio('robin', description);
    await write('Bio', 'Soup first');
    await act(() => store.dispatch(leaveSession()));
    screen.unmount();
    await openWithBio('kenji', server.world.people.named('kenji').description ?? '');
    screen.unmount();
    await openWithBio('robin', 'Soup first');
    screen.unmount();
    await openWithBio('robin', description);
  });

  // The save finishes while another screen lies on top, so the form isn't closed. On return it
  // must accept a second change, and saving that one closes it as usual.
  test('allows another change when the form was covered while saving', async () => {
    const { navigation, where } = await open('EditProfileField', { type: 'name' });
    await write('Name', 'Robin T.');
    await press('Update', 100);
    act(() => navigation.navigate('AddPhotos'));
    await settle(2000);
    act(() => navigation.goBack());
    expect([where(), robin().name]).toEqual(['EditProfileField', 'Robin T.']);
    await write('Name', 'Robin Tan-Lim');
    await press('Update', 1500);
    expect([where(), robin().name]).toEqual(['Home', 'Robin Tan-Lim']);
  });

  // The two actions imitate a save begun elsewhere. The form must not take it for its own: it
  // stays open, keeps the text, and still asks before dropping it.
  test('keeps the form open when something else of the member’s profile is saved', async () => {
    const { where } = await open('EditProfileField', { type: 'name' });
    await write('Name', 'Robin T.');
    act(() => void store.dispatch({ type: 'UPDATING_VIEWER' }));
    act(() => void store.dispatch({ type: 'UPDATED_VIEWER' }));
    await settle(2000);
    expect([where(), screen.getByLabelText('Name').props.value]).toEqual(['EditProfileField', 'Robin T.']);
    await press('back');
    expect(shownDialogs.at(-1)?.title).toBe('Changes will not be saved');
  });

  test('ignores a late username check after the username has changed', async () => {
    await open('EditProfileField', { type: 'username' });
    // The pattern ends with $, so only the answer for "kenji" is held back and the one for
    // "kenji-2" comes at once.
    server.refuse({ path: /username\/kenji$/, status: 200, late: 1000 });
    // After 350 ms the check for "kenji" is under way but unanswered when the text changes. Its
    // answer arrives during the last wait and must not replace the verdict on "kenji-2".
    await write('Username', 'kenji', 350);
    await write('Username', 'kenji-2');
    expect(shows('Valid')).toBe(true);
    await settle(1000);
    expect([shows('Valid'), shows('This username has been taken')]).toEqual([true, false]);
  });
});

test('the profile editor shows changes from another phone', async () => {
  // Changes the member on the server directly, without any action in this store, so the screen can
  // only learn of it by loading. The missing website tests that a removed value is cleared as
  // well.
  Object.assign(robin(), { description: 'Soup first', website: undefined, receivesEmails: !robin().receivesEmails });
  await open('EditProfile');
  expect(screen.getByRole('button', { name: 'Bio, Soup first' })).toBeOnTheScreen();
  expect(selectViewer(store.getState())).toMatchObject({ website: undefined, receivesEmails: robin().receivesEmails });
});

test('a refused change of a switch is reverted with a message, and can be repeated', async () => {
  await open('EditProfile');
  const emails = () => screen.getByLabelText('Receive zorvela news at this email');
  const before = robin().receivesEmails;
  server.refuse({ path: 'update/bio', status: 500, times: 1 });
  fireEvent(emails(), 'valueChange', !before);
  // Checked before any time has passed: the switch moves at once and is only put back when the
  // request fails.
  expect(emails().props.value).toBe(!before);
  await settle();
  expect([emails().props.value, flashStore.get()?.message]).toEqual([before, expect.stringMatching(/error updating/)]);

  // Flips the switch there and back while offline, so the second change starts before the first
  // has failed. It must end at the value the server still has.
  server.goOffline();
  fireEvent(emails(), 'valueChange', !before);
  fireEvent(emails(), 'valueChange', before);
  await settle();
  expect(emails().props.value).toBe(before);

  server.comeBack();
  fireEvent(emails(), 'valueChange', !before);
  await settle();
  expect(robin().receivesEmails).toBe(!before);
});

describe('an identity', () => {
  test('can be saved again after a failure', async () => {
    const { where } = await open('Identity');
    // Nothing is chosen yet, and the form must still be open afterwards for the next line to find
    // its options.
    await press('Update');
    fireEvent.press(screen.getByRole('radio', { name: 'Omnivore' }));
    // The status is 200, but the body carries an err, and that has to count as a failure, too.
    server.refuse({ path: 'update/bio', status: 200, body: { err: 'No' }, times: 1 });
    await press('Update', 1500);
    expect([where(), shows(/error updating your profile/)]).toEqual(['Identity', true]);
    await press('Update', 1500);
    expect([where(), robin().identity]).toEqual(['Home', 'omnivore']);
  });

  test('shows on the profile while it is being saved, and no longer when that fails', async () => {
    const { navigation } = await open('ChooseIdentity');
    fireEvent.press(screen.getByLabelText('pescatarian-button'));
    server.beSlow(1000);
    server.refuse({ path: 'update/bio', status: 500, times: 1 });
    // Looked up once, so that the second press reaches the same element even if the first has
    // already begun to leave the screen.
    const goOn = screen.getByTestId('choose-identity-button');
    fireEvent.press(goOn);
    fireEvent.press(goOn);
    // At 100 ms the save is still waiting for its answer, yet the profile already receives the
    // chosen identity as a route param. After the failure that param must be undefined again.
    await settle(100);
    expect(navigation.getCurrentRoute()).toMatchObject({
      name: 'Profile',
      params: { selectedIdentity: 'pescatarian' },
    });
    await settle(3000);
    expect(navigation.getCurrentRoute()?.params).toMatchObject({ username: 'robin', selectedIdentity: undefined });
    expect(flashStore.get()?.message).toMatch(/error updating your profile/);
    expect(sent('update/bio')).toHaveLength(1);
  });
});

describe('feedback to the team', () => {
  test('is sent once with the member’s name, and keeps its text after a failure', async () => {
    const { where } = await open('FeedbackModal');
    await press('Send');
    expect(shows('Required')).toBe(true);
    await write('Your message', 'More soup!');
    server.refuse({ path: 'email/contact', status: 500, times: 1 });
    await press('Send');
    expect([shows(/issue sending your message/), where()]).toEqual([true, 'FeedbackModal']);
    await press('Send');
    await press('Close');
    await settle(2000);
    expect(where()).toBe('Home');
    const mail = [...server.world.mails].at(-1);
    expect(mail).toMatchObject({ subject: expect.stringContaining('robin'), text: 'More soup!' });
  });

  test('needs a valid email address from a visitor', async () => {
    // A fresh store without a login stands for a visitor, who is asked for a name and an email.
    store = makeStore();
    await open('FeedbackModal');
    await write('Your name', 'Ada');
    await write('Your email', 'ada@example');
    await write('Your message', 'Hello');
    await press('Send');
    expect(shows('Invalid email')).toBe(true);
    await write('Your email', 'ada@example.com');
    await press('Send');
    expect([...server.world.mails].at(-1)).toMatchObject({ text: 'Hello' });
  });

  // The form is closed 100 ms after each "Send", before the slow failure arrives, and the text
  // must survive that. Leaving the session then clears it, unlike a member's draft of the bio,
  // which waits for its writer.
  test('restores a visitor’s unsent message, but not after a log-out', async () => {
    store = makeStore();
    const openWithName = async (name: string) => {
      await open('FeedbackModal');
      expect(screen.getByLabelText('Your name')).toHaveDisplayValue(name);
    };
    await openWithName('');
    await write('Your name', 'Ada');
    await write('Your email', 'ada@example.com');
    await write('Your message', 'Hello');
    server.beSlow(1000);
    server.refuse({ path: 'email/contact', status: 500 });
    await press('Send', 100);
    await press('Close', 2000);
    screen.unmount();
    await openWithName('Ada');
    await press('Send', 100);
    await press('Close', 2000);
    screen.unmount();
    await act(() => store.dispatch(leaveSession()));
    await openWithName('');
  });
});

describe('changing the password', () => {
  // The repetition equals the new password unless a test passes another one.
  const fill = async (current: string, next: string, repeated = next) => {
    await write('Current password', current);
    await write('New password', next);
    await write('New password, again', repeated);
  };

  // The sandbox password is "plant-based". The first three rows break a rule about the entries
  // themselves, and the last is one letter off the real password.
  test.each([
    ['short', 'plant-based', 'plant-based', /current password has too few/],
    ['plant-based', 'short', 'short', /new password has too few/],
    ['plant-based', 'fruit-based', 'fruit-basis', /do not match/],
    ['plant-bases', 'fruit-based', 'fruit-based', /current password is incorrect/],
  ])(
    'is refused with the current "%s", the new "%s" and the repeated "%s"',
    async (current, next, repeated, problem) => {
      await open('ChangePassword');
      await fill(current, next, repeated);
      await press('Change');
      expect(shows(problem)).toBe(true);
    },
  );

  test.each(Object.entries(allFailures))('succeeds within two tries when a request %s', async (_, how) => {
    const flow = async () => {
      const { where } = await open('ChangePassword');
      await fill('plant-based', 'fruit-based');
      await press('Change', 1000);
      // The second press comes without filling in the form again, so the entries must have
      // survived the failure.
      if (where() !== 'Home') await press('Change', 1000);
      expect(where()).toBe('Home');
      expect(server.world.accounts.get(robin().accountId)?.password).toBe('fruit-based');
      screen.unmount();
    };
    await refuseInTurn({ begin, flow, how, path: '/v1/' });
  });

  test('changes a password that an older version of the app stored without its spaces', async () => {
    const { where } = await open('ChangePassword');
    // Typed with spaces, while the account holds "plant-based". The change must succeed although
    // the two differ as typed.
    await fill('plant - based', 'fruit-based');
    await press('Change', 1000);
    expect([where(), server.world.accounts.get(robin().accountId)?.password]).toEqual(['Home', 'fruit-based']);
  });

  test('confirms a reset email only after the server has sent it', async () => {
    await open('ChangePassword');
    server.refuse({ path: 'sendPasswordReset', status: 500, times: 1 });
    await press('Forgot password?');
    expect([shows(/An email has been sent/), shows(/problem sending your reset link/)]).toEqual([false, true]);
    await press('Forgot password?');
    expect(shows(/An email has been sent to robin@sandbox.test/)).toBe(true);
  });
});

test.each(Object.entries(allFailures))(
  'deleting the account succeeds within two tries when a request %s',
  async (_, how) => {
    const { _id } = robin();
    const flow = async () => {
      await open('DeleteAccountConfirmation', { deleteReason: 'other', reasonText: 'Too much soup' });
      await press('Delete account');
      // The first dialog tells how the first try went. Any title but "Account deleted" is a
      // failure, which is cancelled before the button is pressed again.
      const [problem] = shownDialogs;
      if (problem?.title !== 'Account deleted') {
        act(() => problem!.press('Cancel'));
        await press('Delete account');
      }
      expect(shownDialogs.map(({ title }) => title).at(-1)).toBe('Account deleted');
      expect(server.world.people.get(_id)?.isGone).toBe(true);
      // After the deletion the store must hold no viewer data at all, and the reason must have
      // gone out by mail as "other: Too much soup".
      expect(selectViewer(store.getState())).toEqual({});
      expect([...server.world.mails].at(-1)?.text).toBe('other: Too much soup');
      screen.unmount();
    };
    // While the connection is down, the next request fails, too.
    const times = how.status === 0 ? 2 : 1;
    await refuseInTurn({ begin, flow, how: { ...how, times }, path: /v2\/users\/\w+$|users\/minimal/ });
  },
);
