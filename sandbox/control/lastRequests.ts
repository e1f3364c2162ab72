/*
 * Lists the latest recorded requests, newest first, as they stand when the page is drawn.
 */
import { html } from 'hono/html';

import type { RecordedRequest } from '../frame/readRequest';
import type { ControlSection } from './section';

const shown = 40;

/** Leaves out pictures, videos and static files, which would fill the list. */
const isListed = ({ path }: RecordedRequest) => !/^\/(media\/(image|video|delivery)|site\/static)\//.test(path);

export const lastRequests: ControlSection = {
  title: 'Recent requests',
  draw({ requests }) {
    // Filtering comes before cutting, so pictures do not use up places. Of 100 listed requests,
    // the 61st to the 100th remain, and the 100th is on top.
    const latest = requests.filter(isListed).slice(-shown).reverse();
    // A request without a status gets a dash; both that and status 0 are marked as bad.
    return html`
      ${latest.length === 0 && html`<p class="soft">There are none yet.</p>`}
      <ol class="requests">
        ${latest.map(
          ({ method, path, status }) =>
            html`<li>
              <b class="${status && status < 400 ? 'good' : 'bad'}">${status ?? '–'}</b>
              <span class="soft">${method}</span> <span>${path}</span>
            </li>`,
        )}
      </ol>
      <p><a href="/sandbox">Refresh</a> <span class="soft">Pictures and videos are left out.</span></p>
    `;
  },
};
