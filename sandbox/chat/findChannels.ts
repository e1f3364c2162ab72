/*
 * Answers channel queries in memory. Each of the viewer's channels is turned into a flat record of
 * facts, which the filter is tested on and the order is taken from, before one page is cut out. A
 * filter may nest conditions with `$and` and `$or`; a field or operator that is not known here is
 * refused with a chat error when the test reaches it.
 */
import type { ChatChannel } from '../world/rows/chat';
import type { World } from '../world/World';
import { CHANNEL_TYPE, cidOf } from './records';
import { chatError } from './chatError';
import { channelsOf, messagesIn, unreadIn } from './unread';

type Facts = Record<string, unknown>;

/**
 * The facts depend on the viewer: `muted`, `hidden` and the unread count differ between members of
 * one channel.
 */
function factsOf(world: World, channel: ChatChannel, viewer: string): Facts {
  const { _id, name, members, createdAt, mutedBy, hiddenFrom } = channel;
  // Undefined in a channel without messages. `last_updated` then falls back to the creation time,
  // while `last_message_at` stays undefined but remains a known field.
  const last = messagesIn(world, _id).at(-1)?.createdAt;
  const unread = unreadIn(world, channel, viewer);
  return {
    id: _id,
    cid: cidOf(_id),
    type: CHANNEL_TYPE,
    name,
    members,
    created_at: createdAt,
    last_message_at: last,
    last_updated: last ?? createdAt,
    updated_at: last ?? createdAt,
    muted: mutedBy.includes(viewer),
    hidden: hiddenFrom.includes(viewer),
    frozen: false,
    unread_count: unread,
    has_unread: unread > 0,
    member_count: members.length,
  };
}

/** Turns dates into numbers, since they come in several formats. */
const plain = (value: unknown): unknown => {
  // Only text that starts like 2024-05-01T is parsed, so 10:00:00Z and 10:00:00.000Z on that day
  // become equal. Other values come back as they are.
  const time = typeof value === 'string' && /^\d{4}-\d\d-\d\dT/.test(value) ? Date.parse(value) : NaN;
  return Number.isNaN(time) ? value : time;
};

const asList = (value: unknown): unknown[] => (Array.isArray(value) ? value : [value]);

const operators: Record<string, (fact: unknown, wanted: unknown) => boolean> = {
  // Lists are equal whatever their order: members b, a equal a, b, but not a, b, c.
  $eq: (fact, wanted) =>
    Array.isArray(wanted)
      ? [...asList(fact)].sort().join() === [...wanted].sort().join()
      : plain(fact) === plain(wanted),
  // For a fact that is a list, one common entry is enough: members a, b fit a wanted list of b, c.
  $in: (fact, wanted) => asList(fact).some((one) => asList(wanted).includes(one)),
  $gt: (fact, wanted) => fact !== undefined && Number(plain(fact)) > Number(plain(wanted)),
  $gte: (fact, wanted) => fact !== undefined && Number(plain(fact)) >= Number(plain(wanted)),
  $lt: (fact, wanted) => fact !== undefined && Number(plain(fact)) < Number(plain(wanted)),
  $lte: (fact, wanted) => fact !== undefined && Number(plain(fact)) <= Number(plain(wanted)),
  $exists: (fact, wanted) => (fact !== undefined) === wanted,
};

/**
 * All entries of a filter must hold, and an empty filter fits every channel.
 */
function fits(facts: Facts, filter: Facts): boolean {
  return Object.entries(filter).every(([field, wanted]) => {
    if (field === '$and') return (wanted as Facts[]).every((one) => fits(facts, one));
    if (field === '$or') return (wanted as Facts[]).some((one) => fits(facts, one));
    // Tests for the key and not for a value, since a known fact may be undefined.
    if (!(field in facts))
      throw chatError(400, 4, `QueryChannels failed with error: "${field} is no field of a channel"`);
    // A bare value, a list or null is short for `$eq`. An object holds operators that must all
    // hold, such as `$gt` 1 with `$lte` 5.
    const rules = wanted && typeof wanted === 'object' && !Array.isArray(wanted) ? wanted : { $eq: wanted };
    return Object.entries(rules).every(([name, value]) => {
      const test = operators[name];
      if (!test) throw chatError(400, 4, `QueryChannels failed with error: "${name} is no operator"`);
      return test(facts[field], value);
    });
  });
}

interface Query {
  filter_conditions?: Facts;
  sort?: { field: string; direction?: number }[];
  limit?: number;
  offset?: number;
}

/**
 * Missing values count as 0, so in ascending order a channel without messages comes before those
 * with a date in `last_message_at`.
 */
const compare = (one: unknown, other: unknown) => {
  const [a, b] = [plain(one) ?? 0, plain(other) ?? 0].map(Number) as [number, number];
  return a - b;
};

/** One page of the viewer's conversations that match a query. Hidden ones only come if the query asks for them. */
export function findChannels(world: World, viewer: string, query: Query): ChatChannel[] {
  const { filter_conditions: filter = {}, sort = [], limit = 10, offset = 0 } = query;
  if (limit > 30) throw chatError(400, 4, 'QueryChannels failed with error: "limit must be 30 or less"');
  const rules = sort.length > 0 ? sort : [{ field: 'last_updated', direction: -1 }];
  // Only the top level of the filter is searched for `hidden` or `cid`; inside `$and` they do not
  // lift the exclusion of hidden channels. The page is cut after sorting, so offset 10 and limit
  // 10 give the 11th to the 20th match.
  return channelsOf(world, viewer)
    .map((channel) => ({ channel, facts: factsOf(world, channel, viewer) }))
    .filter(({ facts }) => fits(facts, 'hidden' in filter || 'cid' in filter ? filter : { ...filter, hidden: false }))
    .sort((one, other) => {
      // The first field that differs decides. With values 5 and 3 and direction -1 the result is
      // -2, which puts 5 first.
      for (const { field, direction = 1 } of rules) {
        const order = compare(one.facts[field], other.facts[field]) * direction;
        if (order !== 0) return order;
      }
      return 0;
    })
    .slice(offset, offset + limit)
    .map(({ channel }) => channel);
}
