import { isRefusal } from '@/api/answers';
import { Refusal } from '@/api/doubt';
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

/** Changes a collection of the viewer. `isDone` compares what was asked for with the collection as it is now. */
export const changeOwnList =
  <Body extends object>(
    id: string,
    action: string[],
    body: Body,
    isDone: (tried: Body, now: CollectionRecord) => boolean | Promise<boolean>,
  ): AppThunk<Promise<Answer>> =>
  async (dispatch) => {
    const changing = change({
      about: ['list', id, ...action].join(' '),
      what: body,
      async send(): Promise<Answer> {
        const { data } = await http.put(collectionUrl(id, ...action), body);
        if (isRefusal(data)) throw new Refusal('The server left the collection as it was');
        return data ?? {};
      },
      async look(tried) {
        const now = await dispatch(findOwnList(({ _id }) => _id === id));
        return now && (await isDone(tried, now)) ? { success: true, image: now.image } : undefined;
      },
    });
    return (await dispatch(changing)).result;
  };

export const isWithout = ({ items = [] }: CollectionRecord, entryIds: readonly string[]): boolean =>
  !items.some(({ _id }) => entryIds.includes(_id));
