import type { IncomingHttpHeaders } from 'node:http';
import { isIP } from 'node:net';

const hostnameOf = (address: string): string =>
  URL.canParse(address) ? new URL(address).hostname.replace(/^\[|\]$|\.$/g, '') : '';

/** Names may begin like an address. */
const isThisMachine = (name: string): boolean =>
  name === 'localhost' || name === '::1' || (isIP(name) === 4 && name.startsWith('127.'));

/**
 * Whether a page of somebody else asks, out of the developer's own browser. Such a page may also have made its own name
 * lead here, so that it seems to be at home: numbers, and the names of a local network, lead nowhere else.
 */
export function isForeign({ host, origin }: IncomingHttpHeaders): boolean {
  const asked = hostnameOf(`http://${host}`);
  if (!isThisMachine(asked) && !isIP(asked) && !asked.endsWith('.local')) return true;
  if (origin === undefined) return false;
  const from = hostnameOf(origin);
  return from !== asked && !isThisMachine(from);
}
