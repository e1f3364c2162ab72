import type { Row } from '../Table';

export interface Partner extends Row {
  name: string;
  logo?: string;
  /** A partner without a region is not offered yet. */
  region?: string;
  country: string;
  location: string;
  description: string;
  status: 'active' | 'paused';
  coordinates: { latitude: number; longitude: number };
  /** The listing through which more can be given. */
  donationListing?: string;
}

/** Impact credits that a member has given to a partner, or a share of the company that they have got (`addShare`). */
export interface Redemption extends Row {
  user: string;
  partner: string;
  amount: number;
  status: 'pending' | 'donated';
  /** The review that has earned the share. */
  review?: string;
  createdAt: string;
  updatedAt: string;
}

/** One day of a member’s private impact diary. */
export interface DiaryEntry extends Row {
  user: string;
  year: number;
  month: number;
  day: number;
  text: string | null;
}
