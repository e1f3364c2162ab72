import { useEffect, useState } from 'react';

import { findHits, type Hit } from '@/platform/hostedSearch';

interface Search {
  index: string;
  /** Must not be empty. */
  query: string;
  countryCode?: string;
}

const HITS = 10;

interface Found<Fields> {
  search: string;
  /** Undefined if the search has failed. */
  hits?: Hit<Fields>[];
}

/** Searches while somebody types. Old hits stay until new ones arrive, and late answers to earlier searches are ignored. */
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
