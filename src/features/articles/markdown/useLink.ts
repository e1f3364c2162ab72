import { createContext, use } from 'react';

import { useAppNavigation } from '@/navigation/useAppNavigation';

import { leadsSomewhere, openLink, type LinkPlace } from '../openLink';

export const LinkPlaceContext = createContext<LinkPlace>({});

/** The `onPress` of a link; undefined for an address that cannot be opened, whose link is drawn like plain text. */
export function useLink(url: string): (() => void) | undefined {
  const navigation = useAppNavigation();
  const place = use(LinkPlaceContext);
  return leadsSomewhere(url) ? () => openLink(navigation, { ...place, url }) : undefined;
}
