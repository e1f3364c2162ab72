import { StackActions } from '@react-navigation/native';

import type { ScreenName, ScreenParams } from '@/navigation/screenParams';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { sendEvent } from '@/tracking/analytics';

/** Where a row stands. Every kind of row gets these props. */
export interface RowPlace {
  /** The analytics name of the screen. */
  screen: string;
  /** The name of the list's section. */
  section?: string;
  /** The index in the list; -1 for none. */
  index?: number;
}

export const sectionData = ({ section }: RowPlace, key = 'section') => (section ? { [key]: section } : {});

export const indexData = ({ index = -1 }: RowPlace) => (index > -1 ? { list_index: index } : {});

/** While a list is edited, a tap on what it holds must not lead away. */
export const opensPage = ({ screen }: RowPlace): boolean => screen !== '' && screen !== 'editCollection';

/** What a press opens, and what analytics is told of it. */
export interface Page<Name extends ScreenName> {
  name: Name;
  params: ScreenParams[Name] & object;
  event: string;
  data: Record<string, unknown>;
}

/** Opens the page of what a row shows, and tells analytics unless the screen has no name there. */
export function useOpenPage({ screen }: RowPlace) {
  const navigation = useAppNavigation();

  return <Name extends ScreenName>({ name, params, event, data }: Page<Name>): void => {
    if (screen) void sendEvent({ event, data: { screen_name: screen, ...data } });
    navigation.dispatch(StackActions.push(name, { ...params, previousScreen: screen }));
  };
}
