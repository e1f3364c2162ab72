import { createContext, use } from 'react';

import { useAppNavigation } from '@/navigation/useAppNavigation';

import { leadsSomewhere, openLink, type LinkSource } from '../openLink';

export const LinkSourceContext = createContext<LinkSource>({});

/** The `onPress` of a link; undefined for an address that cannot be opened, whose link is drawn like plain text. */
export function useLink(url: string): (() => void) | undefined {
  const navigation = useAppNavigation();
  const source = use(LinkSourceContext);
  return leadsSomewhere(url) ? () => openLink(navigation, { ...source, url }) : undefined;
}
