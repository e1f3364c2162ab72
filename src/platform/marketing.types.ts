/** The key-value pairs of a campaign, which say where a click leads. */
export type CampaignPairs = Record<string, string | undefined>;

type Attributes = Record<string, unknown>;

/** The marketing platform: who the user is, what they do, and the campaigns that they are shown. */
export interface Marketing {
  initialise(appKey: string): void;

  setUserUniqueId(id: string): void;
  setUserName(username: string): void;
  setUserEmail(email: string | undefined): void;
  setUserFirstName(name: string | undefined): void;
  setUserAttribute(name: string, value: unknown): void;
  /** The date as ISO 8601 text. */
  setUserDateAttribute(name: string, date: string): void;
  /** Whatever is tracked from now on belongs to nobody, until the next `setUserUniqueId`. */
  logOut(): void;

  /** `dates` are attributes too, as ISO 8601 texts that campaigns can compare. */
  trackEvent(name: string, attributes?: Attributes, dates?: Record<string, string>): void;

  showInAppCampaigns(): void;
  /** Each kind of click has one listener: a new one replaces the former. */
  onInAppCampaignClicked(listener: (pairs?: CampaignPairs) => void): void;
  onPushClicked(listener: (payload?: CampaignPairs) => void): void;

  /** Android: hands over this device's push token, and the pushes that are campaigns. */
  passPushToken(token: string): void;
  passPushPayload(payload: Record<string, unknown>): void;
  /** iOS: lets the platform send to this device. */
  registerForPush(): void;
}
