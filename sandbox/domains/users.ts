import { changedList } from '../frame/changedList';
import { chosenFields, numberOf, pageOf } from '../frame/parameters';
import { found, Refusal } from '../frame/Refusal';
import { memberOf, ownerOf, type SandboxApp, viewerOf } from '../frame/viewer';
import { personCard, userRecord, viewerRecord } from '../records/people';
import type { Person } from '../world/rows/people';
import type { World } from '../world/World';

/** What a member may write about themself; nothing else of their record can be changed this way. */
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
const profileFields = [
  ...bioFields,
  'avatar',
  'interests',
  'preferredPartner',
  'store',
] as const satisfies (keyof Person)[];

/** Writes the given members of the body; a dotted key ("store.name") reaches into a member. */
function write(person: Person, body: Record<string, unknown>, allowed: readonly (keyof Person)[]): void {
  for (const [path, value] of Object.entries(body)) {
    const [key = '', inner] = path.split('.');
    const field = allowed.find((name) => name === key);
    if (!field) continue;
    if (inner === undefined) Object.assign(person, { [field]: value });
    else if (Object.hasOwn(person.store, inner)) Object.assign(person.store, { [inner]: value });
  }
}

export function register(app: SandboxApp, world: World): void {
  const { people } = world;
  const personOf = (idOrName: string) =>
    found(people.get(idOrName) ?? people.find(({ username }) => username === idOrName), 'member');

  /** Members whose user name begins with a text. */
  app.get('/api/v1/users', (c) => {
    if (c.req.query('query') !== 'text') throw new Refusal(400, 'Unknown query');
    const text = (c.req.query('text') ?? '').trim().toLowerCase();
    return c.json(pageOf(c, people.filter(({ username }) => username.toLowerCase().startsWith(text)).map(personCard)));
  });

  app.get('/api/v1/users/minimal/:idOrName', (c) => {
    const person = personOf(c.req.param('idOrName'));
    const viewer = viewerOf(c);
    return c.json(
      chosenFields(c, person === viewer ? viewerRecord(world, person) : userRecord(world, person, viewer)),
    );
  });

  app.put('/api/v1/users/update/bio', async (c) => {
    const viewer = memberOf(c);
    const body = await c.req.json();
    if (
      body.email !== undefined &&
      people.find(({ _id, email }) => email === body.email && _id !== viewer._id)
    ) {
      return c.json({ err: 'This address belongs to another member' });
    }
    write(viewer, body, bioFields);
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
    Object.assign(memberOf(c), { appOS, appVersion, appBuild });
    return c.json({ success: true });
  });

  app.on(['POST', 'DELETE'], '/api/v1/users/:id/follow', (c) => {
    const viewer = memberOf(c);
    const { _id } = personOf(c.req.param('id'));
    if (_id === viewer._id) throw new Refusal(400, 'Nobody follows themself');
    viewer.followedUsers = changedList(viewer.followedUsers, _id, c.req.method === 'POST' ? 'add' : 'remove');
    return c.json({ success: true });
  });

  app.patch('/api/v2/users/:id', async (c) => {
    const viewer = ownerOf(c, c.req.param('id'));
    const body = await c.req.json();
    if (Object.keys(body).length === 0) throw new Refusal(400, 'There is nothing to change');
    write(viewer, body, profileFields);
    return c.json({ data: viewerRecord(world, viewer) });
  });

  app.get('/api/v2/users/:id/blockedUsers', (c) => {
    const { blockedUsers } = ownerOf(c, c.req.param('id'));
    const limit = numberOf(c, 'limit', 20);
    const start = (numberOf(c, 'page', 1) - 1) * limit;
    const users = people.pick(blockedUsers).slice(start, start + limit);
    return c.json({
      data: { users: users.map(({ _id: id, username, avatar }) => ({ id, username, avatar })) },
    });
  });
}
