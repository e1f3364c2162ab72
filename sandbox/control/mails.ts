/*
 * Shows the mails that the sandbox has collected in `world.mails`, newest first.
 */
import { html } from 'hono/html';

import { sandboxPath } from '../site/sitePage';
import type { ControlSection } from './section';

export const mails: ControlSection = {
  title: 'Emails',
  draw({ world }) {
    // Reverses a copy, because `reverse` works in place and the stored order must stay.
    const latest = [...world.mails].reverse();
    if (latest.length === 0) return html`<p class="soft">There are none yet.</p>`;
    return html`<ul>
      ${latest.map(
        ({ to, subject, text, link }) =>
          html`<li>
            <span class="soft">To ${to}</span
            ><br />${link ? html`<a href="${sandboxPath(link)}">${subject}</a>` : subject}<br />${text}
          </li>`,
      )}
    </ul>`;
  },
};
