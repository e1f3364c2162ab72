import { html } from 'hono/html';

import { found, Refusal } from '../frame/Refusal';
import { demoPerson } from '../seed/people';
import { memberNamed } from '../world/identities';
import type { Push } from '../world/Phones';
import { choice, form, type Option } from './form';
import { samplePushes } from './samplePushes';
import type { ControlSection } from './section';

const arrivals: Option[] = [
  ['tapped', 'and is tapped'],
  ['foreground', 'while the app is in use'],
  ['launch', 'and is tapped while the app is closed'],
];

const same = (word: string): Option => [word, word];

/** Sends to the phones on which a member is logged in. */
export const pushes: ControlSection = {
  title: 'Push messages',
  draw({ world }) {
    const members = world.people.filter(({ pushTokens }) => pushTokens.length > 0);
    const [first] = members;
    if (!first) return html`<p class="soft">Nobody is registered for messages yet. Log in to the app first.</p>`;
    return form(html`
      ${choice(
        'To',
        'username',
        members.map(({ username }) => same(username)),
      )}
      ${choice('Message', 'kind', Object.keys(samplePushes(world, first, 'android')).map(same))}
      ${choice('It arrives', 'arrives', arrivals)}
      <button class="quiet" name="command" value="push">Send</button>
    `);
  },
  commands: {
    push({ world }, { username, kind = '', arrives }) {
      const person = found(username ? memberNamed(world, username) : demoPerson(world), 'member');
      let phones = 0;
      for (const { os, token } of person.pushTokens) {
        const data = samplePushes(world, person, os === 'ios' ? 'ios' : 'android')[kind];
        if (!data) throw new Refusal(400, `There is no message "${kind}"`);
        phones += world.phones.send(token, { data, message: kind, arrives: arrives as Push['arrives'] });
      }
      return phones
        ? `Sent to ${person.username}.`
        : `The app of ${person.username} is not running, so nothing arrived.`;
    },
  },
};
