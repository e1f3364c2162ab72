import type { MemberRecord, UserRecord } from '@/state/records/user';

import type { ReportType } from './reportReasons';

/** The fields that the reports need. Any may be missing, if the screen before did not know them. */
export interface ReportedItem {
  _id?: string;
  name?: string;
  username?: string;
  user?: MemberRecord;
}

/** Route params may contain anything. */
export const parseReportedItem = (item: unknown): ReportedItem => Object(item) as ReportedItem;

/** The member who can be blocked: the reported one, or a post's author. Undefined if an address gave only an id. */
export function getUserFromReportItem(item: ReportedItem, type: ReportType): Partial<UserRecord> | undefined {
  const author = ['review', 'generalPost', 'salesPost'].includes(type) ? item.user : undefined;
  const member = type === 'user' ? item : author;
  return member?.username ? member : undefined;
}
