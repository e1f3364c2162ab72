/*
 * Changes account details while the answers to the changes get lost, and checks that the app ends
 * up showing what the server has saved. `changesOf` describes each change by how to make it and
 * how to read it from the screen and from the server; one loop runs them all through each kind of
 * trouble. Every round ends with a new password and the deletion of the account, so each kind of
 * trouble has a member of its own.
 */
import assert from 'node:assert/strict';
import { afterEach, test } from 'node:test';

import type { Page } from 'playwright-core';

import { journeys, withoutWelcome, until } from './support';

const app = journeys();
afterEach(() => app.sandbox.comeBack());

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

/** A change that members make to their account. `shown` reads it from the screen, `saved` from the server. */
interface Change {
  path: string;
  make: (page: Page) => Promise<unknown>;
  shown: (page: Page) => Promise<unknown>;
  saved: () => unknown;
}

function changesOf(id: string): Record<string, Change> {
  // Looked up by id, because one of the changes gives the member another username.
  const member = () => app.sandbox.world.people.get(id)!;

  const text = (label: string, field: 'name' | 'username' | 'website' | 'description', typed: string): Change => ({
    path: field === 'username' ? 'update/username' : 'update/bio',
    async make(page) {
      await button(page, new RegExp(`^${label}, `)).click();
      await page.getByRole('textbox', { name: label }).fill(typed);
      // The new name has to be reported as valid before the form is sent.
      if (field === 'username') await page.getByText('Valid', { exact: true }).waitFor();
      await button(page, 'Update').click();
    },
    // The label of a row holds its title and value: "Name, Somebody else" gives "Somebody else".
    // This works as long as the value itself contains no comma followed by a space.
    shown: async (page) => (await button(page, new RegExp(`^${label}, `)).getAttribute('aria-label'))?.split(', ')[1],
    saved: () => member()[field],
  });

  const emails = (page: Page) => page.getByRole('switch').last();
  const photo = (page: Page) => page.getByTestId('avatar-image').locator('img').first();
  return {
    name: text('Name', 'name', 'Somebody else'),
    'user name': text('Username', 'username', `new-${id.slice(-6)}`),
    'web site': text('Website', 'website', 'https://soup.example'),
    bio: text('Bio', 'description', 'Soup first'),
    identity: {
      path: 'update/bio',
      async make(page) {
        await button(page, /^Identity, /).click();
        // Takes a choice that is not the current one, as the test waits for the value on the
        // server to differ.
        await page.getByRole('radio', { checked: false }).first().click();
        await button(page, 'Update').click();
      },
      shown: async (page) =>
        (await button(page, /^Identity, /).getAttribute('aria-label'))?.split(', ')[1]?.toLowerCase(),
      saved: () => member().identity,
    },
    news: {
      path: 'update/bio',
      make: (page) => emails(page).click(),
      shown: (page) => emails(page).isChecked(),
      saved: () => member().receivesEmails,
    },
    photo: {
      path: 'update/avatar',
      async make(page) {
        await page.getByTestId('avatar-image').click();
        await page.getByTestId('add-photo-gallery-img-1').click();
        await page.getByRole('button', { name: 'Done', exact: true }).click();
      },
      // Compares only the name of the upload, so the rest of the two addresses may differ.
      shown: async (page) => (await photo(page).getAttribute('src'))?.match(/uploads\/(\w+)/)?.[1],
      saved: () => member().avatar?.match(/uploads\/(\w+)/)?.[1],
    },
  };
}

// Status 0 stands for a connection without an answer. In every row the server still carries out
// the change; `isLineDown` makes the app's following reads fail too.
for (const [trouble, username, how, isLineDown] of [
  ['no answer arrives', 'kenji', { status: 0, isDone: true }, false],
  ['a gateway times out', 'priya', { status: 504, isDone: true }, false],
  ['the connection breaks before the server has finished', 'amelie', { status: 0, takes: 2000 }, false],
  ['the connection stays down for a while', 'biasouza', { status: 0, isDone: true }, true],
] as const) {
  test(`the app shows account changes as the server has saved them when ${trouble}`, async () => {
    const { sandbox } = app;
    const { _id } = sandbox.world.people.named(username);
    const stored = { ...withoutWelcome, username, token: sandbox.tokenOf(username) };
    // Requests logged by earlier tests must not count, so only those from this position on are
    // looked at.
    const begun = sandbox.requests.length;
    const page = await app.visit({ path: '/open/EditProfile', stored });
    await button(page, /^Name, /).waitFor();
    // Waits until the app has sent its own profile update, which would use up a refusal that is meant for a change.
    const isReported = () => sandbox.requests.slice(begun).some(({ path }) => path.endsWith('/locations/ip'));
    await until(isReported);

    // True once a request about this member, made after the given position in the log, has been
    // answered with 200.
    const isReadAgain = (before: number) =>
      sandbox.requests.slice(before).some(({ path, status: answer }) => path.includes(_id) && answer === 200);
    for (const [name, { path, make, shown, saved }] of Object.entries(changesOf(_id))) {
      const before = saved();
      // Has to be in place before the change is made. It applies once, so later requests to the
      // same path get through.
      sandbox.refuse({ path, ...how, times: 1 });
      // Has no `times`, so these reads keep failing until `comeBack` is called.
      if (isLineDown) sandbox.refuse({ path: 'users/minimal', status: 0 });
      await make(page);
      // Proves that the change has reached the server although the app was told nothing of it.
      await until(() => saved() !== before, `the server has another ${name}`);
      if (isLineDown) {
        await page.waitForTimeout(500);
        // Noted just before the connection returns, so that only reads made afterwards count as
        // reading again.
        const asked = sandbox.requests.length;
        sandbox.comeBack();
        await until(() => isReadAgain(asked));
        const alert = page.getByRole('button', { name: 'OK' });
        // An alert or the open form may be left over after the trouble. Both are closed, because
        // the next change starts from the profile screen.
        if (await alert.isVisible()) await alert.click();
        if (await button(page, 'Update').isVisible()) await button(page, 'back').last().click();
      }
      await until(async () => (await shown(page)) === saved(), `the screen shows the new ${name}`);
    }

    await page.goto(`${app.address}/open/ChangePassword`);
    for (const [label, typed] of [
      ['Current password', 'plant-based'],
      ['New password', 'fruit-based'],
      ['New password, again', 'fruit-based'],
    ] as const) {
      await page.getByRole('textbox', { name: label, exact: true }).fill(typed);
    }
    sandbox.refuse({ path: 'update/password', status: how.status, isDone: true, times: 1 });
    // The attempt to log in fails as well, so the app cannot find out whether the password was
    // changed and has to report an error.
    if (isLineDown) sandbox.refuse({ path: 'auth/login', status: 0, times: 1 });
    await button(page, 'Change').click();
    if (isLineDown) {
      await page.getByText('There was an error updating your password').waitFor();
      // The server has the new password by now, so the current one in the form is outdated. The
      // second attempt must end in success all the same.
      await button(page, 'Change').click();
    }
    await page.getByText('has been updated successfully').waitFor();

    await page.goto(`${app.address}/open/DeleteAccount`);
    await button(page, 'Privacy concerns').click();
    // The account is deleted but the answer is lost; the app must still come to report the
    // deletion, after "Try again" if the line was down.
    sandbox.refuse({ path: _id, method: 'DELETE', status: how.status, isDone: true, times: 1 });
    if (isLineDown) sandbox.refuse({ path: 'users/minimal', status: 0, times: 1 });
    await button(page, 'Delete account').click();
    if (isLineDown) await button(page, 'Try again').click();
    await page.getByText('Account deleted').waitFor();
    // Once the account is deleted, nothing in the browser's local storage may mention its id.
    assert.doesNotMatch(await page.evaluate(() => JSON.stringify({ ...localStorage })), new RegExp(_id));
  });
}
