/*
 * Tells the tester which accounts can be used to log in, and sets how long new ID tokens last.
 * Passwords are compared as they are now, so the list follows changes made in the app.
 */
import { html } from 'hono/html';

import { demoMember, demoPerson } from '../seed/people';
import { form } from './form';
import type { ControlSection } from './section';

export const logIns: ControlSection = {
  title: 'Log-ins',
  draw({ world }) {
    const { accounts, signIn } = world;
    const { password } = demoMember;
    // The demo member can delete the account in the app; without an account, the paragraph about
    // it is left out.
    const demo = accounts.get(demoPerson(world)?.accountId);
    // Accounts whose password has been changed drop out, and the demo account has its own
    // paragraph above.
    const others = accounts.filter((account) => account !== demo && account.password === password);
    return html`
      ${demo && html`<p>Log in as <b>${demo.email}</b> with the password ${demo.password === password ? html`<b>${password}</b>` : 'that you chose'}.</p>`}
      <details>
        <summary>${others.length} more accounts with the password “${password}”</summary>
        <ul>
          ${others.map((account) => html`<li>${account.email}</li>`)}
        </ul>
      </details>
      ${form(html`
        <label
          >Lifetime of ID tokens, in seconds
          <input name="seconds" type="number" min="1" value="${signIn.tokenLifetime}" required
        /></label>
        <button class="quiet" name="command" value="tokenLifetime">Set</button>
      `)}
    `;
  },
  commands: {
    tokenLifetime({ world: { signIn } }, { seconds }) {
      signIn.tokenLifetime = Number(seconds);
      return `New ID tokens expire after ${signIn.tokenLifetime} seconds.`;
    },
  },
};
