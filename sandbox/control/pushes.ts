/*
 * Sends a sample push message to the phones of a chosen member. The menu takes its entries from
 * the keys of `samplePushes`, and the command looks the chosen key up again, this time with
 * records that suit the receiver.
 */
import { html } from 'hono/html';

import { Refusal } from '../frame/Refusal';
import type { Push } from '../world/Phones';
import { choice, form, type Option } from './form';
import { receiverChoice, receiverNamed } from './receivers';
import { samplePushes } from './samplePushes';
import type { ControlSection } from './section';

const arrivals: Option[] = [
  ['tapped', 'Taps it'],
  ['foreground', 'Goes on using the app'],
  ['launch', 'Taps it while the app is closed'],
];

/** Sends to the phones on which a member is logged in. */
export const pushes: ControlSection = {
  title: 'Push messages',
  draw({ world }) {
    // Only the keys matter here, and they are the same for every member and system.
    const kinds = Object.keys(samplePushes(world, receiverNamed(world), 'android'));
    return form(html`
      ${receiverChoice(world)}
      ${choice(
        'Message',
        'kind',
        kinds.map((kind) => [kind, kind]),
      )}
      ${choice('What the receiver does', 'arrives', arrivals)}
      <button class="quiet" name="command" value="push">Send</button>
    `);
  },
  commands: {
    push({ world }, { to, kind = '', arrives }) {
      const person = receiverNamed(world, to);
      let phones = 0;
      for (const { os, token } of person.pushTokens) {
        // Built anew for each token, since the payload differs by system. Any system but "ios"
        // gets the Android form.
        const data = samplePushes(world, person, os === 'ios' ? 'ios' : 'android')[kind];
        if (!data) throw new Refusal(400, `There is no message "${kind}"`);
        phones += world.phones.send(token, { data, message: kind, arrives: arrives as Push['arrives'] });
      }
      // The sum is also 0 if the member has no push tokens, as the loop then never runs.
      return phones
        ? `Sent to ${person.username}.`
        : `The app of ${person.username} is not running, so nothing arrived.`;
    },
  },
};
