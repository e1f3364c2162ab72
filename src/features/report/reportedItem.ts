import type { MemberRecord, UserRecord } from '@/state/records/user';

import type { ReportType } from './reportReasons';

/** What all records have in common that can be reported, as far as the opener knew them. */
export interface ReportedItem {
  _id?: string;
  name?: string;
  username?: string;
  user?: MemberRecord;
}

/** Routes promise nothing of what is in them. */
export const reportedItemOf = (item: unknown): ReportedItem => Object(item) as ReportedItem;

/** The member behind what is reported: themselves, or the author of a post. An address tells nobody's name. */
export function getUserFromReportItem(item: ReportedItem, type: ReportType): Partial<UserRecord> | undefined {
  const author = ['review', 'generalPost', 'salesPost'].includes(type) ? item.user : undefined;
  const member = type === 'user' ? item : author;
  return member?.username ? member : undefined;
}
