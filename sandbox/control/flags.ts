/*
 * Shows the feature flags and switches them in `world.flags`. Both commands come from `turn`, and
 * the next drawing of the page reads the new state back.
 */
import { html } from 'hono/html';

import { choice, form } from './form';
import type { ControlSection } from './section';

/** The flags that the app reads. */
const names = [
  'connect-stream-user-in-feed',
  'de-link-stripe-account',
  'delete-comment',
  'google-pay',
  'no-fees',
  'personalised-feed',
  'photo-zoom-in-android',
  'sales-post',
  'show-app-in-chinese',
  'show-app-in-french',
  'update-to-review',
];

/**
 * The name is not checked against the list, so a program can set a flag that the menu does not
 * know yet.
 */
const turn =
  (isOn: boolean): NonNullable<ControlSection['commands']>[string] =>
  ({ world }, { flag = '' }) => {
    world.flags[flag] = isOn;
    return `“${flag}” is now ${isOn ? 'on' : 'off'}. Restart the app to see the change.`;
  };

export const flags: ControlSection = {
  title: 'Feature flags',
  draw({ world }) {
    // Flags set under other names follow the fixed ones, and the set drops duplicates. A flag
    // without a value shows as off.
    const known = [...new Set([...names, ...Object.keys(world.flags)])];
    return form(html`
      ${choice(
        'Flag',
        'flag',
        known.map((name) => [name, `${world.flags[name] ? 'On' : 'Off'}: ${name}`]),
      )}
      <button class="quiet" name="command" value="flagOn">Turn on</button>
      <button class="quiet" name="command" value="flagOff">Turn off</button>
    `);
  },
  commands: { flagOn: turn(true), flagOff: turn(false) },
};
