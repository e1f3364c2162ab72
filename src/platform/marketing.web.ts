/*
 * Stands in for the marketing platform in the browser: calls are handed to a recorder under the
 * name of their method. The two click registrations are not recorded but keep their listener,
 * which `clickCampaign` calls later.
 */
import type { CampaignPairs, Marketing } from './marketing.types';
import { createRecorder } from './browser/recorder';

type Listener = (pairs?: CampaignPairs) => void;

export const marketingRecorder = createRecorder();
const { record } = marketingRecorder;

/**
 * Has one place for each kind of click, so a new listener replaces the former. Until one is
 * registered, `clickCampaign` does nothing.
 */
const listeners: { inApp?: Listener; push?: Listener } = {};

/** Simulates a click on a campaign that was shown in the app or sent as a push. */
export const clickCampaign = (kind: 'inApp' | 'push', pairs?: CampaignPairs): void => listeners[kind]?.(pairs);

export const marketing: Marketing = {
  initialise: (appKey) => record('initialise', appKey),
  setUserUniqueId: (id) => record('setUserUniqueId', id),
  setUserName: (username) => record('setUserName', username),
  setUserEmail: (email) => record('setUserEmail', email),
  setUserFirstName: (name) => record('setUserFirstName', name),
  setUserAttribute: (name, value) => record('setUserAttribute', name, value),
  setUserDateAttribute: (name, date) => record('setUserDateAttribute', name, date),
  logOut: () => record('logOut'),
  // Omitted attributes and dates are recorded as empty objects, so an event with only a name still
  // gives three arguments.
  trackEvent: (name, attributes = {}, dates = {}) => record('trackEvent', name, attributes, dates),
  showInAppCampaigns: () => record('showInAppCampaigns'),
  onInAppCampaignClicked: (listener) => {
    listeners.inApp = listener;
  },
  onPushClicked: (listener) => {
    listeners.push = listener;
  },
  passPushToken: (token) => record('passPushToken', token),
  passPushPayload: (payload) => record('passPushPayload', payload),
  registerForPush: () => record('registerForPush'),
};
