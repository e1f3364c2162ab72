/*
 * Passes the app's marketing calls on to the MoEngage library and hands the key-value pairs of
 * clicked campaigns to listeners. `initialise` comes first, since the later calls name the account
 * it was given.
 */
import MoEngage, { MoEProperties } from 'react-native-moengage';

import type { CampaignPairs, Marketing } from './marketing.types';

/**
 * Taken from the library's own signature, for the casts below.
 */
type Value = Parameters<typeof MoEngage.setUserAttribute>[1];

export const marketing: Marketing = {
  initialise: (appKey) => MoEngage.initialize(appKey),

  setUserUniqueId: (id) => MoEngage.identifyUser(id),
  setUserName: (username) => MoEngage.setUserName(username),
  // Attributes without a value are not passed on, since the library's native side cannot read them.
  setUserEmail: (email) => void (email && MoEngage.setUserEmailID(email)),
  // An empty name is left out as well, not only a missing one.
  setUserFirstName: (name) => void (name && MoEngage.setUserFirstName(name)),
  // Only null and undefined are left out here; 0, false and an empty text are passed on.
  setUserAttribute: (name, value) => void (value != null && MoEngage.setUserAttribute(name, value as Value)),
  setUserDateAttribute: (name, date) => MoEngage.setUserAttributeISODateString(name, date),
  logOut: () => MoEngage.logout(),

  trackEvent(name, attributes = {}, dates = {}) {
    const properties = new MoEProperties();
    for (const [key, value] of Object.entries(attributes)) properties.addAttribute(key, value as Value);
    // Dates are added separately, because the library sends them in a group of their own, apart
    // from the general attributes.
    for (const [key, date] of Object.entries(dates)) properties.addDateAttribute(key, date);
    MoEngage.trackEvent(name, properties);
  },

  showInAppCampaigns: () => MoEngage.showInApp(),
  onInAppCampaignClicked: (listener) =>
    MoEngage.setEventListener('inAppCampaignClicked', (click) => {
      // The library's types leave out what was clicked.
      const { action } = click as { action?: { keyValuePair?: CampaignPairs } };
      // The listener gets undefined if the click carries no action or no pairs.
      listener(action?.keyValuePair);
    }),
  onPushClicked: (listener) =>
    MoEngage.setEventListener('pushClicked', ({ data }) => listener(data.payload as unknown as CampaignPairs)),

  passPushToken: (token) => MoEngage.passFcmPushToken(token),
  passPushPayload: (payload) => MoEngage.passFcmPushPayload(payload),
  registerForPush: () => MoEngage.registerForPush(),
};
