import { useEffect, useState } from 'react';

import { findHits, type Hit } from '@/platform/hostedSearch';

interface Search {
  index: string;
  /** Not empty. */
  query: string;
  countryCode?: string;
}

const HITS = 10;

interface Found<Fields> {
  search: string;
  /** Nothing when the search could not be reached. */
  hits?: Hit<Fields>[];
}

/** The best hits while somebody types: the old ones stay until the new ones are there, and late answers do not count. */
export function useHits<Fields>({ index, query, countryCode }: Search) {
  const [tries, setTries] = useState(0);
  const [found, setFound] = useState<Found<Fields>>();
  const search = [query, countryCode, tries].join('\n');

  useEffect(() => {
    let isOver = false;
    const show = (hits?: Hit<Fields>[]) => {
      if (!isOver) setFound({ search, hits });
    };
    findHits<Fields>({ index, query, hitsPerPage: HITS, filter: { 'location.countryCode': countryCode } }).then(
      show,
      () => show(),
    );
    return () => {
      isOver = true;
    };
  }, [index, query, countryCode, search]);

  const isAnswered = found?.search === search;
  return {
    hits: found?.hits ?? [],
    isSearching: !isAnswered,
    hasFailed: isAnswered && !found.hits,
    retry: () => setTries(tries + 1),
  };
}
