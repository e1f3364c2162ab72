import { html } from 'hono/html';

import { own } from '../site/sitePage';
import type { ControlSection } from './sections';

export const mails: ControlSection = {
  title: 'Mails',
  draw: ({ world }) => html`
    <ul>
      ${[...world.mails]
        .reverse()
        .map(({ to, subject, text, link }) => html`<li><b>${to}</b> <a href="${own(link)}">${subject}</a><br />${text}</li>`)}
    </ul>
    ${[...world.mails].length === 0 && html`<p>Nobody has got one yet.</p>`}
  `,
};
