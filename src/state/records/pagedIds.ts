import { sentLength } from '@/platform/nulls';

import { getEntry } from '../getEntry';

type Page = readonly { _id: string }[];

/** Ids that come page by page. */
export interface PagedIds {
  isLoading: boolean;
  fetched: boolean;
  error: boolean;
  hasMore: boolean;
  skip: number;
  limit: number;
  items: string[];
}

export const emptyList: PagedIds = {
  isLoading: false,
  fetched: false,
  error: false,
  hasMore: true,
  skip: 0,
  limit: 20,
  items: [],
};

export const idsOf = (page: Page): string[] => page.map(({ _id }) => _id);

/** The listed ids, then those of a further page, each once. */
export const withNewIds = (items: readonly string[], page: Page): string[] => [...new Set([...items, ...idsOf(page)])];

/** The old items stay until the new page arrives. */
export const firstPageRequested = <List extends PagedIds>(list: List): List => ({
  ...list,
  isLoading: true,
  fetched: false,
  error: false,
});

/** Only after a full page may there be another one. `sentLength` also counts the rows that were dropped from it. */
export const firstPageReceived = <List extends PagedIds>(list: List, page: Page): List => ({
  ...list,
  isLoading: false,
  fetched: true,
  error: false,
  hasMore: sentLength(page) === list.limit,
  skip: list.limit,
  items: [...new Set(idsOf(page))],
});

export const firstPageFailed = <List extends PagedIds>(list: List): List => ({
  ...list,
  isLoading: false,
  fetched: false,
  error: true,
});

export const nextPageRequested = <List extends PagedIds>(list: List): List => ({
  ...list,
  isLoading: true,
  error: false,
});

export const nextPageReceived = <List extends PagedIds>(list: List, page: Page): List => ({
  ...list,
  isLoading: false,
  hasMore: sentLength(page) === list.limit,
  skip: list.skip + list.limit,
  items: withNewIds(list.items, page),
});

export const nextPageFailed = <List extends PagedIds>(list: List): List => ({
  ...list,
  isLoading: false,
  error: true,
});

/** The dishes of each restaurant or the products of each brand that was opened, by its id. */
export type ListsByOwner<List> = Readonly<Record<string, List>>;

export const changedList = <List>(
  lists: ListsByOwner<List>,
  owner: string,
  emptyOne: NoInfer<List>,
  change: (list: List) => List,
): ListsByOwner<List> => ({ ...lists, [owner]: change(getEntry(lists, owner) ?? emptyOne) });

/** The search for the dish or product that a new review is about. */
export interface ItemSearch extends PagedIds {
  /** The restaurant or brand whose dishes or products are searched. */
  _id: string;
  query: string;
}

export const emptySearch: ItemSearch = { ...emptyList, _id: '', query: '' };

/** `_id` stays as it is until an answer names another restaurant or brand. */
export const searchStarted = (search: ItemSearch): ItemSearch => ({
  ...search,
  isLoading: true,
  fetched: false,
  error: false,
  items: [],
});
