import { useState } from 'react';

import { useAppSelector } from '@/state/hooks';
import type { TypedTag } from '@/state/typedTag';

/**
 * Whether somebody is typing a hashtag or a user name, for which suggestions take the place of the header. After a search
 * that has failed they do so only when they are there.
 */
export function useIsTagging({ tagType, tagText }: TypedTag): boolean {
  const { error, fetched } = useAppSelector(({ hashtags, users }) => (tagType === '#' ? hashtags : users).comment);
  const [hadError, setHadError] = useState(false);
  const hasFailed = !fetched && (hadError || error);
  if (hasFailed !== hadError) setHadError(hasFailed);
  return tagType !== '' && tagText !== '' && !hasFailed;
}
