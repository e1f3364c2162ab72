import { http } from '@/api/http';
import { toQuery } from '@/api/query';
import { config } from '@/app/config';
import { fetchRows } from '@/services/fetchRows';
import type { ArticleRecord } from '@/state/records/article';
import type { CollectionRecord } from '@/state/records/collection';
import type { ReviewRecord } from '@/state/records/review';

import { inOrderOf } from './inOrderOf';

export const LIKED_PAGE_SIZE = 15;

/** The reviews that the viewer has applauded. */
export async function getLikedReviews(skip: number): Promise<ReviewRecord[]> {
  const { data } = await http.get(`${config.api.users}liked-reviews?${toQuery({ skip, limit: LIKED_PAGE_SIZE })}`);
  return data;
}

export async function getArticles(ids: readonly string[]): Promise<ArticleRecord[]> {
  const { data } = await http.get(`${config.api.articles}query/${toQuery({ in: ids.join(), limit: LIKED_PAGE_SIZE })}`);
  return inOrderOf(ids, data);
}

interface ListRow {
  id: string;
  userId: string;
  name: string;
  /** The address of its cover. */
  image?: string;
  likesCount?: number;
}

/** User names by member id. Undefined after an error: lists are then shown without their owner's name. */
async function fetchUsernames(rows: ListRow[]): Promise<Map<string, string> | undefined> {
  const id = [...new Set(rows.map(({ userId }) => userId))].join();
  if (!id) return new Map();
  const query = { fields: 'id,username', id };
  const users = await fetchRows<{ id: string; username: string }>(config.api.v2.users, query).catch(() => undefined);
  return users && new Map(users.map((user) => [user.id, user.username]));
}

/** Whether the owner's name could not be loaded. */
export const lacksOwnerName = ({ user }: CollectionRecord): boolean => user?.username === undefined;

/** Lists, with only the fields that their cards show. */
export async function getLists(ids: readonly string[]): Promise<CollectionRecord[]> {
  const rows = await fetchRows<ListRow>(config.api.v2.collections, {
    fields: 'id,userId,name,image,likesCount',
    id: ids.join(),
    size: LIKED_PAGE_SIZE,
  });
  const usernames = await fetchUsernames(rows);
  const lists = rows.map(({ id, userId, image, ...row }) => ({
    ...row,
    _id: id,
    // An empty name means that the owner is gone, a missing one that the names could not be loaded.
    user: { _id: userId, username: usernames && (usernames.get(userId) ?? '') },
    image: image ? { path: image } : undefined,
  }));
  return inOrderOf(ids, lists);
}
