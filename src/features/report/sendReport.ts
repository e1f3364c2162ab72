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
  /** The reason, with the details that the reporter has added. */
  remarks: string;
}

/** The last word of the type, such as "restaurant" for "editRestaurant". */
const itemKeyOf = (type: ReportType): string => (/[A-Z]?[a-z]+$/.exec(type)?.[0] ?? type).toLowerCase();

/** Sends a report to the moderators. Rejects if it did not arrive. */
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
