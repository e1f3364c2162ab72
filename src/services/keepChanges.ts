import { changedFields } from '@/app/utils/changedFields';
import type { RootState } from '@/state/types';

type Fields = Readonly<Record<string, unknown>>;
type Known = Fields | null | undefined;
type Table = Readonly<Record<string, Known>>;

/** Members change these records. */
const changing = ['articles', 'restaurants', 'reviews', 'users'] as const;

/** What a member has changed stays; others may have added to the same list, such as the comments. */
function withNews(before: unknown, now: unknown, told: unknown): unknown {
  if (!Array.isArray(now) || !Array.isArray(told)) return now;
  const known = new Set([...(Array.isArray(before) ? before : []), ...now].map((row) => row?._id));
  return [...now, ...told.filter((row) => row?._id && !known.has(row._id))];
}

function kept(before: Known, now: Known, told: Fields): Fields {
  if (before === now || now === undefined) return told;
  // Of what was deleted there is nothing, or only the mark of a request; lists pass it over.
  if (!now?._id) return now === null || before?._id ? { ...told, status: 'deleted' } : told;
  const changes = Object.entries(changedFields(before ?? {}, now));
  return {
    ...told,
    ...Object.fromEntries(changes.map(([field, value]) => [field, withNews(before?.[field], value, told[field])])),
  };
}

/**
 * An answer is as old as its question. What has been changed in its records since then, by `asked`, is newer: it takes
 * its place in the answer before the store hears of that.
 */
export function keepChanges<Answer>(kind: keyof RootState, asked: RootState, now: RootState, answer: Answer): Answer {
  const name = changing.find((one) => one === kind);
  if (!name || asked[name].all === now[name].all) return answer;
  const [before, current] = [asked[name].all as Table, now[name].all as Table];
  const renewed = (row: Fields): Fields => kept(before[String(row._id)], current[String(row._id)], row);
  if (!Array.isArray(answer)) return renewed(answer as Fields) as Answer;
  // In place: the list knows how long it was when it came.
  answer.forEach((row, index) => answer.splice(index, 1, renewed(row)));
  return answer;
}
