import { config } from '@/app/config';
import { analytics } from '@/platform/analytics';
import { appState } from '@/platform/appState';
import { crashReports } from '@/platform/crashReports';
import { marketing } from '@/platform/marketing';
import type { ViewerRecord } from '@/state/records/user';

import { quietly } from './quietly';

interface AnalyticsEvent {
  event?: string;
  /** Flat, with keys such as `screen_name` that mean the same in every event. */
  data?: Record<string, unknown> | null | false;
}

interface HistoryEntry {
  time: string;
  event?: string;
  data?: Record<string, unknown>;
}

const historyLength = 10;
let history: HistoryEntry[] = [];

function remember({ event, data }: AnalyticsEvent): void {
  const entry = { time: new Date().toISOString(), event, ...(data && { data }) };
  history = [entry, ...history].slice(0, historyLength);
}

/** The latest events, newest first, for error reports. */
export const getLatestHistory = (): HistoryEntry[] => [...history];

/** The service accepts no other characters, and at most 40. */
const analyticsName = (event: string) => event.replace(/\W+/g, '_').slice(0, 40);

export async function trackEventWithGoogleAnalytics({ event = '', data }: AnalyticsEvent): Promise<void> {
  await analytics.logEvent(analyticsName(event), data || undefined);
}

/**
 * Records what the user did. Callers need neither wait nor handle a failure: it is reported here, and rejects only for
 * those who await the promise.
 */
export function sendEvent({ event, data }: AnalyticsEvent): Promise<unknown> {
  const state = appState.current();
  if (!state || state === 'background') return Promise.resolve();
  remember({ event, data });
  if (!event) return Promise.resolve();
  // Callers get a list of results, although there is only one service.
  const sent = Promise.all([trackEventWithGoogleAnalytics({ event, data })]);
  sent.catch(() => crashReports.captureMessage('Event tracking failed')).catch(() => {});
  return sent;
}

/** Sends an event to the marketing platform, by a name from `MARKETING_EVENT_NAMES`. */
export function trackMoE(name: string, attributes: Record<string, unknown> = {}): void {
  quietly(() => marketing.trackEvent(name, attributes));
}

const isoDate = (date: string | undefined) => {
  const time = Date.parse(date ?? '');
  return Number.isNaN(time) ? undefined : new Date(time).toISOString();
};

/** Tells the marketing platform who the viewer is. */
export function trackUserProperties(viewer?: Partial<ViewerRecord>): void {
  if (!viewer?._id) return;
  const { _id, createdAt, approvedDonations } = viewer;
  const names = config.userAttributes.MoEngage;
  const signupDate = isoDate(createdAt);

  quietly(() => {
    marketing.setUserUniqueId(_id);
    marketing.setUserEmail(viewer.email);
    marketing.setUserAttribute(names.identity, viewer.identity);
    marketing.setUserFirstName(viewer.name);
    if (signupDate) marketing.setUserDateAttribute(names.signupDate, signupDate);
    const attributes = {
      [names.reviewCount]: viewer.reviews?.length ?? 0,
      [names.brandsFollowedCount]: viewer.followedBrands?.length ?? 0,
      [names.restaurantsFollowedCount]: viewer.followedRestaurants?.length ?? 0,
      [names.collectionsFollowedCount]: viewer.followedCollections?.length ?? 0,
      [names.donationsCount]: approvedDonations?.count,
      [names.donatedAmount]: approvedDonations?.amount,
      [names.appVersion]: config.app.version || '',
      [names.appBuild]: config.app.build || '',
      [names.homeCountry]: viewer.home || '',
      [names.homeCountryCode]: viewer.homeCountryCode || '',
    };
    for (const [name, value] of Object.entries(attributes)) marketing.setUserAttribute(name, value);
  });
}
