import { html } from 'hono/html';

import { Refusal } from '../frame/Refusal';
import type { RefusalRule, Trouble } from '../frame/Trouble';
import { choice, form, type Option } from './form';
import type { ControlSection } from './section';

type Answer = Omit<RefusalRule, 'path' | 'method' | 'times'>;

const WORK_MS = 5000;

/** What else than a refusal can become of a request. */
const troubles: Record<string, { text: string; answer: Answer }> = {
  cut: { text: 'None, the line is cut', answer: { status: 0 } },
  lost: { text: 'None, although the work is done', answer: { status: 0, isDone: true } },
  'cut early': { text: 'None, and the work is done 5 s later', answer: { status: 0, takes: WORK_MS } },
  'given up': { text: '504, and the work is done 5 s later', answer: { status: 504, takes: WORK_MS } },
  slow: { text: 'The usual one, after 5 s of work', answer: { takes: WORK_MS } },
  late: { text: 'The usual one, 5 s later than others', answer: { late: 5000 } },
};

const answers: Option[] = [
  ['500', '500, the server has failed'],
  ['503', '503, too busy'],
  ['401', '401, the token is not valid'],
  ['403', '403, not allowed'],
  ['404', '404, not there'],
  ...Object.entries(troubles).map(([name, { text }]) => [name, text] as const),
];

const outcomeOf = ({ status, isDone, late, takes }: RefusalRule): string => {
  if (late) return `answered ${late} ms late`;
  const work = takes ? `done after ${takes} ms` : isDone && 'done';
  const heard = status === undefined ? '' : status ? `refused with ${status}` : 'no answer';
  return [work, heard].filter(Boolean).join(', but ');
};

const ruleText = (rule: RefusalRule): string =>
  `${rule.method ?? 'Requests'} to “${rule.path}”: ${outcomeOf(rule)}${rule.times ? `, ${rule.times} more` : ''}.`;

const presentTroubles = ({ isOffline, delay, refusals }: Trouble): string[] => [
  ...(isOffline ? ['Offline: nobody gets an answer.'] : []),
  ...(delay ? [`Every answer takes ${delay} ms longer.`] : []),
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
        <label>Longer wait, in ms <input name="ms" type="number" min="0" step="500" value="2000" required /></label>
        <button class="quiet" name="command" value="beSlow">Be slow</button>
      `)}
      ${form(html`
        <label class="wide"
          >Requests with this in their path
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
        ${choice('Get the answer', 'status', answers)}
        <label>So many times <input name="times" type="number" min="1" placeholder="always" /></label>
        <button class="quiet" name="command" value="refuse">Refuse</button>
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
    refuse(sandbox, { method, path = '', status = '', times }) {
      const answer = troubles[status]?.answer ?? { status: Number(status) };
      if (answer.status && !(answer.status >= 200 && answer.status < 600))
        throw new Refusal(400, 'There is no such status');
      sandbox.refuse({ ...answer, method: method || undefined, path, times: Number(times) || undefined });
      return 'The next request with this path will see.';
    },
  },
};
