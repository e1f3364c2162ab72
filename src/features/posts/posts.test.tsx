/*
 * Runs the real screens, store and navigation against a sandbox server and checks both what is
 * shown and what the server has stored. Before a test, `begin` creates a server and a store and
 * logs a member in; `open` then renders a screen over the home screen, and helpers type, press and
 * let time pass. The helpers read the shared `server`, `store` and `navigation` when they are
 * called, so a test can replace the store before it opens a screen. Most scenarios are about
 * drafts surviving: failed requests, leaving, logging out, and a second form above the first.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { reviewRecord } from '@sandbox/records/reviews';
import { failures, refuseInTurn } from '@sandbox/refuseInTurn';
import { logIn } from '@test/logIn';
import { renderOverHome } from '@test/renderOverHome';
import { startSandbox } from '@test/startSandbox';
import { uploadedPhotos } from '@test/uploadedPhotos';

import { setDefaultAuthorization } from '@/api/http';
import { flashStore, hideFlashMessage } from '@/components/flash/showFlashMessage';
import { NavigationService } from '@/navigation/NavigationService';
import { GeneralPostStack } from '@/navigation/tree/stacks';
import { setAppState } from '@/platform/appState.web';
import { pressBack } from '@/platform/backButton.web';
import { shownDialogs } from '@/platform/dialogs.web';
import { settings } from '@/platform/settings';
import { resumePosts } from '@/services/post/offerUnsent';
import { unsent } from '@/services/post/unsent';
import { services } from '@/services/services';
import { makeStore } from '@/state/store';
import { getLatestHistory } from '@/tracking/analytics';
import { closeLaunchDarkly, initializeLaunchDarkly } from '@/tracking/featureFlags';

import { CreatePost } from './CreatePost';
import { GeneralPostForm } from './GeneralPostForm';

// Delays pass only when a test advances the clock, mostly through `settle`. This makes it possible
// to act at a chosen moment while a request is on its way.
jest.useFakeTimers();

let server: ReturnType<typeof startSandbox>;
let store: ReturnType<typeof makeStore>;
let navigation: ReturnType<typeof renderOverHome>;

/**
 * Also called in the middle of tests, to bring the same member back after a log-out.
 */
function enter() {
  logIn(server, store);
  store.dispatch({ type: 'HANDLE_TOKEN', token: server.tokenOf('robin') });
}

/**
 * The flash message and the list of dialogs belong to modules and outlive a test, so they are
 * cleared here. The list is emptied in place because an imported binding cannot be reassigned.
 * `enter` comes last, as it needs the new server and store.
 */
function begin() {
  server = startSandbox();
  store = makeStore();
  hideFlashMessage();
  shownDialogs.length = 0;
  enter();
  return server;
}
beforeEach(() => void begin());
afterEach(closeLaunchDarkly);

/** In steps, so that components can render one answer and send their next request. */
async function settle(milliseconds = 500) {
  // The default of 500 ms makes ten steps of 50 ms. Other durations are rounded up to a multiple
  // of 50.
  for (let passed = 0; passed < milliseconds; passed += 50) await act(() => jest.advanceTimersByTimeAsync(50));
}

/**
 * The keys are route names, and `open` accepts no others. The routes in `others` matter only as
 * destinations: the tests check that they are reached and with which params.
 */
const screens = { CreatePost, GeneralPostFormModal: GeneralPostForm, GeneralPostStack };
const others = ['AuthContainer', 'SalesPostFormModal', 'Step0TypeOrOnboarding', 'UpdateToReview'];

async function open(name: keyof typeof screens, params?: object) {
  navigation = renderOverHome({ name, params, screens, others, store });
  await settle();
}
const where = () => navigation.getCurrentRoute()?.name;
const field = () => screen.getByTestId('taggable-text-input');
/**
 * The event carries the whole content of the field, so a second call replaces the text instead of
 * appending to it.
 */
const write = (text: string) => fireEvent(field(), 'change', { nativeEvent: { text } });
/**
 * Bypasses the gallery and writes the fields of an uploaded photo straight into the draft that is
 * current at that moment. The picture also appears among those of the server, which lets a test
 * check whether it is deleted later.
 */
const addPhoto = (tempID: number) =>
  act(() => {
    for (const [category, value] of Object.entries(uploadedPhotos(server, tempID))) {
      store.dispatch({ type: 'UPDATE_GENERAL_POST_FIELD', category, value });
    }
  });
/**
 * Waits half a second after the press. Tests that must act while a request is still running fire
 * the event themselves instead.
 */
async function press(name: string) {
  fireEvent.press(screen.getByRole('button', { name }));
  await settle();
}

/**
 * Reads the data of the server, not the state of the app, so it proves what was really saved.
 */
const robins = () => {
  const { _id } = server.world.people.named('robin');
  return server.world.reviews.filter(
    ({ user, type, status }) => user === _id && type === 'general' && status !== 'deleted',
  );
};
/**
 * Returns the server's own row rather than a copy, so `post.text` shows a later edit without
 * another search.
 */
const ownPost = () => robins().find(({ images, review }) => images.length > 0 && !review)!;
/**
 * Only fills the draft, as if the member had chosen to edit the post. The form is opened
 * separately, afterwards.
 */
const edit = (row = ownPost()) =>
  act(() => store.dispatch({ type: 'EDIT_GENERAL_POST', review: reviewRecord(server.world, row) }));
const events = (name: string) => getLatestHistory().filter(({ event }) => event === name);

describe.each(Object.entries(failures))('when a request %s', (_, how) => {
  test.each<['Post' | 'Done', keyof typeof screens]>([
    ['Post', 'GeneralPostFormModal'],
    ['Done', 'GeneralPostStack'],
  ])(
    '"%s" saves the post once, or keeps its text and mentions in the form',
    async (button, form) => {
      // Choosing the suggestion completes the name and adds a space. The field shows that space,
      // but the post is saved without it, hence the `trim` below.
      const text = 'Lunch with @bastien ';
      const failed = await refuseInTurn({
        begin,
        how,
        async flow() {
          // Counted before anything is sent, as the basis for the check that "Post" adds exactly
          // one post and "Done" adds none.
          const count = robins().length;
          if (button === 'Done') edit();
          await open(form);
          write('Lunch with @basti');
          await settle();
          fireEvent.press(screen.getByText('bastien'));
          addPhoto(7);
          await press(button);
          await settle(8000);
          // Whether the first press succeeds depends on which request fails. If the form is still
          // open, it must show the error and the complete text, and a second press must be enough.
          if (where() === 'GeneralPostFormModal') {
            expect(screen.getByText(/There was a problem/)).toBeOnTheScreen();
            expect(field()).toHaveDisplayValue(text);
            await press(button);
            await settle(8000);
          }
          expect(where()).not.toBe('GeneralPostFormModal');
          const sent = robins().filter((review) => review.text === text.trim());
          // `toMatchObject` also compares the length of an array, so a duplicate of the post would
          // fail here.
          expect(sent).toMatchObject([
            { taggedEntities: [{ type: 'user', name: 'bastien' }], images: [expect.anything()] },
          ]);
          expect(robins()).toHaveLength(button === 'Post' ? count + 1 : count);
          // The flow can run again with another failure, and its queries must not find the screen
          // of the previous run.
          screen.unmount();
        },
      });
      // Without this check, the test would also pass if no request had been refused at all.
      expect(failed.length).toBeGreaterThan(2);
    },
    60_000,
  );
});

describe('an edit', () => {
  const changedText = 'Something else';

  // The last way removes the screen through the navigation and does not touch the close button of
  // the form, yet the question has to appear there too.
  test.each<[string, () => unknown]>([
    ['the cross', () => fireEvent.press(screen.getByRole('button', { name: 'close' }))],
    ['the phone’s back button', () => pressBack()],
    ['a swipe or the browser’s arrow', () => navigation.goBack()],
  ])('asks before it is left by %s, and leaves the next post empty', async (_, leave) => {
    const post = ownPost();
    const { text } = post;
    edit(post);
    await open('GeneralPostStack');
    expect(screen.getByText('Edit Post')).toBeOnTheScreen();
    write(changedText);
    // The ids known before the upload reveal which picture belongs to this edit.
    const known = new Set([...server.world.pictures].map(({ _id }) => _id));
    addPhoto(7);
    const [photo] = server.world.pictures.filter(({ _id }) => !known.has(_id));
    act(() => void leave());
    expect(shownDialogs).toMatchObject([{ title: 'Discard your changes?' }]);
    // Cancelling closes the dialog and must leave both the form and its text as they were. The
    // next dialog is therefore the first in the list again.
    act(() => shownDialogs[0]!.press('Cancel'));
    expect(field()).toHaveDisplayValue(changedText);

    await settle();
    act(() => void leave());
    act(() => shownDialogs[0]!.press('Discard'));
    await settle();
    expect(where()).toBe('Home');
    expect(events('discard edit post')[0]?.data).toEqual({ has_changes: true, post_id: post._id });
    // Discarding the edit also removes the photo that had been uploaded for it.
    expect([...server.world.pictures]).not.toContain(photo);

    // The next form must create a post. If the discarded draft were still there, the text would
    // land in the old post, which the last check rules out by looking for the original text as
    // well.
    act(() => navigation.navigate('GeneralPostFormModal'));
    await settle();
    expect(screen.getByText('Create Post')).toBeOnTheScreen();
    expect(field()).toHaveDisplayValue('');
    write('Brand new');
    await press('Post');
    expect(robins().map((review) => review.text)).toEqual(expect.arrayContaining([text, 'Brand new']));
  });

  test.each(['GeneralPostFormModal', 'GeneralPostStack'] as const)(
    'that is opened from its reminder in %s closes when it is saved',
    async (newForm) => {
      const post = ownPost();
      edit(post);
      await open('GeneralPostStack');
      write(changedText);
      await settle();
      // Logging out with unsaved changes turns the edit into an unfinished post, which a reminder
      // offers after the return.
      act(() => {
        store.dispatch({ type: 'LOG_OUT' });
        NavigationService.resetToFeed();
        enter();
      });
      await settle();
      // Dismissed without a press, so that the reminder used below is the one that comes with the
      // newly opened form.
      hideFlashMessage();
      act(() => navigation.navigate(newForm));
      await settle();
      act(() => flashStore.get()?.onPress());
      await settle();
      expect(field()).toHaveDisplayValue(changedText);
      await press('Done');
      expect(post.text).toBe(changedText);
      // Saving must close the form even though the edit was opened from within a form for new
      // posts.
      expect(screen.queryByTestId('taggable-text-input')).toBeNull();
    },
  );

  test('does not affect an unfinished post in the form below it', async () => {
    await open('GeneralPostFormModal');
    write('Half a thought');
    // Added before `edit` is called, so the photo belongs to the new post and has to be there when
    // that is sent at the end.
    addPhoto(7);
    const post = ownPost();
    edit(post);
    act(() => navigation.navigate('GeneralPostStack'));
    await settle();
    write(changedText);
    await press('Done');
    expect(post.text).toBe(changedText);

    expect(field()).toHaveDisplayValue('Half a thought');
    await press('Post');
    expect(robins().filter((review) => review.text === 'Half a thought')).toMatchObject([
      { images: [expect.anything()] },
    ]);
    expect(post.text).toBe(changedText);
  });
});

test('a post whose response was lost stays in its form while another form is open above it, and is posted once', async () => {
  await open('GeneralPostFormModal');
  write('Lost soup');
  // The server saves the post but its answer never arrives, for as long as `comeBack` is not
  // called. The app sees a failure although the post exists.
  server.refuse({ status: 0, isDone: true, times: Infinity, path: /reviews/ });
  await press('Post');
  await settle(8000);
  expect(screen.getByText(/There was a problem/)).toBeOnTheScreen();
  server.comeBack();

  act(() => navigation.navigate('GeneralPostStack'));
  await settle();
  expect(field()).toHaveDisplayValue('');
  // The post is still in the lower form, so no reminder may offer it a second time.
  await act(() => store.dispatch(resumePosts()));
  expect(flashStore.get()).toBeNull();
  act(() => navigation.goBack());
  await settle();
  expect(field()).toHaveDisplayValue('Lost soup');
  await press('Post');
  // The second attempt must be recognised as the same post, since the first one had already been
  // stored.
  expect(robins().filter(({ text }) => text === 'Lost soup')).toHaveLength(1);
});

test('a post can be left while it is being saved', async () => {
  const post = ownPost();
  edit(post);
  await open('GeneralPostStack');
  write('Slowly changed');
  server.beSlow(1000);
  // `press` would wait 500 ms between the two. Here the form is closed right after sending, and
  // 100 ms later the answer, delayed by 1000 ms, is still outstanding.
  fireEvent.press(screen.getByTestId('NextButton'));
  fireEvent.press(screen.getByRole('button', { name: 'close' }));
  await settle(100);
  expect(where()).toBe('Home');
  // Changes that are being saved are not lost by leaving, so there is no question.
  expect(shownDialogs).toEqual([]);
  await settle(8000);
  expect(post.text).toBe('Slowly changed');
});

test('a new post needs more than spaces, and two quick presses send it once', async () => {
  await open('GeneralPostFormModal');
  const count = robins().length;
  // `hasContent` trims the text, so spaces without a photo count as empty and nothing is sent.
  write('   ');
  await press('Post');
  expect(robins()).toHaveLength(count);
  write('Hello https://green-pantry.example.com/soup');
  server.beSlow(300);
  // Both presses come before the first answer, which takes at least 300 ms. The form must ignore
  // the second while it is loading.
  fireEvent.press(screen.getByTestId('NextButton'));
  fireEvent.press(screen.getByTestId('NextButton'));
  await settle(3000);
  expect(where()).toBe('Main');
  expect(robins()).toHaveLength(count + 1);
  // The post was sent before its preview had loaded, so the preview had to be fetched during
  // sending.
  expect(robins().at(-1)?.linkPreview?.url).toBe('https://green-pantry.example.com/soup');
});

test('a link preview is removed with its link, also in a restored post', async () => {
  await open('GeneralPostFormModal');
  write('Read https://green-pantry.example.com/soup');
  await settle(1000);
  // Sending fails after the form has been closed, which leaves the post to a reminder. Pressing
  // that restores the post together with its preview.
  server.goOffline();
  fireEvent.press(screen.getByTestId('NextButton'));
  fireEvent.press(screen.getByRole('button', { name: 'close' }));
  await settle(8000);
  server.comeBack();
  act(() => flashStore.get()?.onPress());
  await settle(1000);
  expect(screen.getByText('A page of green-pantry.example.com')).toBeOnTheScreen();
  write('Nothing to read');
  await press('Post');
  const [post] = robins().filter(({ text }) => text === 'Nothing to read');
  expect(post?.linkPreview?.url).toBeUndefined();
  // The optional chaining above would also yield `undefined` if no post had been saved, so its
  // existence is checked separately.
  expect(post).toBeDefined();
});

test('a post that is still being sent does not affect the next one, even if it fails', async () => {
  // The two waits add up to 200 ms, less than the delay of 300 ms set below. The next text is thus
  // written while the first post is still on its way.
  const sendAndLeave = async (text: string) => {
    await open('GeneralPostFormModal');
    write(text);
    fireEvent.press(screen.getByTestId('NextButton'));
    fireEvent.press(screen.getByRole('button', { name: 'close' }));
    await settle(100);
    expect(where()).toBe('Home');
    act(() => navigation.navigate('GeneralPostFormModal'));
    await settle(100);
    expect(field()).toHaveDisplayValue('');
    write('The next one');
  };
  server.beSlow(300);
  await sendAndLeave('Slow soup');
  await settle(8000);
  expect(robins().filter(({ text }) => text === 'Slow soup')).toHaveLength(1);
  expect(field()).toHaveDisplayValue('The next one');
  screen.unmount();

  await sendAndLeave('Lost soup');
  // Now the post that was left behind fails while another is being written. It must not push
  // itself into the open form.
  server.goOffline();
  await settle(8000);
  expect(field()).toHaveDisplayValue('The next one');
  server.comeBack();
  // The unfinished text is discarded first, so that the reminder in the next form can only concern
  // the failed post.
  await press('close');
  act(() => shownDialogs.at(-1)!.press('Discard'));
  await settle();
  act(() => navigation.navigate('GeneralPostFormModal'));
  await settle();
  act(() => flashStore.get()?.onPress());
  await settle();
  expect(field()).toHaveDisplayValue('Lost soup');
  await press('Post');
  expect(robins().filter(({ text }) => text === 'Lost soup')).toHaveLength(1);
});

test('an unfinished post is restored after the session has ended, and replaces no other text', async () => {
  await open('GeneralPostFormModal');
  write('Half a thought');
  addPhoto(7);
  await settle();
  act(() => {
    store.dispatch({ type: 'LOG_OUT' });
    NavigationService.resetToFeed();
    enter();
    // Asks for reminders of any kind of post, as no type is given. The message alone must not open
    // a form.
    store.dispatch(services.post.offerUnsent());
  });
  await settle();
  expect(screen.queryByTestId('taggable-text-input')).toBeNull();

  // If nobody presses the reminder, it appears again with the next form, which is empty, and closes with that.
  hideFlashMessage();
  const openForm = async () => {
    act(() => navigation.navigate('GeneralPostFormModal'));
    await settle();
    expect(field()).toHaveDisplayValue('');
    expect(flashStore.get()).not.toBeNull();
  };
  await openForm();
  write('In a hurry');
  await press('Post');
  // The reminder came with the form and has to go with it, otherwise it would seem to speak of the
  // post just sent.
  expect(flashStore.get()).toBeNull();
  await openForm();
  write('Another thought');
  const openFromReminder = async () => {
    act(() => flashStore.get()?.onPress());
    await settle();
  };
  await openFromReminder();
  expect(field()).toHaveDisplayValue('Half a thought');
  await press('Post');
  expect(robins().filter(({ text }) => text === 'Half a thought')).toMatchObject([{ images: [expect.anything()] }]);

  // What was typed before the press on the reminder has become an unfinished post itself.
  await openForm();
  await openFromReminder();
  expect(field()).toHaveDisplayValue('Another thought');
});

test('an error is shown even while a mention is being typed', async () => {
  await open('GeneralPostFormModal');
  write('Lunch with @basti');
  await settle();
  expect(screen.getByText('bastien')).toBeOnTheScreen();
  // The list of suggestions is still open when sending fails, and it must not cover the message.
  server.goOffline();
  await press('Post');
  expect(screen.getByText(/There was a problem/)).toBeOnTheScreen();
});

test('an unfinished post is stored when the app goes to the background', async () => {
  await open('GeneralPostFormModal');
  write('Half a thought');
  // A function, because the stored posts have to be read anew after each step. They are kept per
  // member.
  const kept = () => unsent.all(server.world.people.named('robin')._id);
  act(() => setAppState('background'));
  expect(kept()).toMatchObject([{ stage: 'written', draft: { text: 'Half a thought' } }]);
  act(() => setAppState('active'));
  await press('Post');
  // Once the post is sent, its stored version has to go, or it would be offered again.
  expect(kept()).toEqual([]);
});

test('after the log-in, a message leads to the post that the visitor wrote, unless they discarded it', async () => {
  const visit = async () => {
    store = makeStore();
    // The default authorization lives outside the store, so a new store alone would still send
    // requests as the member from `begin`.
    setDefaultAuthorization(settings.loggedOutAccessToken);
    await open('GeneralPostFormModal');
    write('From outside');
    await press('selectedMedia');
    expect(where()).toBe('AuthContainer');
    act(() => navigation.goBack());
    await settle();
    await press('Post');
    expect(where()).toBe('AuthContainer');
    // The event is recorded although the visitor was sent to the log-in and nothing has been
    // posted yet.
    expect(getLatestHistory()[0]).toMatchObject({ event: 'create post' });
  };
  const arrive = async () => {
    act(() => {
      store.dispatch({ type: 'HANDLE_TOKEN', token: server.tokenOf('robin') });
      // In browsers, the log-in screens close one after the other.
      if (where() === 'AuthContainer') navigation.goBack();
    });
    act(() => NavigationService.resetToFeed());
    // The onboarding may end before the record of its member has loaded.
    await act(() => store.dispatch(resumePosts()));
    act(enter);
    await act(() => store.dispatch(resumePosts()));
    expect(where()).toBe('Main');
    // If there is no message, nothing happens. That is what the second visit, with its discarded
    // post, relies on.
    act(() => flashStore.get()?.onPress());
    await settle();
  };
  await visit();
  await arrive();
  expect(field()).toHaveDisplayValue('From outside');
  await press('Post');
  expect(robins().map(({ text }) => text)).toContain('From outside');
  screen.unmount();
  hideFlashMessage();

  // This time the visitor returns from the log-in to the form and discards the post, so arriving
  // must end on the feed.
  await visit();
  act(() => navigation.goBack());
  await press('close');
  act(() => shownDialogs[0]!.press('Discard'));
  await settle();
  await arrive();
  expect(where()).toBe('Main');
});

describe('the choice of what to post', () => {
  // Returns the labels in the order of the screen, and an empty list where no choice is offered.
  const choices = () =>
    screen.queryAllByRole('button', { name: /^Select/ }).map(({ props }) => props.accessibilityLabel);
  const listing = { type: 'listing' };

  test('opens the form for a review or a post, or asks for an update if the app is too old', async () => {
    await open('CreatePost');
    expect(choices()).toEqual(['Select review', 'Select socialPost']);
    await press('Select review');
    expect(where()).toBe('Step0TypeOrOnboarding');
    act(() => navigation.goBack());
    await press('Select socialPost');
    expect(where()).toBe('GeneralPostFormModal');
    screen.unmount();

    // The flag is set before the client starts and the screen is rendered afresh. `afterEach`
    // closes the client again.
    server.world.flags['update-to-review'] = true;
    await initializeLaunchDarkly();
    await open('CreatePost');
    await press('Select review');
    expect(where()).toBe('UpdateToReview');
  });

  test('asks only partners what kind of listing it will be', async () => {
    await open('CreatePost', listing);
    expect(screen.getByText('Create marketplace listing')).toBeOnTheScreen();
    screen.unmount();

    // Changing the server is not enough: the second log-in brings the partner into the store,
    // where `CreatePost` looks for it.
    server.world.people.named('robin').partner = [...server.world.partners][0]!._id;
    logIn(server, store);
    await open('CreatePost', listing);
    expect(choices()).toEqual(['Select salesPost', 'Select salesPost']);
    // Both buttons have the type `salesPost` and so the same label, which is why this one is found
    // by its text.
    fireEvent.press(screen.getByText('Raise funds'));
    await settle();
    expect(navigation.getCurrentRoute()).toMatchObject({ name: 'SalesPostFormModal', params: { isDonation: true } });
  });

  test('is replaced by the sign-up for visitors', async () => {
    store = makeStore();
    store.dispatch({ type: 'LOG_OUT' });
    await open('CreatePost');
    expect(choices()).toEqual([]);
    expect(screen.getByText('Sign up or log in')).toBeOnTheScreen();
  });

  test('discards a review without text when it is closed, but not one that is being sent', async () => {
    const set = (category: string, value: unknown) => store.dispatch({ type: 'UPDATE_POST_FIELD', category, value });
    // Returns the type of the review draft after closing: empty if the draft was discarded, `dish`
    // if it was kept. While `loading` is set, the review is being sent and must stay.
    const typeAfterClosing = async () => {
      set('type', 'dish');
      await open('CreatePost');
      await press('close');
      expect(where()).toBe('Home');
      screen.unmount();
      return store.getState().reviews.post.type;
    };
    expect(await typeAfterClosing()).toBe('');
    set('loading', true);
    expect(await typeAfterClosing()).toBe('dish');
  });
});
