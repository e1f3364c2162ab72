import { isRefusal } from '@/api/answers';
import { Refusal } from '@/api/doubt';
import { isMissing } from '@/api/errors';
import { http } from '@/api/http';
import type { CollectionsAction } from '@/state/collections/actions';
import { selectCollection, selectCollectionOrder } from '@/state/collections/selectors';
import type { CollectionRecord } from '@/state/records/collection';
import { idsOf } from '@/state/records/pagedIds';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import { noteAcceptedChange } from '../acceptedChanges';
import { change } from '../deed';
import { getList, noteChange, read } from '../read';
import { memberCollectionsUrl, collectionUrl } from './paths';

/** Reads something for the `look` of a deed. Rejects without an answer. */
export const readOrReject =
  <Answer>(id: string, ask: () => Promise<Answer>): AppThunk<Promise<Answer>> =>
  async (dispatch) => {
    const [error, answer] = await dispatch(read({ of: 'collections', id, ask }));
    if (!answer) throw error;
    return answer;
  };

/** Finds one of the viewer's collections at the server, for the `look` of a deed. */
export const findViewerCollection =
  (isWanted: (collection: CollectionRecord) => boolean): AppThunk<Promise<CollectionRecord | undefined>> =>
  async (dispatch, getState) => {
    const address = memberCollectionsUrl(selectViewerId(getState()) ?? '');
    const lists = await dispatch(readOrReject(address, () => getList<CollectionRecord[]>(address)));
    return lists.find(isWanted);
  };

/** Shows a change of the viewer's collections that the server has accepted. Reads that are behind do not undo it. */
export const showAcceptedChange =
  (id: string, ...actions: CollectionsAction[]): AppThunk =>
  (dispatch, getState) => {
    const collectionNow = () => {
      const { items = [], ...collection } = selectCollection(getState(), id);
      const order = [...new Set([...selectCollectionOrder(getState(), id), ...idsOf(items)])];
      return { ...collection, items, order };
    };
    const before = collectionNow();
    actions.forEach((action) => dispatch(action));
    const after = collectionNow();
    // With hundreds of entries, each with a whole record, comparing all of them would be slow.
    const withoutSharedEntries = (one: typeof before, other: typeof before) =>
      one._id && { ...one, items: one.items.filter((entry) => !other.items.includes(entry)) };
    if (before._id ?? after._id)
      noteAcceptedChange(id, withoutSharedEntries(before, after), withoutSharedEntries(after, before));
    noteChange('collections');
  };

interface Answer {
  success?: boolean;
  /** The cover that the collection has now, where that has changed. */
  image?: CollectionRecord['image'];
}

interface CollectionChange<What> {
  id: string;
  method?: 'PUT' | 'DELETE';
  /** What is done with the collection: the end of its address. */
  action?: string;
  /** What is asked for. */
  what?: What;
  /** Makes the body of the request, if it is not just `what`. */
  write?: () => Promise<object>;
  /** Whether the collection as it is now shows that the change was made. `now` is undefined if it no longer exists. */
  isDone: (tried: What, now: CollectionRecord | undefined) => boolean | undefined | Promise<boolean>;
}

/** Changes a collection of the viewer. */
export const changeViewerCollection =
  <What = undefined>({
    id,
    method = 'PUT',
    action = '',
    what,
    write,
    isDone,
  }: CollectionChange<What>): AppThunk<Promise<Answer>> =>
  async (dispatch) => {
    const changing = change({
      about: [method, id, action].join(' '),
      what: what as What,
      async send(): Promise<Answer> {
        const data = write ? await write() : what;
        const answer = await http.request({ method, url: collectionUrl(id, ...(action && [action])), data });
        if (isRefusal(answer.data)) throw new Refusal('The server left the collection as it was');
        return answer.data ?? {};
      },
      async look(tried) {
        const now = await dispatch(findViewerCollection(({ _id }) => _id === id));
        return (await isDone(tried, now)) ? { success: true, image: now?.image } : undefined;
      },
    });
    return (await dispatch(changing)).result;
  };

/** Whether none of these entries is left; undefined if the collection itself was not found. */
export const lacksEntries = (entryIds: readonly string[], now: CollectionRecord | undefined): boolean | undefined =>
  now && !now.items?.some(({ _id }) => entryIds.includes(_id));

/** Pass this to `catch` of a removal: if another phone has been quicker, the removal has succeeded all the same. */
export function acceptMissing(error: unknown): Answer {
  if (isMissing(error)) return { success: true };
  throw error;
}
