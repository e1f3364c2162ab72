import { getEntry } from '@/state/getEntry';
import type { Identity } from '@/state/records/user';

/** The diets that a member can choose from, in the order in which they are offered. */
export const IDENTITIES: readonly Identity[] = [
  'omnivore',
  'flexitarian',
  'pescatarian',
  'vegetarian',
  'vegan / plant-based',
];

/** Takes any text: older profiles have identities that can no longer be chosen. */
export const labelOfIdentity = (identity: string | undefined, labels: Record<string, string>): string =>
  getEntry(labels, identity ?? '') ?? '';
