import { linkPreview } from '@/platform/linkPreview';
import type { LinkPreview } from '@/platform/linkPreview.types';
import { links } from '@/platform/links';

import { parseAddress } from './parseAddress';

const label = '[A-Za-z\\d_-]+';
/** Brackets and quotes may come directly before a link; after any other character, it is only a part of a word. */
const wordStart = '(?<=(?:^|\\s)[\\p{Ps}\\p{Pi}\\p{Pf}"\'`<]{0,3})';
/** Without a scheme, "a.b" is more often a slip than a site. */
const longerName = `(?:[A-Za-z\\d_-]{3,}|${label}\\.${label})`;
/** All lower or all upper case: "good.That" is no site, but lacks the space after a sentence. */
const ending = '(?:[a-z]{2,6}|[A-Z]{2,6})';
const bareSite = `${wordStart}${longerName}(?:\\.${label})*\\.${ending}\\b(?!@)`;
const siteWithScheme = '[Hh][Tt]{2}[Pp][Ss]?://(?:[\\p{L}\\p{M}\\p{N}_-]+\\.)+[A-Za-z]{2,}\\b';

/** Japanese and Chinese words follow an address without a space. */
const letter = '[-\\p{Script=Latin}\\d@%_+~#&/=$]';
/** Punctuation belongs to an address only if more of the address follows, brackets only if they are closed. */
const inside = `(?:${letter}|[.,:;!?*'|]+(?=[(\\[]|${letter}))`;
const afterSite = `(?::\\d+)?(?:/|[?#](?=${letter}))(?:${inside}|\\(${inside}*\\)|\\[${inside}*\\])*`;

/** A web address in a text, with or without its scheme. */
export const URL_REGEX = new RegExp(`(?:${siteWithScheme}|${bareSite})(?:${afterSite})?`, 'gu');

/** The links in a text, each once, in the order in which they appear. */
export function getValidLinks(text: string | null | undefined): string[] {
  const found = (text ?? '').split(/\s+/).flatMap((word) => word.match(URL_REGEX)?.[0] ?? []);
  return [...new Set(found)];
}

export function getURLWithProtocol(address: string, useHttp = false): string {
  if (/^https?:\/\//i.test(address)) return address;
  return `${useHttp ? 'http' : 'https'}://${address}`;
}

export const removeURLProtocol = (address: string): string => address.replace(/^(?:\w+:)?\/\//, '');

/** An empty text is fine: it means that there is no address. */
export function isValidHttpUrl(text: string | null | undefined): boolean {
  if (!text) return true;
  return ['http:', 'https:'].includes(parseAddress(text)?.protocol ?? '');
}

/** The link preview of a page; empty if the page cannot be read. */
export async function getPreview({ url }: { url?: string | null }): Promise<{ data: Partial<LinkPreview> }> {
  if (!url) return { data: {} };
  const read = (useHttp: boolean) => linkPreview.preview(getURLWithProtocol(url, useHttp));
  try {
    return { data: await read(false).catch(() => read(true)) };
  } catch {
    return { data: {} };
  }
}

/**
 * Opens an address that somebody else wrote: a web page or, if the options allow it, a mail, a call or the phone's app
 * store. Does nothing for any other address, or if the system cannot open it.
 */
export async function openWebAddress(
  address: string | null | undefined,
  { alsoMailAndPhone = false, alsoStores = false } = {},
): Promise<void> {
  if (!address) return;
  const isAllowed =
    /^https?:\/\//i.test(address) ||
    (alsoMailAndPhone && /^(mailto|tel):/i.test(address)) ||
    (alsoStores && /^(itms-apps|market):/i.test(address));
  if (!isAllowed) return;
  try {
    await links.open(address);
  } catch {
    // Nothing on this phone opens it.
  }
}
