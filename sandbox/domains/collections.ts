/*
 * Serves collections: reading, following, liking and editing them, and short rows for pages that
 * show many. Changing routes first fetch the collection and check its owner, then test the whole
 * input, and only then write, mostly through `change`. An entry holds just a type, the id of the
 * saved entity and a note, and the entity is looked up when it is needed. Follows and likes are
 * kept with the members, so the numbers in the short rows are counted from `people`.
 */
import { changedList } from '../frame/changedList';
import { listOf, numberOf, pageOf } from '../frame/parameters';
import { found, Refusal } from '../frame/Refusal';
import { memberOf, ownerOf, type SandboxApp, type SandboxContext, viewerOf } from '../frame/viewer';
import { collectionRecord, entryRecord, savedEntity, wholeEntryRecord } from '../records/collections';
import { pictureOf } from '../records/common';
import { isBlocked } from '../records/people';
import { slugIdOf } from '../world/ids';
import type { Collection } from '../world/rows/posts';
import { tell } from '../world/tell';
import type { World } from '../world/World';

/**
 * Refuses anything but a string with a visible character. The name is only tested here, so spaces
 * around it are kept.
 */
function checkName(name: unknown): void {
  if (typeof name !== 'string' || !name.trim()) throw new Refusal(400, 'The collection has no name');
}

export function register(app: SandboxApp, world: World): void {
  const { clock, collections, newId, people } = world;
  const collectionAt = (c: SandboxContext) => found(collections.at(c.req.param('id') ?? ''), 'collection');

  /** Answers with these collections, without those of members whom the viewer has blocked. */
  function listed(c: SandboxContext, rows: Collection[]) {
    const viewer = viewerOf(c);
    const visible = rows.filter(({ user }) => !isBlocked(viewer, user));
    return c.json(visible.map((row) => collectionRecord(world, row, viewer)));
  }

  /** The collection at the request's path. Only its owner may change it. */
  function ownCollection(c: SandboxContext): Collection {
    const collection = collectionAt(c);
    // Called only for its check, which ends the request if the viewer is not the owner.
    ownerOf(c, collection.user);
    return collection;
  }

  // Finds an entry within this collection only, so the id of an entry elsewhere is refused as
  // unknown.
  const entryOf = (collection: Collection, id: string) =>
    found(
      collection.items.find(({ _id }) => _id === id),
      'entry',
    );

  // Writes into the existing row and sets the time of the last change. Changes to name, notes or
  // entries have to go through here to keep that time right.
  function change(collection: Collection, fields: Partial<Collection>): void {
    Object.assign(collection, fields, { lastManagedAt: clock.iso() });
  }

  /**
   * Removes entries. If the cover was among them, the answer contains a new one, from the first remaining entry.
   */
  function removeEntries(collection: Collection, ids: string[], isCoverImage: boolean): Response {
    // Ids that are not in the collection are ignored. The new list has to be in place before the
    // next line picks the first remaining entry.
    change(collection, { items: collection.items.filter(({ _id }) => !ids.includes(_id)) });
    const [first] = collection.items;
    // The client tells whether the cover was removed. Once the collection is empty this no longer
    // matters, and the cover is cleared in any case.
    if (first && !isCoverImage) return Response.json({ success: true });
    // Becomes undefined if no entry is left or if the saved entity is not found.
    collection.image = first && savedEntity(world, first.type, first.entity)?.image;
    return Response.json({ success: true, image: pictureOf(collection.image) });
  }

  app.get('/api/v1/collections', (c) => {
    const { query, user, username } = c.req.query();
    if (query !== 'user' && query !== 'username') throw new Refusal(400, 'Unknown query');
    // `query` decides whether the owner is looked up by id or by user name.
    const owner = people.find((person) => (query === 'user' ? person._id === user : person.username === username));
    return listed(
      c,
      collections.filter((collection) => collection.user === found(owner, 'member')._id),
    );
  });

  // Has to stand before the route with `:id`, which would otherwise take `follow` for an id.
  app.get('/api/v1/collections/follow', (c) => listed(c, collections.pick(listOf(c, 'collections'))));

  app.get('/api/v1/collections/:id', (c) => c.json(collectionRecord(world, collectionAt(c), viewerOf(c))));

  /** Only the ids of the entries, in their order. */
  app.get('/api/v1/collections/:id/items', (c) => c.json({ items: collectionAt(c).items.map(({ _id }) => _id) }));

  app.get('/api/v1/collectionItems', (c) => {
    const collection = found(collections.at(c.req.query('collection') ?? ''), 'collection');
    // Entries for which no record can be made are left out, so the list can be shorter than the
    // collection.
    return c.json(collection.items.flatMap((entry) => wholeEntryRecord(world, collection, entry) ?? []));
  });

  // Following and liking work alike. They differ in the member's list that changes and in the
  // message to the owner.
  for (const [action, list, notification] of [
    ['following', 'followedCollections', 'followCollectionSuccess'],
    ['likes', 'likedCollections', 'likeCollectionSuccess'],
  ] as const) {
    app.put(`/api/v1/collections/:id/${action}`, async (c) => {
      const viewer = memberOf(c);
      const { _id, user } = collectionAt(c);
      const { type } = await c.req.json();
      viewer[list] = changedList(viewer[list], _id, type);
      // The owner hears of a new follow or like, but not of its end.
      if (type === 'add') tell(world, { type: notification, sender: viewer._id, receiver: user, collection: _id });
      return c.json({ success: true });
    });
  }

  app.post('/api/v1/collections', async (c) => {
    const { _id: user } = memberOf(c);
    const { name } = await c.req.json();
    checkName(name);
    const _id = newId();
    const row = { _id, slugId: slugIdOf(_id), name, description: '', tags: [], user, items: [] };
    const collection = collections.add({ ...row, lastManagedAt: clock.iso() });
    return c.json({ success: true, collection: { _id, name: collection.name, user } });
  });

  app.post('/api/v1/collectionItems', async (c) => {
    const { collectionID, type, isFirst, ...rest } = await c.req.json();
    const collection = found(collections.at(String(collectionID)), 'collection');
    ownerOf(c, collection.user);
    // The id stands under the name of the type: `{ type: 'dish', dish: id }` is read as
    // `rest['dish']`.
    const entity = found(savedEntity(world, type, rest[type]), type);
    // Compares entities, not entries, because each entry gets an id of its own.
    if (collection.items.some((entry) => entry.entity === entity._id)) {
      throw new Refusal(400, 'The collection has this already');
    }
    const entry = { _id: newId(), type, entity: entity._id, note: '' };
    // The cover changes only if the client sends `isFirst`. Otherwise the spread adds no `image`,
    // and the present one stays.
    change(collection, { items: [...collection.items, entry], ...(isFirst && { image: entity.image }) });
    return c.json({ success: true, item: entryRecord(collection, entry) });
  });

  app.put('/api/v1/collections/:id/removeItem', async (c) => {
    const collection = ownCollection(c);
    const { collectionItemID, isCoverImage } = await c.req.json();
    // Refuses an unknown entry, which `removeEntries` would pass over in silence.
    const { _id } = entryOf(collection, collectionItemID);
    return removeEntries(collection, [_id], isCoverImage);
  });

  app.put('/api/v1/collections/:id/delete-items', async (c) => {
    const collection = ownCollection(c);
    const { itemsMarkedForDeletion, isCoverImage } = await c.req.json();
    if (!Array.isArray(itemsMarkedForDeletion)) throw new Refusal(400, 'It is missing what to remove');
    return removeEntries(collection, itemsMarkedForDeletion, isCoverImage);
  });

  app.put('/api/v1/collections/:id/reorder', async (c) => {
    const collection = ownCollection(c);
    const { updatedItemsObjId: order = [] } = (await c.req.json()) as { updatedItemsObjId?: string[] };
    // The request contains only ids. The entries with their notes come from the stored collection.
    const known = new Map(collection.items.map((entry) => [entry._id, entry]));
    // Unknown ids are refused before the number of ids is compared.
    const items = order.map((id) => found(known.get(id), 'entry'));
    // With four entries stored, a list of three ids ends here.
    if (items.length !== known.size) throw new Refusal(400, 'Some entries have no place in this order');
    change(collection, { items });
    return c.json({ success: true });
  });

  /** An edit without a description or tags empties them, but changes only the notes that it contains. */
  app.put('/api/v1/collections/:id', async (c) => {
    const collection = ownCollection(c);
    const { name, description = '', tags = [], collectionItems = [] } = await c.req.json();
    checkName(name);
    if (!Array.isArray(tags) || tags.length > 5) throw new Refusal(400, 'A collection has five tags at most');
    const notes = new Map<string, string>();
    // Looks up each entry before anything is written, so a note for an unknown one leaves the
    // collection unchanged.
    for (const { _id, note } of collectionItems) notes.set(entryOf(collection, _id)._id, note);
    // Builds new entries instead of changing the stored ones. A note that was sent replaces the
    // old one even if it is empty, as `??` falls back only on null or undefined.
    const items = collection.items.map((entry) => ({ ...entry, note: notes.get(entry._id) ?? entry.note }));
    change(collection, { name, description, tags, items });
    return c.json({ success: true });
  });

  app.delete('/api/v1/collections/:id', (c) => {
    const { _id } = ownCollection(c);
    collections.remove(_id);
    // Members keep ids of collections in these two lists, so a deleted one has to be taken out of
    // both for everybody.
    for (const person of people) {
      person.followedCollections = person.followedCollections.filter((id) => id !== _id);
      person.likedCollections = person.likedCollections.filter((id) => id !== _id);
    }
    return c.json({ success: true });
  });

  // For pages that show many collections: these rows have only the fields that are needed there.

  app.get('/api/v2/collections', (c) => {
    const ids = listOf(c, 'id');
    // With ids, the route returns those collections with picture and likes. Without ids, it goes
    // on to a list of the most followed ones, which has the ids of their entries instead.
    if (ids.length > 0) {
      const visible = collections.pick(ids).filter(({ user }) => !isBlocked(viewerOf(c), user));
      // Blocked members' collections are gone before the cut, so they take up none of the 10
      // default places.
      const data = visible.slice(0, numberOf(c, 'size', 10)).map(({ _id: id, user: userId, name, image }) => {
        const likesCount = people.filter(({ likedCollections }) => likedCollections.includes(id)).length;
        return { id, userId, name, image: pictureOf(image)?.path, likesCount };
      });
      // `size` is the number of rows returned, which can be less than what was asked for.
      return c.json({ data, size: data.length });
    }
    const countries = listOf(c, 'countryCodes');
    const viewer = viewerOf(c);
    // Leaves out empty collections and those of blocked members. The country is that of the
    // owner's home, and without any country in the request all of them pass.
    const isWanted = ({ user, items }: Collection) =>
      items.length > 0 &&
      !isBlocked(viewer, user) &&
      (countries.length === 0 || countries.includes(people.get(user)?.homeCountryCode ?? ''));
    const followersOf = ({ _id }: Collection) =>
      people.filter(({ followedCollections }) => followedCollections.includes(_id)).length;
    // Sorts before the page is cut, so that the pages continue each other from the most followed
    // collection down.
    const mostFollowed = collections.filter(isWanted).sort((a, b) => followersOf(b) - followersOf(a));
    const data = pageOf(c, mostFollowed).map(({ _id, user, items, name }) => ({
      id: _id,
      userId: user,
      name,
      collectionItems: items.map((entry) => entry._id),
    }));
    return c.json({ data });
  });

  app.get('/api/v2/collections/items', (c) => {
    const wanted = listOf(c, 'id');
    // The request names entries without their collections, so all collections are searched. A dish
    // entry comes out as `{ collectionId, type: 'dish', dishId }`, with the name of the last key
    // made from the type.
    const data = [...collections].flatMap(({ _id: collectionId, items }) =>
      items
        .filter(({ _id }) => wanted.includes(_id))
        .map(({ type, entity }) => ({ collectionId, type, [`${type}Id`]: entity })),
    );
    return c.json({ data });
  });

  app.get('/api/v2/users', (c) => {
    const data = people.pick(listOf(c, 'id')).map(({ _id, username }) => ({ id: _id, username }));
    return c.json({ data });
  });

  // Pairs each path with the type under which `savedEntity` finds its records. The routes return
  // nothing but pictures.
  for (const [path, type] of [
    ['restaurants', 'restaurant'],
    ['brands/products', 'product'],
    ['brands', 'brand'],
  ] as const) {
    app.get(`/api/v2/${path}`, (c) => {
      // Unknown ids are dropped, so there can be fewer rows than ids.
      const entities = listOf(c, 'id').flatMap((id) => savedEntity(world, type, id) ?? []);
      return c.json({ data: entities.map(({ image }) => ({ image: pictureOf(image) })) });
    });
  }
}
