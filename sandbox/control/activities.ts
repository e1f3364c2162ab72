import { html } from 'hono/html';

import { demoMember } from '../seed/people';
import type { World } from '../world/World';
import type { ControlSection } from './sections';

const ofDemoMember = ({ notifications, people }: World) => {
  const { _id } = people.named(demoMember.username);
  return notifications.filter(({ receiver }) => receiver === _id);
};

/** Lets somebody do again what they did before, so that the list has news. */
export const activities: ControlSection = {
  title: 'Activity',
  draw: ({ world }) => html`
    <form method="post" action="/sandbox/control">
      <label
        >What happens to ${demoMember.username}
        <select name="type">
          ${[...new Set(ofDemoMember(world).map(({ type }) => type))].map((type) => html`<option>${type}</option>`)}
        </select>
      </label>
      <button name="command" value="act">Now</button>
    </form>
  `,
  commands: {
    act: ({ world }, { type }) => {
      const earlier = ofDemoMember(world).find((row) => row.type === type);
      if (earlier) world.notifications.add({ ...earlier, _id: world.newId(), createdAt: world.clock.iso() });
    },
  },
};
