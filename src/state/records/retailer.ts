/** A shop or web store that sells products. */
export interface RetailerRecord {
  id: string;
  name: string;
  website?: string;
  /** A web store. */
  isOnline?: boolean;
  /** Where it sells, as ISO 3166 alpha-2 codes. */
  countryCodes?: string[];
}

/** A shop near the viewer that has a certain product. */
export interface RetailerOutletRecord {
  _id: string;
  name: string;
  address?: string;
  /** The path of a picture. */
  retailerLogo?: string;
  latitude?: number;
  longitude?: number;
  /** In kilometres from the position in the request. */
  distance?: number;
}
