import type { SuggestionList } from './shapes';

export const noSuggestions = <Row>(): SuggestionList<Row> => ({
  isLoading: false,
  items: [],
  fetched: false,
  error: false,
  time: Date.now(),
});

/** Something was typed. The old suggestions go at once, but the request waits until the typing pauses. */
export const lookupPlanned = <Row>(list: SuggestionList<Row>): SuggestionList<Row> => ({
  ...list,
  isLoading: true,
  items: [],
  fetched: false,
});

export const lookupStarted = <Row>(list: SuggestionList<Row>, { time }: { time: number }): SuggestionList<Row> => ({
  ...list,
  isLoading: true,
  fetched: false,
  error: false,
  time,
});

/** The answer to an older lookup changes nothing. */
export const lookupAnswered = <Row>(
  list: SuggestionList<Row>,
  { data, time }: { data: Row[]; time: number },
): SuggestionList<Row> =>
  time < list.time ? list : { ...list, isLoading: false, fetched: true, error: false, items: data };

export const lookupFailed = <Row>(list: SuggestionList<Row>): SuggestionList<Row> => ({
  ...list,
  isLoading: false,
  error: true,
});
