import { isSame } from '@/app/utils/changedFields';
import type { RootState } from '@/state/types';

type Fields = Readonly<Record<string, unknown>>;
type Known = Fields | null | undefined;

/** The records that members change, by the kind that reads are named after. */
const tables: Partial<Record<string, (state: RootState) => unknown>> = {
  articles: ({ articles }) => articles.all,
  restaurants: ({ restaurants }) => restaurants.all,
  reviews: ({ reviews }) => reviews.all,
  user: ({ users }) => users.all,
};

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
  const changes = Object.keys({ ...before, ...now }).filter((field) => !isSame(before?.[field], now[field]));
  return {
    ...told,
    ...Object.fromEntries(changes.map((field) => [field, withNews(before?.[field], now[field], told[field])])),
  };
}

/**
 * An answer is as old as its question. What has been changed in its records since then, by `asked`, is newer: it takes
 * its place in the answer before the store hears of that.
 */
export function keepChanges<Answer>(kind: string, asked: RootState, now: RootState, answer: Answer): Answer {
  const tableIn = tables[kind.split('.')[0] ?? ''] as
    ((state: RootState) => Readonly<Record<string, Known>>) | undefined;
  if (!tableIn || tableIn(asked) === tableIn(now)) return answer;
  const renewed = (row: Fields): Fields => {
    const id = String(row._id);
    return kept(tableIn(asked)[id], tableIn(now)[id], row);
  };
  if (!Array.isArray(answer)) return renewed(answer as Fields) as Answer;
  // In place: the list knows how long it was when it came.
  answer.forEach((row, index) => answer.splice(index, 1, renewed(row)));
  return answer;
}
