import { changedFields } from '@/app/utils/changedFields';
import type { RootState } from '@/state/types';

type Fields = Readonly<Record<string, unknown>>;
type Known = Fields | null | undefined;
type Table = Readonly<Record<string, Known>>;

/** The parts of the state whose records members change. */
const changing = ['articles', 'restaurants', 'reviews', 'users'] as const;

/** The changed value, but lists (such as the comments) also get the rows that others have added. */
function withNews(before: unknown, now: unknown, told: unknown): unknown {
  if (!Array.isArray(now) || !Array.isArray(told)) return now;
  const known = new Set([...(Array.isArray(before) ? before : []), ...now].map((row) => row?._id));
  return [...now, ...told.filter((row) => row?._id && !known.has(row._id))];
}

function kept(before: Known, now: Known, told: Fields): Fields {
  if (before === now || now === undefined) return told;
  // A deleted record is null, or has nothing but the mark of a request. Lists skip rows with this status.
  if (!now?._id) return now === null || before?._id ? { ...told, status: 'deleted' } : told;
  const changes = Object.entries(changedFields(before ?? {}, now));
  return {
    ...told,
    ...Object.fromEntries(changes.map(([field, value]) => [field, withNews(before?.[field], value, told[field])])),
  };
}

/**
 * Changes that were made while a request was under way are newer than its answer: they replace its values before it
 * reaches the store. `asked` is the state when the request was sent, `now` the present one.
 */
export function keepChanges<Answer>(kind: keyof RootState, asked: RootState, now: RootState, answer: Answer): Answer {
  const name = changing.find((one) => one === kind);
  if (!name || asked[name].all === now[name].all) return answer;
  const [before, current] = [asked[name].all as Table, now[name].all as Table];
  const renewed = (row: Fields): Fields => kept(before[String(row._id)], current[String(row._id)], row);
  if (!Array.isArray(answer)) return renewed(answer as Fields) as Answer;
  // In place: `sentLength` remembers how long this very array was.
  answer.forEach((row, index) => answer.splice(index, 1, renewed(row)));
  return answer;
}
