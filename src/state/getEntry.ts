/** Reads only own properties: tags and ids come from outside, and "constructor" may be one. */
export const getEntry = <Entry>(map: Readonly<Record<string, Entry>> | undefined, key: string): Entry | undefined =>
  map && Object.hasOwn(map, key) ? map[key] : undefined;
