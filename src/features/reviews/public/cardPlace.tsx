import { createContext, use, useMemo, type ReactNode } from 'react';

import type { config } from '@/app/config';
import { screens } from '@/tracking/vocabulary';

/** Where a card is shown. The parts of a card and its events read this from the context, not from props. */
export interface CardPlace {
  /** The analytics key of the screen that shows the card; pages opened from the card have it as their previous one. */
  screen: string;
  /** In its list, from 0; -1 outside of one. */
  index: number;
  feedType?: keyof typeof config.feedTypes;
}

const CardPlaceContext = createContext<CardPlace>({ screen: '', index: -1 });

export const useCardPlace = (): CardPlace => use(CardPlaceContext);

/** The place in the form that events have. Outside of a list or a feed its fields are left out. */
export const placeData = ({ index, feedType }: CardPlace) => ({
  ...(feedType && { feed_type: feedType }),
  ...(index > -1 && { list_index: index }),
});

/** Signals and a few events have the screen's analytics name in place of its key. */
export const screenName = (screen: string): string => {
  const name: unknown = Object.hasOwn(screens, screen) ? screens[screen as keyof typeof screens] : undefined;
  return typeof name === 'string' ? name : screen;
};

export function CardPlaceProvider({ screen, index, feedType, children }: CardPlace & { children: ReactNode }) {
  const place = useMemo(() => ({ screen, index, feedType }), [screen, index, feedType]);
  return <CardPlaceContext value={place}>{children}</CardPlaceContext>;
}
