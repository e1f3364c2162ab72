import { found } from '../frame/Refusal';
import { demoPerson } from '../seed/people';
import type { Markup } from '../site/sitePage';
import { memberNamed } from '../world/identities';
import type { Person } from '../world/rows/people';
import type { World } from '../world/World';
import { choice } from './form';

/** Members who have opened the app, and the demo member. The newest comes first: most likely the one who is testing. */
export const receivers = (world: World): Person[] =>
  world.people.filter((person) => !person.isGone && (!!person.appVersion || person === demoPerson(world))).reverse();

export const receiverChoice = (world: World): Markup =>
  choice(
    'To',
    'to',
    receivers(world).map(({ username }) => [username, username]),
  );

/** Programs give no name when they mean the demo member. */
export const receiverNamed = (world: World, name?: string): Person =>
  found(name ? memberNamed(world, name) : demoPerson(world), 'member');
