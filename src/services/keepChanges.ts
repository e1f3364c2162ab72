import { changedFields } from '@/app/utils/changedFields';
import type { RootState } from '@/state/types';

/*
 * A member can like, edit or delete something while a request that contains it is under way. Its answer still has the
 * old values, and would undo the change in the store. So the state at the time of the request is compared with the
 * present one, and what has changed since then replaces the values of the answer.
 */

type Fields = Readonly<Record<string, unknown>>;
type Known = Fields | null | undefined;
type Table = Readonly<Record<string, Known>>;

/** The parts of the state whose records members change. */
const changingKinds = ['articles', 'restaurants', 'reviews', 'users'] as const;

/** The changed value of a field. A list, such as the comments, also gets the rows that others have added. */
function withNewRows(before: unknown, now: unknown, answer: unknown): unknown {
  if (!Array.isArray(now) || !Array.isArray(answer)) return now;
  const known = new Set([...(Array.isArray(before) ? before : []), ...now].map((row) => row?._id));
  return [...now, ...answer.filter((row) => row?._id && !known.has(row._id))];
}

/** The record in an answer, with what has changed in the state from `before` to `now`. */
function withChanges(before: Known, now: Known, answer: Fields): Fields {
  if (before === now || now === undefined) return answer;
  // A record that was deleted here is null, or has only the loading flag of a request. Lists skip rows that are marked
  // as deleted.
  const isDeleted = now === null || (!now._id && before?._id);
  if (isDeleted) return { ...answer, status: 'deleted' };
  if (!now._id) return answer;
  const changes = Object.entries(changedFields(before ?? {}, now));
  return {
    ...answer,
    ...Object.fromEntries(changes.map(([field, value]) => [field, withNewRows(before?.[field], value, answer[field])])),
  };
}

/** Returns the answer with what has changed in the state since `stateBefore`, when the request was sent. */
export function keepChanges<Answer>(
  kind: keyof RootState,
  stateBefore: RootState,
  stateNow: RootState,
  answer: Answer,
): Answer {
  const name = changingKinds.find((one) => one === kind);
  if (!name || stateBefore[name].all === stateNow[name].all) return answer;
  const [before, now] = [stateBefore[name].all as Table, stateNow[name].all as Table];
  const update = (row: Fields): Fields => withChanges(before[String(row._id)], now[String(row._id)], row);
  if (!Array.isArray(answer)) return update(answer as Fields) as Answer;
  // Changed in place: `sentLength` knows only for this very array how many rows the server has sent.
  answer.forEach((row, index) => answer.splice(index, 1, update(row)));
  return answer;
}
