import { http } from '@/api/http';
import { currentSession, type Session } from '@/api/session/session';
import type { CollectionRecord } from '@/state/records/collection';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import { collectionsOfUrl } from './paths';

/** The last change that got no answer, for each log-in: the server may have more than the store knows of. */
const doubts = new WeakMap<Session, symbol>();

/**
 * Makes a change to the viewer's collections once. Where no good answer came, `findIn` looks for what was wanted among
 * the collections as they are now. As long as these cannot be read, nothing is sent again.
 */
export const doOnce =
  <Result>(
    send: () => Promise<Result>,
    findIn: (collections: CollectionRecord[]) => Result | undefined,
  ): AppThunk<Promise<Result>> =>
  async (_, getState) => {
    const session = currentSession();
    // A read of its own: one that the screens have asked for may be older than the change.
    const look = async () => {
      const doubt = doubts.get(session);
      const { data } = await http.get<CollectionRecord[]>(collectionsOfUrl(selectViewerId(getState()) ?? ''));
      const found = findIn(data);
      // Meanwhile another change may have got no answer.
      if (doubts.get(session) === doubt) doubts.delete(session);
      return found;
    };
    const left = doubts.has(session) ? await look() : undefined;
    if (left) return left;
    try {
      return await send();
    } catch (error) {
      doubts.set(session, Symbol('unanswered'));
      const done = await look();
      if (done) return done;
      throw error;
    }
  };

/** For `findIn`: what has become of a collection that has lost these entries; one that is gone has lost all. */
export const withoutEntries =
  (collectionID: string, entryIds: readonly string[]) =>
  (collections: CollectionRecord[]): Pick<CollectionRecord, 'image'> | undefined => {
    const collection = collections.find(({ _id }) => _id === collectionID);
    const isLeft = collection?.items?.some(({ _id }) => entryIds.includes(_id));
    return isLeft ? undefined : { image: collection?.image };
  };
