import type { SuggestionList } from './shapes';

/** Suggestions while somebody types. `time` is that of the newest lookup; older answers do not count. */
export type Suggestions<Row> = SuggestionList<Row> & { time: number };

export const noSuggestions = <Row>(): Suggestions<Row> => ({
  isLoading: false,
  items: [],
  fetched: false,
  error: false,
  time: Date.now(),
});

export const lookupPlanned = <Row>(list: Suggestions<Row>): Suggestions<Row> => ({
  ...list,
  isLoading: true,
  items: [],
  fetched: false,
});

export const lookupStarted = <Row>(list: Suggestions<Row>, { time }: { time: number }): Suggestions<Row> => ({
  ...list,
  isLoading: true,
  fetched: false,
  error: false,
  time,
});

export function lookupAnswered<Row>(
  list: Suggestions<Row>,
  { data, time }: { data: Row[]; time: number },
): Suggestions<Row> {
  if (time < list.time) return { ...list, isLoading: true, fetched: false, error: false };
  return { ...list, isLoading: false, fetched: true, error: false, items: data };
}

export const lookupFailed = <Row>(list: Suggestions<Row>): Suggestions<Row> => ({
  ...list,
  isLoading: false,
  error: true,
});
