import { parseAddress } from '@/app/utils/parseAddress';

/** The parsed address, or null if it is not a valid address of the web. */
function parseWebAddress(address: string): URL | null {
  const url = parseAddress(address);
  return url && ['http:', 'https:'].includes(url.protocol) ? url : null;
}

/** Whether two addresses have the same scheme, host and port. Just the same beginning is not enough. */
export function isSameOrigin(address: string, other: string): boolean {
  const [first, second] = [parseWebAddress(address), parseWebAddress(other)];
  return first !== null && first.origin === second?.origin;
}

const bareHost = /^[\p{L}\d-]+(\.[\p{L}\d-]+)+(:\d+)?([/?#]|$)/u;

/** Turns what people write as an address, such as "shop.example", into one that can be loaded; else undefined. */
export function toWebAddress(text: string | null | undefined): string | undefined {
  const trimmed = text?.trim() ?? '';
  const address = bareHost.test(trimmed) ? `https://${trimmed}` : trimmed;
  return parseWebAddress(address) ? address : undefined;
}

export const hostOf = (address: string): string | undefined => parseWebAddress(address)?.hostname;

/** For reports and analytics: queries and fragments carry log-in codes, names and positions. */
export const withoutQuery = (address: string): string => address.replace(/[?#].*$/s, '');

const trackingQuery = 'utm_source=zorvela&utm_campaign=brandLinks&utm_medium=app';

/** Adds parameters that tell a shop where its visitor comes from, unless the address has such parameters already. */
export function withTracking(address: string): string {
  if (address.includes('utm_source')) return address;
  const [, page = '', fragment = ''] = /^([^#]*)(.*)$/s.exec(address) ?? [];
  return `${page}${page.includes('?') ? '&' : '?'}${trackingQuery}${fragment}`;
}
