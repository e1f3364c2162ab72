import type { Row } from '../Table';

export interface Partner extends Row {
  name: string;
  logo?: string;
  /** One without a region is not offered yet. */
  region?: string;
  country: string;
  location: string;
  description: string;
  status: 'active' | 'paused';
  coordinates: { latitude: number; longitude: number };
  /** The listing through which more can be given. */
  donationListing?: string;
}

/** A gift of impact credits. */
export interface Redemption extends Row {
  user: string;
  partner: string;
  amount: number;
  status: 'pending' | 'donated';
  /** The review that has earned it. */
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
