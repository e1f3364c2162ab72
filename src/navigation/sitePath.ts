import { parseAddress } from '@/app/utils/parseAddress';

/** The path and query of an address of the web site. */
interface SitePath {
  /** The decoded parts of the path. */
  segments: string[];
  query: URLSearchParams;
}

/** Decodes a part of a path. Undefined if the result could change the path: dots, slashes and control characters. */
function decode(part: string): string | undefined {
  try {
    const segment = decodeURIComponent(part);
    return /^\.+$|[/\\\p{Cc}]/u.test(segment) ? undefined : segment;
  } catch {
    return undefined;
  }
}

const areValid = (segments: (string | undefined)[]): segments is string[] => !segments.includes(undefined);

/**
 * Parses an address of the web site as a browser does. Use nothing else for this: if two parsers disagreed, an address
 * could pass the check of one and open something else with the other. Undefined if no page can have such a path.
 */
export function readSitePath(path: string): SitePath | undefined {
  const address = parseAddress(`https://site.invalid/${path}`);
  if (!address) return undefined;
  const { pathname, searchParams, hash } = address;
  const segments = pathname.split('/').filter(Boolean).map(decode);
  if (!areValid(segments)) return undefined;
  // The part after "#" is ignored, except for a hashtag that was shared with its sign. ("#:" marks words on a page.)
  const isHashtag = segments.length === 1 && pathname.endsWith('/hashtags/') && !hash.startsWith('#:');
  const tag = isHashtag && decode(hash.slice(1));
  return { segments: tag ? [...segments, tag] : segments, query: searchParams };
}
