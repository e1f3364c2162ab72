/*
 * Shows what is wrong with the simulated connection and lets the tester cause or end trouble. The
 * menu offers the entries of `answers`, each a part of a rule; the `refuse` command adds path,
 * method and number to the chosen one and hands it to the sandbox. `draw` reads the rules back
 * from `trouble`. Menu and list of present troubles both take their words from `outcomeOf`, so a
 * rule reads the same before and after it starts.
 */
import { html } from 'hono/html';

import { found } from '../frame/Refusal';
import type { RefusalRule, Trouble } from '../frame/Trouble';
import { choice, form } from './form';
import type { ControlSection } from './section';

/**
 * The part of a rule that a menu entry fixes. The omitted fields come with the command.
 */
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

/**
 * A status that is missing here is described as "refused".
 */
const meanings: Partial<Record<number, string>> = {
  401: 'invalid log-in',
  403: 'not allowed',
  404: 'not found',
  500: 'the server failed',
  503: 'the server is too busy',
  504: 'a gateway timed out',
};

/**
 * Puts a rule into words. The order of the checks counts, since the fields combine: status 504
 * with `takes` 5000 gives "Error 504, a gateway timed out, but carried out 5 s later".
 */
function outcomeOf({ status, isDone, takes = 0, late = 0 }: Answer): string {
  // A late answer has no status either, so it must be caught before the next check, which would
  // speak of a server that needs 0 s.
  if (late) return `The usual answer, delivered ${late / 1000} s late`;
  // Compares with `undefined` because status 0 has a meaning of its own: the request gets no
  // answer at all.
  if (status === undefined) return `The usual answer, from a server that needs ${takes / 1000} s`;
  const heard = status ? `Error ${status}, ${meanings[status] ?? 'refused'}` : 'No answer';
  if (takes) return `${heard}, but carried out ${takes / 1000} s later`;
  return isDone ? `${heard}, but carried out` : heard;
}

/**
 * For example "GET with “v1/reviews”: Error 503, the server is too busy (2 more)." Without `times`
 * the rule has no limit and the brackets are left out.
 */
const ruleText = (rule: RefusalRule): string =>
  `${rule.method ?? 'Requests'} with “${rule.path}”: ${outcomeOf(rule)}${rule.times ? ` (${rule.times} more)` : ''}.`;

/**
 * Several troubles can be present at once. An empty list means that all is well; `draw` then hides
 * the button that goes back to normal.
 */
const presentTroubles = ({ isOffline, delay, behind, refusals }: Trouble): string[] => [
  ...(isOffline ? ['Offline: no request gets an answer.'] : []),
  ...(delay ? [`Every answer takes ${delay} ms longer.`] : []),
  ...(behind ? [`Reads include a change only after ${behind} ms.`] : []),
  ...refusals.map(ruleText),
];

export const line: ControlSection = {
  title: 'Connection',
  draw({ trouble, requests }) {
    const present = presentTroubles(trouble);
    // Paths seen so far become suggestions for the path field, each one once.
    const paths = new Set(requests.map(({ path }) => path));
    return html`
      <ul class="${present.length ? 'bad' : 'good'}">
        ${(present.length ? present : ['Everything works.']).map((text) => html`<li><b>${text}</b></li>`)}
      </ul>
      ${form(html`
        ${present.length > 0 && html`<button name="command" value="comeBack">Back to normal</button>`}
        ${!trouble.isOffline && html`<button class="quiet" name="command" value="goOffline">Go offline</button>`}
      `)}
      ${form(html`
        <label>Delay, in ms <input name="ms" type="number" min="0" step="500" value="2000" required /></label>
        <button class="quiet" name="command" value="beSlow">Delay answers</button>
        <button class="quiet" name="command" value="beBehind">Show changes late</button>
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
        ${choice(
          'What they get',
          'status',
          [...answers].map(([name, answer]) => [name, outcomeOf(answer)]),
        )}
        <label>How many of them <input name="times" type="number" min="1" placeholder="all" /></label>
        <button class="quiet" name="command" value="refuse">Start</button>
        <p class="soft">
          A request that is carried out without an answer seems to have failed, so people try again. Check that nothing
          happens twice.
        </p>
      `)}
    `;
  },
  commands: {
    goOffline(sandbox) {
      sandbox.goOffline();
      return 'The app is offline now.';
    },
    comeBack(sandbox) {
      sandbox.comeBack();
      return 'Everything works again.';
    },
    beSlow(sandbox, { ms }) {
      sandbox.beSlow(Number(ms));
      return 'All answers are delayed now.';
    },
    beBehind(sandbox, { ms }) {
      sandbox.beBehind(Number(ms));
      return 'Reads include changes only after a while now.';
    },
    refuse(sandbox, { method, path = '', status = '', times }) {
      const answer = found(answers.get(status), 'answer');
      // A blank number field arrives as an empty string, which `Number` turns into 0 and `||` into
      // `undefined`: no limit. The form has no `method` field, so only programs can narrow a rule
      // to one method.
      sandbox.refuse({ ...answer, method: method || undefined, path, times: Number(times) || undefined });
      return 'This begins with the next matching request.';
    },
  },
};
