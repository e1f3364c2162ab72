import { html } from 'hono/html';

import { Refusal } from '../frame/Refusal';
import type { RefusalRule, Trouble } from '../frame/Trouble';
import { choice, form, type Option } from './form';
import type { ControlSection } from './section';

const answers: Option[] = [
  ['500', '500, the server has failed'],
  ['503', '503, too busy'],
  ['401', '401, the token is not valid'],
  ['403', '403, not allowed'],
  ['404', '404, not there'],
  ['0', 'None, the line is cut'],
  ['lost', 'None, although the work is done'],
  ['late', 'The usual one, 5 s later than others'],
];

const outcomeOf = ({ status, isDone, late }: RefusalRule): string => {
  if (late) return `answered ${late} ms late`;
  return `${isDone ? 'done, but ' : ''}${status ? `refused with ${status}` : 'no answer'}`;
};

const ruleText = (rule: RefusalRule): string =>
  `${rule.method ?? 'Requests'} to “${rule.path}”: ${outcomeOf(rule)}${rule.times ? `, ${rule.times} more` : ''}.`;

const troublesOf = ({ isOffline, delay, refusals }: Trouble): string[] => [
  ...(isOffline ? ['Offline: nobody gets an answer.'] : []),
  ...(delay ? [`Every answer takes ${delay} ms longer.`] : []),
  ...refusals.map(ruleText),
];

export const line: ControlSection = {
  title: 'The line',
  draw({ trouble, requests }) {
    const troubles = troublesOf(trouble);
    const paths = new Set(requests.map(({ path }) => path));
    return html`
      <ul class="${troubles.length ? 'bad' : 'good'}">
        ${(troubles.length ? troubles : ['Everything works.']).map((text) => html`<li><b>${text}</b></li>`)}
      </ul>
      ${form(html`
        ${troubles.length > 0 && html`<button name="command" value="comeBack">All well again</button>`}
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
    refuse(sandbox, { method, path = '', status, times }) {
      const isDone = status === 'lost';
      const late = status === 'late' ? 5000 : undefined;
      const code = isDone || late ? 0 : Number(status);
      if (code !== 0 && !(code >= 200 && code < 600)) throw new Refusal(400, 'There is no such status');
      sandbox.refuse({
        method: method || undefined,
        path,
        status: code,
        times: Number(times) || undefined,
        isDone,
        late,
      });
      return 'The next request with this path will see.';
    },
  },
};
