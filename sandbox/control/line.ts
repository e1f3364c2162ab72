import { html } from 'hono/html';

import { found } from '../frame/Refusal';
import type { RefusalRule, Trouble } from '../frame/Trouble';
import { choice, form } from './form';
import type { ControlSection } from './section';

type Answer = Omit<RefusalRule, 'path' | 'method' | 'times'>;

const LATE_MS = 5000;

/** What can happen to a request, by the values of the form's menu. */
const answers = new Map<string, Answer>([
  ['500', { status: 500 }],
  ['503', { status: 503 }],
  ['401', { status: 401 }],
  ['403', { status: 403 }],
  ['404', { status: 404 }],
  ['cut', { status: 0 }],
  ['lost', { status: 0, isDone: true }],
  ['cut early', { status: 0, takes: LATE_MS }],
  ['given up', { status: 504, takes: LATE_MS }],
  ['slow', { takes: LATE_MS }],
  ['late', { late: LATE_MS }],
]);

const meanings: Partial<Record<number, string>> = {
  401: 'the log-in is not valid',
  403: 'not allowed',
  404: 'not there',
  500: 'the server has failed',
  503: 'the server is too busy',
  504: 'a gateway does not wait',
};

function outcomeOf({ status, isDone, takes = 0, late = 0 }: Answer): string {
  if (late) return `The usual answer, ${late / 1000} s late`;
  if (status === undefined) return `The usual answer, after ${takes / 1000} s of work`;
  const heard = status ? `Error ${status}, ${meanings[status] ?? 'refused'}` : 'No answer';
  if (takes) return `${heard}; carried out all the same, ${takes / 1000} s later`;
  return isDone ? `${heard}; carried out all the same` : heard;
}

const ruleText = (rule: RefusalRule): string =>
  `${rule.method ?? 'Requests'} with “${rule.path}”: ${outcomeOf(rule)}${rule.times ? ` (${rule.times} more)` : ''}.`;

const presentTroubles = ({ isOffline, delay, behind, refusals }: Trouble): string[] => [
  ...(isOffline ? ['Offline: nobody gets an answer.'] : []),
  ...(delay ? [`Every answer takes ${delay} ms longer.`] : []),
  ...(behind ? [`A change can be read only ${behind} ms later.`] : []),
  ...refusals.map(ruleText),
];

export const line: ControlSection = {
  title: 'The line',
  draw({ trouble, requests }) {
    const present = presentTroubles(trouble);
    const paths = new Set(requests.map(({ path }) => path));
    return html`
      <ul class="${present.length ? 'bad' : 'good'}">
        ${(present.length ? present : ['Everything works.']).map((text) => html`<li><b>${text}</b></li>`)}
      </ul>
      ${form(html`
        ${present.length > 0 && html`<button name="command" value="comeBack">All well again</button>`}
        ${!trouble.isOffline && html`<button class="quiet" name="command" value="goOffline">Go offline</button>`}
      `)}
      ${form(html`
        <label>Extra wait, in ms <input name="ms" type="number" min="0" step="500" value="2000" required /></label>
        <button class="quiet" name="command" value="beSlow">Be slow</button>
        <button class="quiet" name="command" value="beBehind">Show changes late</button>
      `)}
      ${form(html`
        <label class="wide"
          >Requests with this in their address
          <input
            name="path"
            list="paths"
            placeholder="v1/reviews/query"
            autocapitalize="off"
            autocomplete="off"
            required
          />
          <datalist id="paths">${[...paths].map((path) => html`<option value="${path}"></option>`)}</datalist>
        </label>
        ${choice(
          'They get',
          'status',
          [...answers].map(([name, answer]) => [name, outcomeOf(answer)]),
        )}
        <label>How many of them <input name="times" type="number" min="1" placeholder="all" /></label>
        <button class="quiet" name="command" value="refuse">Begin</button>
        <p class="soft">
          What is carried out without an answer seems to have failed, and people try again: it must not happen twice.
        </p>
      `)}
    `;
  },
  commands: {
    goOffline(sandbox) {
      sandbox.goOffline();
      return 'The line is cut.';
    },
    comeBack(sandbox) {
      sandbox.comeBack();
      return 'The line is back.';
    },
    beSlow(sandbox, { ms }) {
      sandbox.beSlow(Number(ms));
      return 'From now on the answers take their time.';
    },
    beBehind(sandbox, { ms }) {
      sandbox.beBehind(Number(ms));
      return 'From now on a change shows only after a while.';
    },
    refuse(sandbox, { method, path = '', status = '', times }) {
      const answer = found(answers.get(status), 'answer');
      sandbox.refuse({ ...answer, method: method || undefined, path, times: Number(times) || undefined });
      return 'The next request of this kind will see.';
    },
  },
};
