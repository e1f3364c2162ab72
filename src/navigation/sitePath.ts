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
 * Reads an address as a browser would. Whoever looks at one does it through this: where two readings differ, one of them
 * lets through what only the other has checked. Nothing for a path that no page of the site can have.
 */
export function readSitePath(path: string): SitePath | undefined {
  const address = parseAddress(`https://site.invalid/${path}`);
  if (!address) return undefined;
  const { pathname, searchParams, hash } = address;
  const words = pathname.split('/').filter(Boolean).map(decode);
  if (!areWords(words)) return undefined;
  // What follows a "#" names a place on the page, which means nothing here, except for a hashtag shared with its sign.
  const isHashtag = words.length === 1 && pathname.endsWith('/hashtags/') && !hash.startsWith('#:');
  const tag = isHashtag && decode(hash.slice(1));
  return { words: tag ? [...words, tag] : words, query: searchParams };
}
