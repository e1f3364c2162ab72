/** Where the phone is by its network address. */
export interface IpLocation {
  city: string;
  region: string;
  countryCode: string;
  position: { lat: number; lng: number };
  /** The whole answer of the service that knows. */
  json: object;
}

export interface CountryRecord {
  /** ISO 3166 alpha-2. */
  code: string;
  name: string;
  /** The name that the maps service gives to places there, where it is another one. */
  google?: string;
}
