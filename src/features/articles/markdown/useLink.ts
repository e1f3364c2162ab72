import { createContext, use } from 'react';

import { useAppNavigation } from '@/navigation/useAppNavigation';

import { leadsSomewhere, openLink, type LinkPlace } from '../openLink';

export const LinkPlaceContext = createContext<LinkPlace>({});

/** What a press on a link does; nothing for a link that leads nowhere, which is drawn like any other words. */
export function useLink(url: string): (() => void) | undefined {
  const navigation = useAppNavigation();
  const place = use(LinkPlaceContext);
  return leadsSomewhere(url) ? () => openLink(navigation, { ...place, url }) : undefined;
}
