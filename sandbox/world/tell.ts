import type { TaggedEntity } from '@/state/records/review';

import type { Notification } from './rows/people';
import type { World } from './World';

type News = Omit<Notification, '_id' | 'createdAt'>;

/** Adds an entry to a member's activity list. It replaces an earlier one that says the same. */
export function tell({ clock, newId, notifications }: World, news: News): void {
  if (news.sender === news.receiver) return;
  const isSame = (one: Notification) => Object.entries(news).every(([key, value]) => one[key as keyof News] === value);
  const earlier = notifications.find(isSame);
  if (earlier) notifications.remove(earlier._id);
  notifications.add({ _id: newId(), ...news, createdAt: clock.iso() });
}

/** Adds an entry to the activity list of every member whom a text mentions. */
export function tellMentioned(
  world: World,
  taggedEntities: readonly TaggedEntity[] = [],
  news: Omit<News, 'receiver'>,
): void {
  for (const { id, type } of taggedEntities) if (id && type === 'user') tell(world, { ...news, receiver: id });
}
