import { createContext, use, useMemo, type ReactNode } from 'react';

import type { config } from '@/app/config';
import { screens } from '@/tracking/vocabulary';

/** Where a card is shown. The parts of a card and its events read this from the context, not from props. */
export interface CardContext {
  /** The analytics key of the screen that shows the card. Pages that open from the card get it as `previousScreen`. */
  screen: string;
  /** The card's index in its list; -1 outside of a list. */
  index: number;
  feedType?: keyof typeof config.feedTypes;
}

const Context = createContext<CardContext>({ screen: '', index: -1 });

export const useCardContext = (): CardContext => use(Context);

/** The fields that analytics events get from the context. Outside of a list or a feed they are left out. */
export const cardEventData = ({ index, feedType }: CardContext) => ({
  ...(feedType && { feed_type: feedType }),
  ...(index > -1 && { list_index: index }),
});

/** The analytics name of a screen, by its key. Signals and a few events need the name. */
export const screenName = (screen: string): string => {
  const name: unknown = Object.hasOwn(screens, screen) ? screens[screen as keyof typeof screens] : undefined;
  return typeof name === 'string' ? name : screen;
};

interface ProviderProps extends Omit<CardContext, 'index'> {
  index?: number;
  children: ReactNode;
}

export function CardContextProvider({ screen, index = -1, feedType, children }: ProviderProps) {
  const value = useMemo(() => ({ screen, index, feedType }), [screen, index, feedType]);
  return <Context value={value}>{children}</Context>;
}
