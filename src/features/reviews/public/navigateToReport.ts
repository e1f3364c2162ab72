import { NavigationService } from '@/navigation/NavigationService';
import { ROUTE_NAMES } from '@/navigation/routes';
import type { AppThunk } from '@/state/types';
import { selectViewer } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

interface Subject {
  /** The record that is reported. `type` decides which reasons are offered. */
  item: object;
  type?: string;
  previousScreen: string;
  /** The data of the analytics event. */
  data: Record<string, unknown>;
}

/** Opens the report screen. There is only one: if it is open already, it gets the new record and comes to the front. */
export const navigateToReport =
  ({ item, type, previousScreen, data }: Subject): AppThunk =>
  (_, getState) => {
    const viewer = selectViewer(getState());
    const { REPORT } = ROUTE_NAMES;
    NavigationService.navigate({ name: REPORT, key: REPORT, params: { item, type, viewer, previousScreen } });
    void sendEvent({ event: EVENT_NAMES.report.initiateReport, data });
  };
