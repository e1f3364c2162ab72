export interface Destination {
  latitude: number;
  longitude: number;
  /** What the map apps write beside the pin. */
  title: string;
  /** Closes the choice between several map apps. */
  cancelText: string;
}

/** Shows a place in the phone's own map apps, where people plan their way. */
export type OpenMapApps = (destination: Destination) => Promise<void>;
