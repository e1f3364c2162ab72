import type { Person } from '../world/rows/people';
import type { World } from '../world/World';

interface Claims {
  /** Who issued it: the sign-in service, or the product's own log-in for itself or for the chat service. */
  iss: 'sign-in' | 'api' | 'chat';
  /** The account at the sign-in service, the member, or their name in the chat. */
  sub: string;
  email?: string;
  /** When the user signed in at the sign-in service, in seconds. A renewed token keeps the time. */
  auth_time?: number;
  /** How often the account's tokens had been revoked when this one was issued. */
  revocations?: number;
}

const encode = (value: unknown) => Buffer.from(JSON.stringify(value)).toString('base64url');

/** An unsigned JSON web token: it outlives a restart of the sandbox, and everybody can read it. */
export function issueToken({ clock }: World, claims: Claims, lifetime: number): string {
  const iat = Math.floor(clock.now() / 1000);
  return `${encode({ alg: 'none', typ: 'JWT' })}.${encode({ ...claims, user_id: claims.sub, iat, exp: iat + lifetime })}.`;
}

const month = 30 * 24 * 3600;

/** The token of the API's own log-in. */
export const apiToken = (world: World, { _id }: Person): string => issueToken(world, { iss: 'api', sub: _id }, month);

/** The claims of a token, unless it is invalid or has expired. */
export function readToken({ clock }: World, token: string): Claims | undefined {
  try {
    const claims = JSON.parse(Buffer.from(token.split('.')[1] ?? '', 'base64url').toString());
    return claims.exp * 1000 > clock.now() ? claims : undefined;
  } catch {
    return undefined;
  }
}
