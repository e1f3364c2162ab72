import { html } from 'hono/html';

import type { Sandbox } from '../sandbox';
import { demoMember } from '../seed/people';
import { activities } from './activities';
import { mails } from './mails';
import { pushes } from './pushes';

type Markup = ReturnType<typeof html>;

/** One part of the control page. */
export interface ControlSection {
  title: string;
  /** Drawn anew at every look. A form's fields and its button named "command" reach `commands`. */
  draw(sandbox: Sandbox): Markup;
  commands?: Record<string, (sandbox: Sandbox, fields: Record<string, string>) => void>;
}

const line: ControlSection = {
  title: 'The line',
  draw: ({ trouble: { isOffline, delay, refusals } }) => html`
    <p>
      ${isOffline ? 'Offline: nobody gets an answer.' : delay ? `Every answer takes ${delay} ms longer.` : 'Everything works.'}
      ${refusals.map(({ method = 'Every request', path, status }) => html`<br />${method} to ${String(path)} is refused with ${status}.`)}
    </p>
    <form method="post" action="/sandbox/control">
      <button name="command" value="goOffline">Go offline</button>
      <button name="command" value="comeBack">All well again</button>
    </form>
    <form method="post" action="/sandbox/control">
      <label>Slower by <input name="ms" type="number" min="0" step="500" value="2000" /> ms</label>
      <button name="command" value="beSlow">Be slow</button>
    </form>
    <form method="post" action="/sandbox/control">
      <label>Path <input name="path" placeholder="v1/reviews/query" required /></label>
      <label>Status <input name="status" type="number" min="0" max="599" value="500" /></label>
      <label>Times <input name="times" type="number" min="1" placeholder="always" /></label>
      <button name="command" value="refuse">Refuse</button>
    </form>
  `,
  commands: {
    goOffline: (sandbox) => sandbox.goOffline(),
    comeBack: (sandbox) => sandbox.comeBack(),
    beSlow: (sandbox, { ms }) => sandbox.beSlow(Number(ms)),
    refuse: (sandbox, { method, path = '', status, times }) =>
      sandbox.refuse({
        method: method || undefined,
        path,
        status: Number(status),
        times: Number(times) || undefined,
      }),
  },
};

const logIns: ControlSection = {
  title: 'Log-ins',
  draw: ({ world: { signIn } }) => html`
    <p>${demoMember.email}, password “${demoMember.password}”. Every other member has the same one.</p>
    <form method="post" action="/sandbox/control">
      <label
        >ID tokens run out after
        <input name="seconds" type="number" min="1" value="${signIn.tokenLifetime}" /> s</label
      >
      <button name="command" value="tokenLifetime">Set</button>
    </form>
  `,
  commands: {
    tokenLifetime: ({ world }, { seconds }) => {
      world.signIn.tokenLifetime = Number(seconds);
    },
  },
};

const flags: ControlSection = {
  title: 'Feature flags',
  draw: ({ world }) => html`
    <ul>
      ${Object.entries(world.flags).map(([name, isOn]) => html`<li><b>${isOn ? 'on' : 'off'}</b> ${name}</li>`)}
    </ul>
    <form method="post" action="/sandbox/control">
      <label>Flag <input name="flag" placeholder="personalised-feed" required /></label>
      <button name="command" value="flagOn">On</button>
      <button name="command" value="flagOff">Off</button>
    </form>
  `,
  commands: {
    flagOn: ({ world }, { flag = '' }) => {
      world.flags[flag] = true;
    },
    flagOff: ({ world }, { flag = '' }) => {
      world.flags[flag] = false;
    },
  },
};

const asked: ControlSection = {
  title: 'Last requests',
  draw: ({ requests }) => html`
    <ol>
      ${requests
        .slice(-40)
        .reverse()
        .map(({ method, path, status }) => html`<li><b>${status ?? '…'}</b> ${method} ${path}</li>`)}
    </ol>
  `,
};

/** To add one, write it like those above and name it here. */
export const sections: ControlSection[] = [line, logIns, mails, pushes, activities, flags, asked];
