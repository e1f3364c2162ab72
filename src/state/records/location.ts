/** Where the phone is according to its IP address. */
export interface IpLocation {
  city: string;
  region: string;
  countryCode: string;
  position: { lat: number; lng: number };
  /** The whole answer of the geolocation service. */
  json: object;
}

export interface CountryRecord {
  /** ISO 3166 alpha-2. */
  code: string;
  name: string;
  /** The name that the maps service gives to places there, if it is a different one. */
  google?: string;
}
