import { readStored, setItem } from '@/app/storage';
import type { Impression } from '@/state/impressions/reducer';

const key = 'impressions';

/** Twenty uploads. A full list takes no more until the next upload has emptied it. */
const limit = 1000;

let lastTurn: Promise<unknown> = Promise.resolve();

/** Runs changes of the stored list one after the other, so that none works on a list that is out of date. */
export function inTurn<Result>(change: () => Promise<Result>): Promise<Result> {
  const turn = lastTurn.then(change);
  lastTurn = turn.catch(() => {});
  return turn;
}

/** The impressions that wait for an upload, oldest first; a damaged list counts as none. */
export function readImpressions(): Impression[] {
  const stored = readStored<Impression[]>(key);
  return Array.isArray(stored) ? stored : [];
}

export const writeImpressions = (impressions: Impression[]): Promise<void> => setItem(key, impressions.slice(0, limit));
