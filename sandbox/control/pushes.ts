import { html } from 'hono/html';

import type { Push } from '../world/Phones';
import { demoMember } from '../seed/people';
import { samplePushes } from './samplePushes';
import type { ControlSection } from './sections';

/** Sends to the phones on which a member is logged in. */
export const pushes: ControlSection = {
  title: 'Push messages',
  draw({ world }) {
    const members = world.people.filter(({ pushTokens }) => pushTokens.length > 0);
    if (members.length === 0) return html`<p>Nobody is registered for messages. Log in to the app first.</p>`;
    const kinds = Object.keys(samplePushes(world, members[0]!, 'android'));
    return html`
      <form method="post" action="/sandbox/control">
        <select name="username" aria-label="To">
          ${members.map(({ username }) => html`<option>${username}</option>`)}
        </select>
        <select name="kind" aria-label="What">
          ${kinds.map((kind) => html`<option>${kind}</option>`)}
        </select>
        <select name="arrives" aria-label="How">
          <option value="tapped">tapped</option>
          <option value="foreground">while the app is in use</option>
          <option value="launch">tapped while the app was closed</option>
        </select>
        <button name="command" value="push">Send</button>
      </form>
    `;
  },
  commands: {
    push({ world }, { username = demoMember.username, kind = '', arrives }) {
      const person = world.people.named(username);
      for (const { os, token } of person.pushTokens) {
        const data = samplePushes(world, person, os === 'ios' ? 'ios' : 'android')[kind];
        if (data) world.phones.send([token], { data, message: kind, arrives: arrives as Push['arrives'] });
      }
    },
  },
};
