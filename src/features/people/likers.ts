import { isNotFound } from '@/api/errors';
import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { config } from '@/app/config';
import { byIds, bySkip, type FetchPage } from '@/components/longList/pages';
import type { UserRecord } from '@/state/records/user';

const PAGE_SIZE = 20;

async function membersAt(path: string): Promise<UserRecord[]> {
  const { data } = await http.get<UserRecord[]>(path);
  return data;
}

/** The members who have clapped for a review. */
export const likersOf = (reviewId: string, onNotFound: () => void): FetchPage<UserRecord> =>
  bySkip((skip) =>
    membersAt(`${config.api.reviews}${pathSegment(reviewId)}/likes/users?skip=${skip}&limit=${PAGE_SIZE}`).catch(
      (error: unknown) => {
        if (isNotFound(error)) onNotFound();
        throw error;
      },
    ),
  );

/** For comments and lists, whose records contain the ids of the members who clapped or follow. */
export const membersByIds = (ids: readonly string[]): FetchPage<UserRecord> =>
  byIds(ids, PAGE_SIZE, (pageIds) => {
    const users = pageIds.map(encodeURIComponent).join(',');
    return membersAt(`${config.api.users}likedReview?users=${users}`);
  });
