/*
 * Accepts a token only if the issuer in its claims is `chat`. A missing token is refused with code
 * 5, an unfit one with 40.
 */
import { readToken } from '../frame/tokens';
import type { World } from '../world/World';
import { chatError } from './chatError';

/** The user to whom a chat token belongs. */
export function userOfToken(world: World, token: string | undefined): string {
  const claims = token ? readToken(world, token) : undefined;
  if (claims?.iss !== 'chat') throw chatError(401, token ? 40 : 5, 'The token is missing, unknown or has run out');
  return claims.sub;
}
