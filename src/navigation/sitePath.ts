import { parseAddress } from '@/app/utils/parseAddress';

/** The path and query of an address of the web site. */
interface SitePath {
  /** The decoded parts of the path. */
  words: string[];
  query: URLSearchParams;
}

function decode(part: string): string | undefined {
  try {
    const word = decodeURIComponent(part);
    return /^\.+$|[/\\\p{Cc}]/u.test(word) ? undefined : word;
  } catch {
    return undefined;
  }
}

const areWords = (words: (string | undefined)[]): words is string[] => !words.includes(undefined);

/**
 * Reads an address of the web site as a browser would. Everything in the app uses this: two readings that differ would
 * let through what only one of them has checked. Nothing for a path that no page of the site can have.
 */
export function readSitePath(path: string): SitePath | undefined {
  const address = parseAddress(`https://site.invalid/${path}`);
  if (!address) return undefined;
  const { pathname, searchParams, hash } = address;
  const words = pathname.split('/').filter(Boolean).map(decode);
  if (!areWords(words)) return undefined;
  // The part after "#" is ignored, except for a hashtag that was shared with its sign.
  const isHashtag = words.length === 1 && pathname.endsWith('/hashtags/') && !hash.startsWith('#:');
  const tag = isHashtag && decode(hash.slice(1));
  return { words: tag ? [...words, tag] : words, query: searchParams };
}
