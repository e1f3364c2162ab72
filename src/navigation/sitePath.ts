import { parseAddress } from '@/app/utils/parseAddress';

/** An address of the web site, without the site. */
interface SitePath {
  /** The parts of its path, as people read them. */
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
 * Takes an address apart as a browser would, once for everybody who looks at it: two readings of one
 * address let through what only one of them has checked. Nothing for what no page of the site can have.
 */
export function readSitePath(path: string): SitePath | undefined {
  const address = parseAddress(`https://site.invalid/${path}`);
  if (!address) return undefined;
  const { pathname, searchParams, hash } = address;
  const words = pathname.split('/').filter(Boolean).map(decode);
  if (!areWords(words)) return undefined;
  // Behind the "#" stands a place on the page, which the app has not, but for hashtags that are shared as written.
  const isHashtag = words.length === 1 && pathname.endsWith('/hashtags/') && !hash.startsWith('#:');
  const tag = isHashtag && decode(hash.slice(1));
  return { words: tag ? [...words, tag] : words, query: searchParams };
}
