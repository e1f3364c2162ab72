/** Where partners work, in the order in which they are listed. */
export const REGIONS = {
  International: 'International',
  Africa: 'Africa',
  'Asia Pacific': 'Asia Pacific',
  Europe: 'Europe',
  'Middle East': 'Middle East',
  'North America': 'North America',
  'South America': 'South America',
} as const;

/** Countries that measure in miles and feet. */
export const imperialSystemCountries: readonly string[] = [
  'AI',
  'AG',
  'BB',
  'KY',
  'GU',
  'GG',
  'IM',
  'JE',
  'IE',
  'PR',
  'GB',
  'US',
];
