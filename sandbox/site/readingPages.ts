/*
 * Registers plain pages of text below /site, in English only. The handlers build a small body and
 * pass it to readingPage; the policies are Markdown and go through markdownToHtml first. Only the
 * password reset changes anything: its GET page puts the code from the link into a form, and the
 * POST handler finds the account by that code, checks the new password, uses up the code and
 * saves.
 */
import { html } from 'hono/html';

import type { SandboxApp } from '../frame/viewer';
import { setPassword } from '../world/identities';
import type { World } from '../world/World';
import { markdownToHtml } from './markdownToHtml';
import { readingPage } from './sitePage';

/**
 * The key is the last part of the policy's path, and the order here is the order of the list at
 * /site/policies. Texts must stay flush left: markdownToHtml sees a heading only where "#" is the
 * first character of a line.
 */
const policies: Record<string, [title: string, text: string]> = {
  community: [
    'Community guidelines',
    `Everybody is welcome here. These few rules keep it friendly.

## Be kind

Cooks read what you write about their food. Say what you missed, and say it as you would across the counter.

## Be honest

- Review only what you have eaten or used yourself.
- Tell others when you know the cook, or when the meal was a present.
- Show your own photos.

## Keep it plant-based

Dishes and products in your posts are free of animal ingredients. If you are not sure, ask before you post.

## When something goes wrong

Report a post through its menu. A person reads every report, and the author gets a chance to correct it.`,
  ],
  terms: [
    'Terms of use',
    `These are the terms of a sandbox. Nobody has to keep them, and no lawyer was woken up for them.

## Your account

You are at least sixteen, you choose your own password, and you tell it to nobody.

## Your posts

What you write stays yours. By posting it you allow everybody here to read it.

## Our part

We keep the kitchen clean, the lights on and your data to ourselves. When we change these terms, you hear of it two weeks before.`,
  ],
  marketplaceTerms: [
    'Marketplace terms',
    `Whoever sells here is a member like you.

## Selling

- Describe the thing as it is, dents included.
- Send it within three days, in used packaging if you can.
- A part of every price goes to a cause that the buyer chooses.

## Buying

You pay through our payment partner. If the thing never arrives, you get your money back.

## What is not sold here

Animals, anything made of them, and time machines.`,
  ],
  privacy: [
    'Privacy',
    `The sandbox forgets everything as soon as it is stopped.

## What it knows

What you type, what you upload, and where you say that you are.

## Who else knows

Nobody. It has no friends on the internet.`,
  ],
  copyright: [
    'Copyright',
    `Every picture here was drawn by the sandbox itself, and every word was made up for it.

## When you find your own work

- Say which post it is, and where yours can be seen.
- Tell us how we can reach you.

We take the post down first and ask its author after that.`,
  ],
};

/** The user name of the member who sent an invitation, from its link's parameter. */
function inviterOf(value = '{}'): string | undefined {
  try {
    // A value of {"user":{"username":"soupfan"}} gives "soupfan". Text that is not JSON, and a
    // plain null, throw and end in the catch, so the page falls back to its general title instead
    // of failing.
    return JSON.parse(value).user?.username;
  } catch {
    return undefined;
  }
}

/**
 * The form names no action, so the browser posts to the address it is on. The code travels in the
 * hidden field because the POST handler reads it from the body, and it is passed in again when the
 * form is shown with a complaint.
 */
const passwordForm = (code: string, complaint = '') => html`
  ${complaint && html`<p role="alert">${complaint}</p>`}
  <form method="post">
    <input type="hidden" name="code" value="${code}" />
    <input
      type="password"
      name="password"
      autocomplete="new-password"
      aria-label="New password"
      placeholder="New password"
      required
    />
    <button>Save</button>
  </form>
`;

/**
 * Six characters pass; five bring the form back with status 400.
 */
const SHORTEST_PASSWORD = 6;

/** The home page, policies, invitations, the password reset, and pages that only lead back to the app. */
export function registerReadingPages(app: SandboxApp, world: World): void {
  const { accounts, signIn } = world;
  // Paths are given without a leading slash, since it is added here.
  const buttonToApp = (path: string, text: string) =>
    html`<p><a class="button" href="${world.appAddress}/${path}">${text}</a></p>`;

  app.get('/site', (c) =>
    readingPage(
      c,
      'The web site',
      html`<p>Plant-based food, and the people who love it.</p>
        <p><a class="button" href="/site/en/explore">Explore</a></p>`,
    ),
  );
  app.get('/site/policies', (c) =>
    readingPage(
      c,
      'Policies',
      html`<ul>
        ${Object.entries(policies).map(([name, [title]]) => html`<li><a href="/site/policies/${name}">${title}</a></li>`)}
      </ul>`,
    ),
  );
  app.get('/site/policies/:name', (c, next) => {
    const name = c.req.param('name');
    // Own properties only, so "constructor" is no policy. For an unknown name the empty array
    // leaves both parts undefined, and next() hands the request to a later route.
    const [title, text] = (Object.hasOwn(policies, name) && policies[name]) || [];
    return title && text ? readingPage(c, title, markdownToHtml(text)) : next();
  });

  app.get('/site/signup', (c) => {
    // The code shown below is just this user name in capitals: "soupfan" gives "SOUPFAN".
    const inviter = inviterOf(c.req.query('deep_link_value'));
    return readingPage(
      c,
      inviter ? `@${inviter} has invited you` : 'Become a member',
      html`${
        inviter &&
        html`<p>
          Enter the code <b>${inviter.toUpperCase()}</b> when you sign up. It gives you US$1 for a good cause, and
          @${inviter} is told that you are there.
        </p>`
      }
      ${buttonToApp('signup', 'Sign up')}`,
    );
  });
  // The pattern admits just the two words that the marketplace's sell link uses, and the same word
  // goes into the path of the app.
  app.get('/site/:when{create|upcoming}/listing', (c) =>
    readingPage(
      c,
      'Sell something of yours',
      html`<p>Listings are written in the app.</p>
        ${buttonToApp(`${c.req.param('when')}/listing`, 'Open the app')}`,
    ),
  );
  app.get('/site/challenge/just-donated', (c) =>
    readingPage(
      c,
      'Somebody has just given',
      html`<p>Every review earns a little money for a good cause. Write yours in the app.</p>`,
    ),
  );
  app.get('/site/social/:network', (c) =>
    readingPage(c, `Find us on ${c.req.param('network')}`, html`<p>Mostly pictures of soup.</p>`),
  );

  app.get('/site/forgot', (c) =>
    readingPage(
      c,
      'Forgot your password?',
      html`<p>Ask for a new one on the log-in screen of the app. The mail’s button leads back here.</p>`,
    ),
  );
  // The code is not looked up here, so one that has run out is noticed only when the form is sent.
  app.get('/site/reset-password', (c) =>
    readingPage(c, 'Choose a new password', passwordForm(c.req.query('code') ?? '')),
  );
  app.post('/site/reset-password', async (c) => {
    const { code = '', password = '' } = await c.req.parseBody<Record<string, string>>();
    // Two steps: the code leads to a key in resets, and that key to the account.
    const account = accounts.get(signIn.resets.get(code));
    if (!account) return readingPage(c, 'This link has run out', html`<p>Ask for a new one in the app.</p>`, 400);
    // Tested before the code is deleted, so that somebody whose password is too short can try
    // again with the same link.
    if (password.length < SHORTEST_PASSWORD) {
      return readingPage(
        c,
        'Choose a new password',
        passwordForm(code, `At least ${SHORTEST_PASSWORD} characters, please.`),
        400,
      );
    }
    // A code works once. Sending the form again after this ends at "This link has run out".
    signIn.resets.delete(code);
    setPassword(account, password);
    return readingPage(c, 'Your new password is saved', html`<p>Go back to the app and log in with it.</p>`);
  });
}
