import type { Context, Hono, MiddlewareHandler } from 'hono';

import { LOGGED_OUT_ACCESS_TOKEN } from '@/platform/sandboxDefaults';

import type { Person } from '../world/rows/people';
import type { World } from '../world/World';
import type { RecordedRequest } from './readRequest';
import { Refusal } from './Refusal';
import { readToken } from './tokens';

export interface Environment {
  Bindings: { record: RecordedRequest };
  Variables: { viewer: Person | undefined };
}

export type SandboxApp = Hono<Environment>;
export type SandboxContext = Context<Environment>;

/**
 * Refuses requests without a valid bearer token: the visitors', one of the API's own log-in, or an ID token of the
 * sign-in service. An account that the API does not know (somebody in the middle of signing up) counts as a visitor.
 */
export const checkToken =
  (world: World): MiddlewareHandler<Environment> =>
  async (c, next) => {
    const token = /^bearer (.+)$/i.exec(c.req.header('Authorization') ?? '')?.[1];
    if (!token) throw new Refusal(401, 'A bearer token is missing');
    if (token !== LOGGED_OUT_ACCESS_TOKEN) {
      const claims = readToken(world, token);
      if (!claims) throw new Refusal(401, 'The token is unknown or has run out');
      const { iss, sub } = claims;
      const person = iss === 'api' ? world.people.get(sub) : world.people.find(({ accountId }) => accountId === sub);
      const account = world.accounts.get(iss === 'sign-in' ? sub : person?.accountId);
      if (person?.isGone || (!person && !account)) throw new Refusal(401, 'The token belongs to nobody');
      if (account?.isDisabled) throw new Refusal(401, 'The account is disabled');
      c.set('viewer', person);
    }
    await next();
  };

/** The member who sends the request, unless it is a visitor. */
export const viewerOf = (c: SandboxContext): Person | undefined => c.get('viewer');

/** The member who sends the request. Visitors are refused. */
export function memberOf(c: SandboxContext): Person {
  const viewer = viewerOf(c);
  if (!viewer) throw new Refusal(403, 'Only members may do this');
  return viewer;
}

/** The member who sends the request. Anybody but the record's owner is refused. */
export function ownerOf(c: SandboxContext, ownerId: string | undefined): Person {
  const viewer = memberOf(c);
  if (viewer._id !== ownerId) throw new Refusal(403, 'This belongs to somebody else');
  return viewer;
}
