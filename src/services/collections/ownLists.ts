import { isRefusal } from '@/api/answers';
import { Refusal } from '@/api/doubt';
import { isMissing } from '@/api/errors';
import { http } from '@/api/http';
import type { CollectionRecord } from '@/state/records/collection';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import { change } from '../deed';
import { getList } from '../read';
import { collectionsOfUrl, collectionUrl } from './paths';

/** One of the viewer's collections as the server has it now. Rejects while nobody can say. */
export const findOwnList =
  (isWanted: (collection: CollectionRecord) => boolean): AppThunk<Promise<CollectionRecord | undefined>> =>
  async (_, getState) => {
    const lists = await getList<CollectionRecord[]>(collectionsOfUrl(selectViewerId(getState()) ?? ''));
    return lists.find(isWanted);
  };

interface Answer {
  success?: boolean;
  /** The cover that the collection has now, where that has changed. */
  image?: CollectionRecord['image'];
}

interface OwnChange<Body> {
  id: string;
  method?: 'PUT' | 'DELETE';
  /** What is done with the collection: the end of its address. */
  action?: string;
  data?: Body;
  /** Compares what was asked for with the collection as it is now, if it is there. */
  isDone: (tried: Body, now: CollectionRecord | undefined) => boolean | undefined | Promise<boolean>;
}

/** Changes a collection of the viewer. */
export const changeOwnList =
  <Body = undefined>({ id, method = 'PUT', action = '', data, isDone }: OwnChange<Body>): AppThunk<Promise<Answer>> =>
  async (dispatch) => {
    const changing = change({
      about: [method, id, action].join(' '),
      what: data as Body,
      async send(): Promise<Answer> {
        const answer = await http.request({ method, url: collectionUrl(id, ...(action && [action])), data });
        if (isRefusal(answer.data)) throw new Refusal('The server left the collection as it was');
        return answer.data ?? {};
      },
      async look(tried) {
        const now = await dispatch(findOwnList(({ _id }) => _id === id));
        return (await isDone(tried, now)) ? { success: true, image: now?.image } : undefined;
      },
    });
    return (await dispatch(changing)).result;
  };

export const isWithout = (entryIds: readonly string[], now: CollectionRecord | undefined): boolean | undefined =>
  now && !now.items?.some(({ _id }) => entryIds.includes(_id));

/** For `catch`: what another phone has taken away is gone. */
export function orGone(error: unknown): Answer {
  if (isMissing(error)) return { success: true };
  throw error;
}
