/*
 * Lets a member open, check and unlink a seller account, and serves the page where its setup is
 * finished. Accounts live in the member's `stripe` object under the country code. Onboarding
 * creates one and answers with a link that holds its id, and the page's routes find it again by
 * that id. They change the same object that the verify route reads.
 */
import { html } from 'hono/html';

import { found, Refusal } from '../frame/Refusal';
import { memberOf, type SandboxApp } from '../frame/viewer';
import { readingPage } from '../site/sitePage';
import type { World } from '../world/World';
import { publishableKeyOf } from './marketplace';

/** The payment service's accounts for sellers: one for each member and country. */
export function register(app: SandboxApp, world: World): void {
  app.get('/api/v2/marketplace/accounts/onboarding', (c) => {
    const { stripe, isRefusedAsSeller } = memberOf(c);
    const countryCode = c.req.query('countryCode') ?? '';
    if (isRefusedAsSeller) throw new Refusal(403, 'The payment service cannot open an account for you');
    if (!publishableKeyOf(countryCode)) throw new Refusal(400, 'Nobody can sell in this country yet');
    // Created on the first request only: asking again for the same country gives the same
    // `sellerId`, whether or not the setup is finished. The refusals above come first, so a
    // refused request leaves no account behind.
    const account = (stripe[countryCode] ??= { sellerId: `acct_${world.newId()}`, isOnboarded: false });
    const accountId = account.sellerId;
    return c.json({ accountId, accountLink: { url: `sandbox://payments/onboarding/${accountId}` } });
  });

  app.put('/api/v2/marketplace/accounts/verify', (c) => {
    const { stripe } = memberOf(c);
    const countryCode = c.req.query('countryCode') ?? '';
    // `Object.hasOwn` keeps a code such as "constructor" from finding an inherited property.
    return c.json(found(Object.hasOwn(stripe, countryCode) ? stripe[countryCode] : undefined, 'seller account'));
  });

  /** Unlinks a member from their account in one country. */
  app.delete('/api/v2/marketplace/accounts', (c) => {
    const { stripe } = memberOf(c);
    const countryCode = c.req.query('countryCode') ?? '';
    // Looked up only so that unlinking an account that does not exist is refused instead of
    // reported as a success.
    found(Object.hasOwn(stripe, countryCode) ? stripe[countryCode] : undefined, 'seller account');
    delete stripe[countryCode];
    return c.json({ success: true });
  });

  // The page's address names no member, so the accounts of all members are searched. The result is
  // the stored object itself, which the form's handler changes in place.
  const accountOf = (id: string) =>
    found(
      [...world.people].flatMap(({ stripe }) => Object.values(stripe)).find((one) => one?.sellerId === id),
      'seller account',
    );

  /** The payment service's own page, where sellers say who they are. */
  app.get('/payments/onboarding/:id', (c) => {
    const { isOnboarded } = accountOf(c.req.param('id'));
    return isOnboarded
      ? readingPage(c, 'Your account is ready', html`<p>You can close this page and go back to the app.</p>`)
      : readingPage(
          c,
          'Set up your account',
          html`<p>Here the payment service asks sellers who they are and where their money should go.</p>
            <form method="post">
              <button name="choice" value="finish">Finish</button>
              <button name="choice" value="later">Later</button>
            </form>`,
        );
  });
  // The form has no `action`, so browsers post it to the address of the page itself.
  app.post('/payments/onboarding/:id', async (c) => {
    const account = accountOf(c.req.param('id'));
    const { choice } = await c.req.parseBody();
    // Any other choice leaves the flag as it was, so "later" does not undo a finished setup.
    if (choice === 'finish') account.isOnboarded = true;
    return readingPage(
      c,
      choice === 'finish' ? 'Your account is ready' : 'See you later',
      // In browsers, this page is a popup that the app has opened.
      html`<p>You can close this page and go back to the app.</p>
        <script>
          if (window.opener) window.close();
        </script>`,
    );
  });
}
