import { isRefusal } from '@/api/answers';
import { http } from '@/api/http';
import { pathSegment, toQuery } from '@/api/query';
import { config } from '@/app/config';
import { device } from '@/platform/device';
import { SET_FOLLOW_STATUS } from '@/state/follows/actionTypes';
import { hashtagKey } from '@/state/follows/selectors';
import type { MentionSuggestion } from '@/state/records/mentionSuggestion';
import type { HashtagRecord } from '@/state/records/hashtag';
import type { AppAction, AppThunk } from '@/state/types';

import { wish } from './lastWish';
import { getAnswer, read } from './read';

/** Suggests hashtags that begin with a name. Rejects when they cannot be fetched. */
export async function getHashtags(name: string): Promise<MentionSuggestion[]> {
  const query = toQuery({ name, fields: 'id,name,count,image', image: '', limit: 20 });
  const { data } = await http.get<{ data: HashtagRecord[] }>(`${config.api.v2.hashtags}?${query}`);
  return data.data.map(({ id, name: tag, count }) => ({ id, name: tag, type: 'hashtag', data: { count } }));
}

/** One page of the hashtags that a member follows. `skip` is the number of those that the caller already has. */
export async function getFollowedHashtags(userId: string, skip = 0): Promise<HashtagRecord[]> {
  const path = `${config.api.v2.users}/${pathSegment(userId)}/followed-hashtags?${toQuery({ skip })}`;
  const { data } = await http.get<HashtagRecord[]>(path);
  return data;
}

/** Lets the viewer follow several hashtags at once. Never rejects. */
export async function createUserFollowHashtags({ tags }: { tags: string[] }): Promise<void> {
  try {
    await http.post(`${config.api.users}hashtags/follow/${tags.map(pathSegment).join(',')}`);
  } catch {
    // The member can follow them later on the hashtags' own pages.
  }
}

const getTag = (hashtag: string) =>
  getAnswer<{ isFollowing?: boolean }>(`${config.api.v2.hashtags}/${pathSegment(hashtag)}`);

const noteFollow = (hashtag: string, isFollowed: boolean): AppAction => ({
  type: SET_FOLLOW_STATUS,
  usersFollowStatus: { [hashtagKey(hashtag)]: isFollowed },
});

/** Reads whether the viewer follows a hashtag. The viewer's own record does not say. */
export const readFollow =
  (hashtag: string): AppThunk<Promise<unknown>> =>
  (dispatch) => {
    const show = ({ isFollowing = false }) => dispatch(noteFollow(hashtag, isFollowing));
    return dispatch(read({ of: 'follows', ask: () => getTag(hashtag), show }));
  };

interface HashtagFollow {
  /** Without "#". */
  hashtag?: string;
  /** The state before the tap. */
  isFollowing: boolean;
}

export const follow =
  ({ hashtag, isFollowing }: HashtagFollow): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!hashtag) return;
    await wish({
      about: `follow hashtag ${hashtag}`,
      isOn: !isFollowing,
      show: (isFollowed) => dispatch(noteFollow(hashtag, isFollowed)),
      async send(isFollowed) {
        const body = { hashtag, type: isFollowed ? 'add' : 'remove', platform: device.os };
        const { data } = await http.put(`${config.api.users}update/followHashtag`, body);
        return !isRefusal(data);
      },
      look: async () => (await getTag(hashtag)).isFollowing,
    });
  };

export const hashtags = { follow, readFollow };
