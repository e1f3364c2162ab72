import type { REGIONS } from '@/app/constants/regions';

import type { Reference } from './reference';
import type { ReviewRecord } from './review';
import type { MemberRecord } from './user';

/** The viewer's impact credits, in US dollars. */
export interface ImpactSummary {
  /** Not given yet. */
  impactCredits: number;
  totalDonations: number;
  totalPendingDonations: number;
}

/** A charity that members give their impact credits to. */
export interface PartnerRecord {
  _id: string;
  name: string;
  /** The path of a picture. */
  logo?: string;
  region?: keyof typeof REGIONS;
  country?: string;
  location?: string;
  description?: string;
  /** Only "active" partners can be given credits. */
  status?: string;
  coordinates?: { latitude: number; longitude: number };
  /** The listing through which members can give more. */
  donationListing?: Pick<ReviewRecord, '_id'>;
}

type Time = string | number;

/** A gift of impact credits to one partner. */
export interface RedemptionRecord {
  partnerId: string;
  amount: number;
  /** "pending" until the partner has it. */
  status?: string;
  user?: Reference<Partial<MemberRecord>>;
  createdAt?: Time;
  updatedAt?: Time;
}

/** What all members together have given. */
export interface RedemptionStats {
  totalDonated: number;
  partnerCount: number;
  /** In milliseconds. */
  lastFetchedDate: number;
}

/** One day of the private impact diary. */
export interface DiaryEntryRecord {
  /** A day without a saved note has none. */
  id?: string;
  year: number;
  /** From 1 to 12. */
  month: number;
  day: number;
  text: string | null;
  /** Midnight of that day where the phone is; the app adds it. */
  date: Date;
}
