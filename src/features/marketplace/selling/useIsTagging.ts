import { useState } from 'react';

import { useAppSelector } from '@/state/hooks';
import type { TypedTag } from '@/state/typedTag';

/**
 * Whether a hashtag or a user name is being typed, so that suggestions replace the header. After a search has failed,
 * this is false until another one succeeds.
 */
export function useIsTagging({ tagType, tagText }: TypedTag): boolean {
  const { error, fetched } = useAppSelector(({ hashtags, users }) => (tagType === '#' ? hashtags : users).comment);
  const [hadError, setHadError] = useState(false);
  const hasFailed = !fetched && (hadError || error);
  if (hasFailed !== hadError) setHadError(hasFailed);
  return tagType !== '' && tagText !== '' && !hasFailed;
}
