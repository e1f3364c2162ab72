import { http } from '@/api/http';
import { config } from '@/app/config';
import { device } from '@/platform/device';
import type { AppThunk } from '@/state/types';
import { selectViewer } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import type { ReportedItem } from './reportedItem';
import type { ReportType } from './reportReasons';

interface Report {
  item: ReportedItem;
  type: ReportType;
  /** The reason, with what the reporter adds to it. */
  remarks: string;
}

/** "editRestaurant" is about a restaurant. */
const itemKeyOf = (type: ReportType): string => (/[A-Z]?[a-z]+$/.exec(type)?.[0] ?? type).toLowerCase();

/** Tells the moderators about something; it rejects when they do not hear of it. */
export const sendReport =
  ({ item, type, remarks }: Report): AppThunk<Promise<void>> =>
  async (_, getState) => {
    const { name = '', email = '' } = selectViewer(getState());
    const key = itemKeyOf(type);
    const label = key.charAt(0).toUpperCase() + key.slice(1);
    const itemName = (type === 'user' && item.username) || item.name;
    const text = [
      `Name: ${name}.`,
      `Email: ${email}.`,
      ...(itemName ? [`${label} name: ${itemName}.`] : []),
      `${label} ID: ${item._id}.`,
      `Remarks: ${remarks}`,
    ].join(' ');

    void sendEvent({
      event: EVENT_NAMES.report.createReport,
      data: { entity_type: type, entity_id: item._id, report_reason: remarks },
    });
    await http.post(config.api.reports, { [key]: item, type, text, platform: device.os });
  };
