import { useEffect, useEffectEvent, useState } from 'react';

import { findHits } from '@/platform/hostedSearch';
import { clearSearch, findHashtag } from '@/services/mentions';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { MentionSuggestion } from '@/state/records/mentionSuggestion';
import type { AppThunk } from '@/state/types';
import { selectViewer } from '@/state/users/selectors';

import type { PartType } from './public/parts';

/** What is being typed after "@" or "#". */
export interface Lookup {
  trigger: PartType['trigger'];
  keyword: string;
}

const noBlockedUsers: string[] = [];

const findHashtags =
  (name: string): AppThunk<Promise<MentionSuggestion[]>> =>
  async (dispatch, getState) => {
    await dispatch(findHashtag(name));
    const { hasError, error, suggestions } = getState().mentions;
    if (hasError) throw error;
    return suggestions;
  };

/** The search does not know who asks, so it is told whom they have blocked. */
async function findMembersAndBrands(query: string, without: string[]): Promise<MentionSuggestion[]> {
  const hits = await findHits<Omit<MentionSuggestion, 'id'>>({
    index: 'prod_TAGGABLES',
    query,
    hitsPerPage: 10,
    without,
  });
  return hits.map(({ objectID, ...hit }) => ({ id: objectID, ...hit }));
}

/**
 * Searches for suggestions when typing pauses. Returns undefined until the results for this very word are there.
 * `onResult` gets their number, or undefined if the search has failed.
 */
export function useSuggestions(
  { trigger, keyword }: Lookup,
  pause: number,
  onResult: (asked: Lookup, count?: number) => void,
): MentionSuggestion[] | undefined {
  const dispatch = useAppDispatch();
  const blocked = useAppSelector((state) => selectViewer(state).blockedUsers) ?? noBlockedUsers;
  const reportResult = useEffectEvent(onResult);
  const [found, setFound] = useState<Lookup & { suggestions: MentionSuggestion[] }>();

  useEffect(() => {
    if (!keyword) return undefined;
    let isOver = false;
    const timer = setTimeout(async () => {
      const search = trigger === '#' ? dispatch(findHashtags(keyword)) : findMembersAndBrands(keyword, blocked);
      const suggestions = await search.catch(() => undefined);
      if (isOver) return;
      if (suggestions) setFound({ trigger, keyword, suggestions });
      reportResult({ trigger, keyword }, suggestions?.length);
    }, pause);
    return () => {
      isOver = true;
      clearTimeout(timer);
      setFound(undefined);
      dispatch(clearSearch());
    };
  }, [dispatch, trigger, keyword, blocked, pause]);

  return found?.trigger === trigger && found.keyword === keyword ? found.suggestions : undefined;
}
