import type { IncomingHttpHeaders } from 'node:http';
import { isIP } from 'node:net';

const hostnameOf = (address: string): string =>
  URL.canParse(address) ? new URL(address).hostname.replace(/^\[|\]$|\.$/g, '') : '';

/** `isIP` excludes names that only begin like an address, such as "127.0.0.1.example.com". */
const isThisMachine = (name: string): boolean =>
  name === 'localhost' || name === '::1' || (isIP(name) === 4 && name.startsWith('127.'));

/**
 * Whether a foreign web page sends the request, from the developer's own browser. The name of its server may even lead
 * to this machine (DNS rebinding), so the host has to be an IP address or a local name.
 */
export function isForeign({ host, origin }: IncomingHttpHeaders): boolean {
  const asked = hostnameOf(`http://${host}`);
  if (!isThisMachine(asked) && !isIP(asked) && !asked.endsWith('.local')) return true;
  if (origin === undefined) return false;
  const from = hostnameOf(origin);
  return from !== asked && !isThisMachine(from);
}
