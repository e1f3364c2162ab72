export interface Destination {
  latitude: number;
  longitude: number;
  /** The label of the pin. */
  title: string;
  /** The text of the button that closes the choice between map apps. */
  cancelText: string;
}

/** Shows a place in one of the phone's map apps, where people can get directions. */
export type OpenMapApps = (destination: Destination) => Promise<void>;
