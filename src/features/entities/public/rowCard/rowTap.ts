import { StackActions } from '@react-navigation/native';

import type { ScreenName, ScreenParams } from '@/navigation/screenParams';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { sendEvent } from '@/tracking/analytics';

/** Where a row is shown. Every kind of row gets these props. */
export interface RowContext {
  /** The analytics name of the screen. */
  screen: string;
  /** The name of the list's section. */
  section?: string;
  /** The index in the list; -1 for none. */
  index?: number;
}

export const sectionData = ({ section }: RowContext, key = 'section') => (section ? { [key]: section } : {});

export const indexData = ({ index = -1 }: RowContext) => (index > -1 ? { list_index: index } : {});

/** Whether a press on a row may open its page. While a list is being edited, this would lead away from the form. */
export const canOpenPage = ({ screen }: RowContext): boolean => screen !== '' && screen !== 'editCollection';

/** The page that a press opens, and the event for analytics. */
export interface Page<Name extends ScreenName> {
  name: Name;
  params: ScreenParams[Name] & object;
  event: string;
  data: Record<string, unknown>;
}

/** Returns a function that opens a page, and reports the press if the screen has a name in analytics. */
export function useOpenPage({ screen }: RowContext) {
  const navigation = useAppNavigation();

  return <Name extends ScreenName>({ name, params, event, data }: Page<Name>): void => {
    if (screen) void sendEvent({ event, data: { screen_name: screen, ...data } });
    navigation.dispatch(StackActions.push(name, { ...params, previousScreen: screen }));
  };
}
