/*
 * Runs the Impact page against a sandbox server and checks what the diary shows and what the
 * server has stored in the end. A test calls begin first, which sets the clock and fills the
 * shared server and store, and then renders the page with that store. Changes made directly in the
 * server's world play the part of another phone. The clock is a fake one, so late responses and
 * midnight come when a test lets time pass.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { failures, refuseInTurn } from '@sandbox/refuseInTurn';
import type { Sandbox } from '@sandbox/sandbox';
import { logIn } from '@test/logIn';
import { press, settle } from '@test/openPage';
import { renderOnTab } from '@test/renderOnTab';
import { startSandbox } from '@test/startSandbox';

import { endSession } from '@/api/session/session';
import type { ScreenProps } from '@/navigation/routes';
import { shownDialogs } from '@/platform/dialogs.web';
import { marketingRecorder } from '@/platform/marketing.web';
import { RefreshControl } from '@/platform/refreshControl';
import { makeStore } from '@/state/store';
import { selectViewer } from '@/state/users/selectors';
import { getLatestHistory } from '@/tracking/analytics';

import { Impact } from '../tab/Impact';

jest.useFakeTimers();

/**
 * Months count from 0 here, so this is 30 December: day 30 is today, and the 31st is still to
 * come.
 */
const midday = new Date(2026, 11, 30, 12);
let server: Sandbox;
let store: ReturnType<typeof makeStore>;

/** Logs in a member whose diary has only these notes, all from the present month. */
function begin(notes: Record<number, string> = {}): Sandbox {
  jest.setSystemTime(midday);
  // The list is shared by the tests, which look at its length and its last dialog, so it has to
  // start empty.
  shownDialogs.length = 0;
  server = startSandbox();
  const { diaryEntries, people } = server.world;
  // Goes through a copy, because the collection shrinks while its entries are removed.
  for (const { _id } of [...diaryEntries]) diaryEntries.remove(_id);
  const user = people.named('robin')._id;
  for (const [day, text] of Object.entries(notes)) {
    // The predictable id lets a test reach an entry of the server, such as "day28".
    diaryEntries.add({ _id: `day${day}`, user, year: 2026, month: 12, day: Number(day), text });
  }
  store = makeStore();
  logIn(server, store);
  return server;
}

async function open(params?: object) {
  const { unmount } = renderOnTab(Impact, { params, store });
  await settle();
  return unmount;
}

const field = () => screen.getByPlaceholderText('Reflect on your day…');
const write = (text: string) => fireEvent.changeText(field(), text);
const isOpen = () => screen.queryByText(/^How did you make an impact/) !== null;
const stored = () => [...server.world.diaryEntries].map(({ day, text }) => [day, text]);
const daysWithNote = () => screen.queryAllByTestId('day with a note').length;
/**
 * With this parameter the page opens today's note by itself.
 */
const remind = { openTodaysDiaryEntry: true };

test.each(Object.entries(failures))('a day has one entry, also when a request %s', async (_, how) => {
  const failed = await refuseInTurn({
    begin,
    how,
    path: 'diary-entries',
    // The same steps have to work whichever request fails, so they look at the screen to find out
    // whether a save has to be repeated.
    flow: async () => {
      const close = await open(remind);
      write('Soup for the neighbours');
      await press('Save');
      // A new note closes once it is saved, so an open editor means that the save has failed.
      if (isOpen()) {
        expect(screen.getByText('There was an error saving your note, please try again.')).toBeOnTheScreen();
        // The text differs from the first try on purpose. If that try reached the server after
        // all, the new text has to replace it, as both belong to one sitting, and not be appended.
        write('Soup for all neighbours');
        await press('Save');
      }
      expect(isOpen()).toBe(false);
      expect(daysWithNote()).toBe(1);
      await press('30');
      await press('Edit');
      write('Soup, again');
      await press('Save');
      // After a successful change the button says "Edit" again, so "Save" is there only after a
      // failure.
      if (screen.queryByText('Save')) await press('Save');
      expect(screen.getByText('Soup, again')).toBeOnTheScreen();
      expect(stored()).toEqual([[30, 'Soup, again']]);
      close();
    },
  });
  // Makes sure that both ways of writing were refused at some point: adding the entry and changing
  // it.
  expect(failed).toContain('POST /api/v2/diary-entries');
  expect(failed.at(-1)).toMatch(/^PATCH /);
});

test('a note written before the month has loaded is added to the day’s existing note', async () => {
  begin({ 30: 'From the other phone' });
  server.beSlow(2000);
  await open(remind);
  // The editor knows of no earlier text yet. Saving reads the month first, finds the other note,
  // and appends this one to it.
  write('From this phone');
  await press('Save');
  expect(screen.queryByText('Save')).toBeNull();
  server.comeBack();
  await settle(5000);
  expect(isOpen()).toBe(false);
  expect(stored()).toEqual([[30, 'From the other phone\n\nFrom this phone']]);
  const { event, data } = getLatestHistory().find((entry) => entry.event === 'save diary entry')!;
  // Only what the member typed is counted, 15 characters, and not the joined note. It is no edit,
  // because the editor was opened without a note.
  expect([event, data]).toEqual(['save diary entry', { is_edit: false, entry_length: 15 }]);
});

test('a change keeps what another phone has written into the note meanwhile', async () => {
  begin({ 28: 'Beans' });
  await open();
  await press('28');
  await press('Edit');
  write('Beans, twice');
  // The app has already read "Beans", and learns of this text only when it saves.
  server.world.diaryEntries.get('day28')!.text = 'Beans for two';
  await press('Save');
  // "Beans, twice" does not continue the line "Beans" with a new line, so no added part can be
  // told apart, and the whole text goes below the other phone's.
  expect(screen.getByText(/^Beans for two/)).toBeOnTheScreen();
  await press('Edit');
  // The editor now starts from the joined note, so this text replaces all of it.
  write('Beans for two, twice');
  await press('Save');
  expect(stored()).toEqual([[28, 'Beans for two, twice']]);
});

test('new lines go below what another phone has added, without repeating the rest', async () => {
  begin({ 28: 'Beans' });
  await open();
  await press('28');
  await press('Edit');
  // The first line is still the saved text, so only "and rice" counts as new and is appended.
  write('Beans\nand rice');
  server.world.diaryEntries.get('day28')!.text = 'Beans\nSoup';
  await press('Save');
  expect(stored()).toEqual([[28, 'Beans\nSoup\n\nand rice']]);
});

test.each(Object.entries(failures))(
  'two entries for a day are shown and edited as one note, also when a request %s',
  async (_, how) => {
    const failed = await refuseInTurn({
      begin: () => {
        const sandbox = begin({ 28: 'Soup' });
        const { diaryEntries } = sandbox.world;
        // A second entry for the same day, which differs only in its id and text.
        diaryEntries.add({ ...diaryEntries.get('day28')!, _id: 'other28', text: 'Bread' });
        return sandbox;
      },
      how,
      path: 'diary-entries',
      flow: async () => {
        const close = await open();
        await press('28');
        // A day without a known note opens ready for writing, so "Save" appears here only if the
        // month is missing.
        if (screen.queryByText('Save')) {
          // If the month could not be fetched, its notes appear on the next visit.
          await press('Close');
          act(() => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
          await settle();
          await press('28');
        }
        expect(screen.getByText('Soup\n\nBread')).toBeOnTheScreen();
        await press('Edit');
        const change = async () => {
          write('Soup\n\nBread and butter');
          await press('Save');
        };
        await change();
        if (screen.queryByText('Save')) await press('Save');
        // If the second entry could not be emptied, its text appears again, and has to be removed once more.
        if (screen.queryByText('Soup\n\nBread and butter\n\nBread')) {
          await press('Edit');
          await change();
        }
        expect(screen.getByText('Soup\n\nBread and butter')).toBeOnTheScreen();
        // The second entry is emptied, not deleted, so it is still stored and has to be left out
        // here.
        expect(stored().filter(([, text]) => text)).toEqual([[28, 'Soup\n\nBread and butter']]);
        close();
      },
    });
    // One for the entry that takes the whole note, and one for the entry that is emptied.
    expect(failed.filter((request) => request.startsWith('PATCH'))).toHaveLength(2);
  },
);

test('a day keeps both notes when the second is written while the first is being saved', async () => {
  begin();
  await open();
  server.beSlow(1000);
  for (const text of ['First', 'Second']) {
    await press('29');
    write(text);
    await press('Save');
    await press('Close');
    // The text still differs from the saved one while the save is running, so closing asks.
    // Discarding ends the sitting, but not the save.
    act(() => shownDialogs.at(-1)?.press('Discard'));
    await settle();
  }
  await settle(9000);
  // Saves of one day wait for each other. The second finds "First" in the day and, coming from
  // another sitting, appends to it instead of replacing it.
  expect(stored()).toEqual([[29, 'First\n\nSecond']]);
  expect([daysWithNote(), isOpen()]).toEqual([1, false]);
});

test('a note written after a restart is added to an earlier one whose outcome is unknown', async () => {
  begin();
  const close = await open(remind);
  write('First');
  server.refuse({ method: 'POST', path: 'diary-entries', status: 0, takes: 150, times: 1 });
  // Pressed directly, so that the test itself decides how long it waits before the app closes.
  fireEvent.press(screen.getByRole('button', { name: 'Save' }));
  await settle(50);
  close();
  endSession();
  // The new store knows nothing of the first note, while the server keeps its world.
  store = makeStore();
  logIn(server, store);
  server.refuse({ method: 'GET', path: 'diary-entries', late: 50, times: 1 });
  renderOnTab(Impact, { params: remind, store });
  write('Second');
  await press('Save');
  expect(stored()).toEqual([[30, 'First\n\nSecond']]);
});

test('a saved note stays while reads are behind, and can be changed again', async () => {
  begin({ 28: 'Beans' });
  server.beBehind(8000);
  await open();
  await press('28');
  for (const text of ['Lentils', 'Lentils and rice']) {
    await press('Edit');
    write(text);
    await press('Save');
    // This read may still bring "Beans". If it counted, the next save would take it for another
    // phone's text and store "Beans" above "Lentils and rice".
    act(() => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
    await settle();
  }
  await press('Close');
  await press('28');
  expect(screen.getByText('Lentils and rice')).toBeOnTheScreen();
  expect(stored()).toEqual([[28, 'Lentils and rice']]);
});

test('a late response for one day’s note does not affect the note of another day', async () => {
  begin({ 28: 'Beans', 29: 'Lentils' });
  await open();
  await press('28');
  await press('Edit');
  write('More beans');
  server.beSlow(2000);
  await press('Save');
  await press('Close');
  act(() => shownDialogs.at(-1)?.press('Discard'));
  await settle();
  await press('29');
  await press('Edit');
  write('More lentils');
  await settle(5000);
  // The save of the 28th has ended by now, but its sitting is over, so it must not touch the open
  // editor.
  expect(field().props.value).toBe('More lentils');
  await press('Save');
  await settle(5000);
  expect(stored()).toEqual([
    [28, 'More beans'],
    [29, 'More lentils'],
  ]);
});

test('closing a note asks before discarding changes', async () => {
  begin({ 28: 'Beans' });
  await open();
  await press('28');
  await press('Close');
  // The note was only read, not edited, so there is nothing to ask about.
  expect([isOpen(), shownDialogs.length]).toEqual([false, 0]);
  await press('27');
  // Even an empty text counts as a change here, because a day without a note starts with null.
  write('');
  await press('Close');
  expect(shownDialogs.at(-1)?.title).toBe('Discard changes?');
  act(() => shownDialogs.at(-1)?.press('Cancel'));
  expect(isOpen()).toBe(true);
  await press('Close');
  act(() => shownDialogs.at(-1)?.press('Discard'));
  expect(isOpen()).toBe(false);
});

test('a month that failed to load is requested again on the next visit or refresh', async () => {
  begin({ 28: 'Beans' });
  server.refuse({ path: 'diary-entries', status: 500, times: 1 });
  await open();
  expect(daysWithNote()).toBe(0);
  await press('Nov 2026');
  await press('Dec 2026');
  expect(daysWithNote()).toBe(1);
  server.refuse({ path: 'diary-entries', status: 500, times: 1 });
  // November was fetched before and is not requested again, so the refusal is left for October.
  await press('Nov 2026');
  await press('Oct 2026');
  act(() => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
  await settle();
  const requestedMonths = () =>
    server.requests.filter(({ path }) => path.endsWith('diary-entries')).map(({ query }) => query.month);
  // December and October each appear twice, as their first requests failed; November appears once.
  expect(requestedMonths()).toEqual(['12', '11', '12', '10', '10']);
  expect(screen.queryByRole('button', { name: 'Jan 2027' })).toBeNull();
});

test('the diary moves on to the new day at midnight, also at the turn of the year', async () => {
  begin({ 31: 'Leftovers' });
  // Has to come after begin, which sets the clock to midday of the 30th.
  jest.setSystemTime(new Date(2026, 11, 31, 23, 59));
  await open();
  expect(screen.getByText('Dec 2026')).toBeOnTheScreen();
  // A minute and a half leads from 23:59 past midnight.
  await settle(90_000);
  expect(screen.getByText('Jan 2027')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: '2' })).toBeDisabled();
  await press('1');
  expect(screen.getByText('How did you make an impact today')).toBeOnTheScreen();
  await press('Close');
  await press('Dec 2026');
  await press('31');
  expect(screen.getByText('How did you make an impact yesterday')).toBeOnTheScreen();
  expect(screen.getByText('Leftovers')).toBeOnTheScreen();
});

test('a reminder that wakes the app on the next morning opens the note of the new day', async () => {
  begin({ 30: 'Beans' });
  let navigation: ScreenProps<'Challenge'>['navigation'] | undefined;
  // Hands out the navigation of the page, so that the test can change the parameters while the
  // page stays mounted.
  const Screen = (props: ScreenProps<'Challenge'>) => {
    navigation = props.navigation;
    return <Impact {...props} />;
  };
  renderOnTab(Screen, { store });
  await settle();
  // Timers stand still while an app sleeps.
  jest.setSystemTime(new Date(2026, 11, 31, 9));
  act(() => navigation?.setParams(remind));
  expect(screen.queryByText('Beans')).toBeNull();
  write('Porridge');
  await press('Save');
  expect(stored()).toEqual([
    [30, 'Beans'],
    [31, 'Porridge'],
  ]);
});

test('a refused change of the reminder is reverted, also for the marketing service', async () => {
  begin();
  await open();
  const toggle = () => screen.getByLabelText('dailyReminderToggle');
  // The value that the marketing service was given last for this attribute.
  const attribute = () =>
    marketingRecorder.calls.filter(({ given }) => given[0] === 'Impact Diary Notification Enabled').at(-1)?.given[1];
  server.refuse({ path: 'impactDiaryNotificationEnabled', status: 500, times: 1 });
  fireEvent(toggle(), 'valueChange', false);
  // Checked before the answer comes: the switch and the attribute change at once.
  expect([toggle().props.value, attribute()]).toEqual([false, false]);
  await settle();
  expect([toggle().props.value, attribute()]).toEqual([true, true]);
  // A refused change must not be tracked as a toggle.
  expect(getLatestHistory()[0]?.event).not.toBe('toggle diary reminders');
  fireEvent(toggle(), 'valueChange', false);
  await settle();
  expect(selectViewer(store.getState()).impactDiaryNotificationEnabled).toBe(false);
  expect(server.world.people.named('robin').impactDiaryNotificationEnabled).toBe(false);
  expect(getLatestHistory()[0]).toMatchObject({ event: 'toggle diary reminders', data: { final_status: false } });
});
