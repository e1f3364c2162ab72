import { ownEntry } from '@/state/ownEntry';
import type { Identity } from '@/state/records/user';

/** What a member can call their diet, in the order in which it is offered. */
export const IDENTITIES: readonly Identity[] = [
  'omnivore',
  'flexitarian',
  'pescatarian',
  'vegetarian',
  'vegan / plant-based',
];

/** Older profiles hold identities that nobody can choose any more. */
export const labelOfIdentity = (identity: string | undefined, labels: Record<string, string>): string =>
  ownEntry(labels, identity ?? '') ?? '';
