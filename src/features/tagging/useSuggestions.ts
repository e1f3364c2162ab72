import { useEffect, useEffectEvent, useState } from 'react';

import { findHits } from '@/platform/hostedSearch';
import { getHashtags } from '@/services/hashtags';
import { useAppSelector } from '@/state/hooks';
import type { MentionSuggestion } from '@/state/records/mentionSuggestion';
import { selectViewer } from '@/state/users/selectors';

import type { PartType } from './public/parts';

/** What is being typed behind "@" or "#". */
export interface Lookup {
  trigger: PartType['trigger'];
  keyword: string;
}

const nobody: string[] = [];
const nothing: MentionSuggestion[] = [];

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
 * Looks for what the person may mean, once they pause. Nothing is given until the answer for this very word is there;
 * `end` hears when there is none: because the word names nobody and nothing, or because the search was out of reach.
 */
export function useSuggestions(
  { trigger, keyword }: Lookup,
  pause: number,
  end: (isFruitless: boolean) => void,
): MentionSuggestion[] {
  const blocked = useAppSelector((state) => selectViewer(state).blockedUsers) ?? nobody;
  const endLookup = useEffectEvent(end);
  const [found, setFound] = useState<Lookup & { suggestions: MentionSuggestion[] }>();

  useEffect(() => {
    if (!keyword) return undefined;
    let isOver = false;
    const timer = setTimeout(async () => {
      const search = trigger === '#' ? getHashtags(keyword) : findMembersAndBrands(keyword, blocked);
      const suggestions = await search.catch(() => undefined);
      if (isOver) return;
      if (suggestions?.length) setFound({ trigger, keyword, suggestions });
      else endLookup(suggestions !== undefined);
    }, pause);
    return () => {
      isOver = true;
      clearTimeout(timer);
      setFound(undefined);
    };
  }, [trigger, keyword, blocked, pause]);

  return found?.trigger === trigger && found.keyword === keyword ? found.suggestions : nothing;
}
