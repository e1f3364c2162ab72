/*
 * Answers requests about members: searching them, reading and changing profiles, following, and
 * listing who is blocked. Each route first finds out who is asking, then works directly on the
 * rows of the world, so a change needs no separate step to save it. Both routes for editing a
 * profile test a new e-mail address themselves and then share `change`, which checks the values,
 * writes the allowed fields and updates the login.
 */
import { countriesObj, getCountryCode } from '@/state/countries';
import type { Identity } from '@/state/records/user';

import { changedList } from '../frame/changedList';
import { chosenFields, numberOf, pageOf } from '../frame/parameters';
import { found, Refusal } from '../frame/Refusal';
import { memberOf, ownerOf, type SandboxApp, viewerOf } from '../frame/viewer';
import { isBlocked, personCard, userRecord, viewerRecord } from '../records/people';
import { accountWithEmail, isEmailAddress } from '../world/identities';
import type { Person } from '../world/rows/people';
import { tell } from '../world/tell';
import type { World } from '../world/World';

/** The fields that members can change through "update/bio". All others are ignored. */
const bioFields = [
  'name',
  'email',
  'description',
  'website',
  'homeCountryCode',
  'identity',
  'language',
  'currency',
  'appLanguage',
  'receivesEmails',
  'referralCode',
  'latitude',
  'longitude',
] as const satisfies (keyof Person)[];
/**
 * Having `store` here also lets keys such as "store.name" through, which "update/bio" skips.
 */
const profileFields = [
  ...bioFields,
  'avatar',
  'interests',
  'preferredPartner',
  'store',
] as const satisfies (keyof Person)[];

/**
 * Compared as exact texts, so "Vegan" alone is refused.
 */
const identities: Identity[] = ['vegan / plant-based', 'vegetarian', 'flexitarian', 'pescatarian', 'omnivore'];

/** Members who have not chosen an identity or a country send an empty text. */
function check({ identity, home, homeCountryCode }: Record<string, unknown>): void {
  if (identity && !identities.includes(identity as Identity)) throw new Refusal(400, 'Nobody knows this identity');
  // `home` is a country's name and `homeCountryCode` its code; either may be left out. `hasOwn`
  // keeps inherited names such as "toString" from passing as a country.
  const isKnown =
    (!home || getCountryCode(String(home))) &&
    (!homeCountryCode || Object.hasOwn(countriesObj, String(homeCountryCode)));
  if (!isKnown) throw new Refusal(400, 'Nobody knows this country');
}

/** Writes the allowed fields of the body. A dotted key, such as "store.name", changes one field inside `store`. */
function write(person: Person, body: Record<string, unknown>, allowed: readonly (keyof Person)[]): void {
  // Turns a country's name into its code. It is spread before the body, so a `homeCountryCode`
  // that was sent as well wins. `home` itself is not an allowed field and is skipped below.
  const home = typeof body.home === 'string' && { homeCountryCode: getCountryCode(body.home) ?? '' };
  for (const [path, value] of Object.entries({ ...home, ...body })) {
    // "store.name" gives the key "store" and the inner name "name"; a plain "name" has no inner
    // part.
    const [key = '', inner] = path.split('.');
    const field = allowed.find((name) => name === key);
    if (!field) continue;
    if (inner === undefined) Object.assign(person, { [field]: value });
    else if (Object.hasOwn(person.store, inner)) Object.assign(person.store, { [inner]: value });
  }
}

export function register(app: SandboxApp, world: World): void {
  const { accounts, people } = world;
  // Takes an id or a user name. Members who are gone are treated like unknown ones and lead to a
  // 404.
  const personOf = (idOrName: string) =>
    found(
      people.find(({ _id, username, isGone }) => !isGone && (_id === idOrName || username === idOrName)),
      'member',
    );

  /** Whether an e-mail address is valid, and belongs to nobody else. */
  const isUsable = ({ accountId }: Person, email: unknown) => {
    // The owner may be the member's own account, so sending the unchanged address again is fine.
    const owner = accountWithEmail(world, email);
    return isEmailAddress(email) && (!owner || owner._id === accountId);
  };

  /** Changes a profile. With a new e-mail address, the member also has to log in with that. */
  function change(viewer: Person, body: Record<string, unknown>, allowed: readonly (keyof Person)[]): void {
    // Has to come before `write`, so that a refused request leaves the profile as it was.
    check(body);
    write(viewer, body, allowed);
    const account = accounts.get(viewer.accountId);
    // Reads the address that `write` has just stored, so it has to come after it. The callers have
    // already tested it with `isUsable`.
    if (account && 'email' in body) account.email = viewer.email.trim().toLowerCase();
  }

  /** Members whose user name begins with a text, without those who are blocked. */
  app.get('/api/v1/users', (c) => {
    if (c.req.query('query') !== 'text') throw new Refusal(400, 'Unknown query');
    const text = (c.req.query('text') ?? '').trim().toLowerCase();
    // Filters before the page is cut, so hidden members leave no gaps in it. Without a text
    // everybody else fits, as every name begins with an empty one.
    const fitting = people.filter(
      ({ _id, isGone, username }) => !isGone && !isBlocked(viewerOf(c), _id) && username.toLowerCase().startsWith(text),
    );
    return c.json(pageOf(c, fitting).map((person) => ({ ...personCard(person), identity: person.identity })));
  });

  app.get('/api/v1/users/minimal/:idOrName', (c) => {
    const viewer = viewerOf(c);
    const person = personOf(c.req.param('idOrName'));
    // The same status as for an unknown member.
    if (viewer && isBlocked(person, viewer._id)) throw new Refusal(404, 'For this viewer there is no such member');
    // Compares the rows themselves, not their ids, so `viewerOf` has to hand out the row that
    // `people` holds.
    return c.json(chosenFields(c, person === viewer ? viewerRecord(world, person) : userRecord(world, person, viewer)));
  });

  app.put('/api/v1/users/update/bio', async (c) => {
    const viewer = memberOf(c);
    const body = await c.req.json();
    // Unlike the PATCH route below, this answers with status 200 and an `err`, so clients have to
    // look into the body.
    if ('email' in body && !isUsable(viewer, body.email)) return c.json({ err: 'This address cannot be used' });
    change(viewer, body, bioFields);
    return c.json({ success: true });
  });

  app.put('/api/v1/users/update/avatar', async (c) => {
    const viewer = memberOf(c);
    const { avatar } = await c.req.json();
    if (!avatar) throw new Refusal(400, 'The avatar is missing');
    viewer.avatar = avatar;
    return c.json({ success: true });
  });

  app.put('/api/v1/users/update/appDetails', async (c) => {
    const { appOS, appVersion, appBuild } = await c.req.json();
    // Only these three are taken from the body. One that was not sent is overwritten with
    // undefined.
    Object.assign(memberOf(c), { appOS, appVersion, appBuild });
    return c.json({ success: true });
  });

  app.on(['POST', 'DELETE'], '/api/v1/users/:id/follow', (c) => {
    const viewer = memberOf(c);
    const { _id } = personOf(c.req.param('id'));
    // Compares ids after the lookup, because the path may hold the member's own user name instead.
    if (_id === viewer._id) throw new Refusal(400, 'Nobody follows themself');
    const isFollowed = c.req.method === 'POST';
    // `changedList` takes the id out before adding it, so following twice does not list a member
    // twice.
    viewer.followedUsers = changedList(viewer.followedUsers, _id, isFollowed ? 'add' : 'remove');
    if (isFollowed) tell(world, { type: 'followSuccess', sender: viewer._id, receiver: _id });
    return c.json({ success: true });
  });

  app.patch('/api/v2/users/:id', async (c) => {
    const viewer = ownerOf(c, c.req.param('id'));
    const body = await c.req.json();
    if (Object.keys(body).length === 0) throw new Refusal(400, 'There is nothing to change');
    if ('email' in body && !isUsable(viewer, body.email)) throw new Refusal(400, 'This address cannot be used');
    // The photos of a store are sent as ids, and answered as records.
    if (Array.isArray(body['store.images'])) body['store.images'] = world.pictures.pick(body['store.images']);
    change(viewer, body, profileFields);
    return c.json({ data: viewerRecord(world, viewer) });
  });

  app.get('/api/v2/users/:id/blockedUsers', (c) => {
    const { blockedUsers } = ownerOf(c, c.req.param('id'));
    const limit = numberOf(c, 'limit', 20);
    // Pages count from 1: page 3 with a limit of 20 starts at 40 and ends before 60.
    const start = (numberOf(c, 'page', 1) - 1) * limit;
    const users = people.pick(blockedUsers).slice(start, start + limit);
    return c.json({
      data: { users: users.map(({ _id: id, username, avatar }) => ({ id, username, avatar })) },
    });
  });
}
