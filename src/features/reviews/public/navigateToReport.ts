import { NavigationService } from '@/navigation/NavigationService';
import { ROUTE_NAMES } from '@/navigation/routes';
import type { AppThunk } from '@/state/types';
import { selectViewer } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

interface Subject {
  /** The record that is reported, and which reasons suit it. */
  item: object;
  type?: string;
  previousScreen: string;
  /** Of the event. */
  data: Record<string, unknown>;
}

/** Opens the one report screen for a record; a second call brings it to the front with the new one. */
export const navigateToReport =
  ({ item, type, previousScreen, data }: Subject): AppThunk =>
  (_, getState) => {
    const viewer = selectViewer(getState());
    const { REPORT } = ROUTE_NAMES;
    NavigationService.navigate({ name: REPORT, key: REPORT, params: { item, type, viewer, previousScreen } });
    void sendEvent({ event: EVENT_NAMES.report.initiateReport, data });
  };
