/** Records by `_id`. While a record is being fetched, its entry may hold nothing but these flags. */
export type EntityTable<T> = Record<string, Entity<T>>;

export type Entity<T> = Partial<T> & { isLoading?: boolean; error?: boolean };

/** An ordered list of ids over an `EntityTable`. */
export interface IdList {
  isLoading: boolean;
  items?: string[];
  error: boolean;
}

/** A paged list of review ids; `itemsNewlyPosted` is shown before `items`. */
export interface FeedList {
  isLoading: boolean;
  hasFetched: boolean;
  items: string[];
  itemsNewlyPosted: string[];
  hasMore: boolean;
  skip: number;
  /** The ids of seen posts, joined by ",", that the first page left out. All further pages leave them out, too. */
  omitted: string;
  error: boolean;
}

/** Suggestions for what is being typed. `time`: when the newest request was sent, in ms; older answers do not count. */
export interface SuggestionList<T> {
  isLoading: boolean;
  items: T[];
  fetched: boolean;
  error: boolean;
  time: number;
}
