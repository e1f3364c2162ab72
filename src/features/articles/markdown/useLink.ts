import { createContext, use } from 'react';

import { useAppNavigation } from '@/navigation/useAppNavigation';

import { canBeOpened, openLink, type LinkSource } from '../openLink';

export const LinkSourceContext = createContext<LinkSource>({});

/** The `onPress` of a link. Undefined if its address cannot be opened: such a link is drawn like plain text. */
export function useLink(url: string): (() => void) | undefined {
  const navigation = useAppNavigation();
  const source = use(LinkSourceContext);
  return canBeOpened(url) ? () => openLink(navigation, { ...source, url }) : undefined;
}
