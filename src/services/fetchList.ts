import { Overtaken } from '@/api/newest';
import type { AppAction, AppThunk } from '@/state/types';

import { getList, read, type Readable } from './read';

interface ListRequest<Answer> {
  path: string;
  /** For lists that need more than a single GET request. */
  ask?: () => Promise<Answer>;
  /** Names the list that the answer belongs to. */
  list: Readable;
  fetching: AppAction;
  /** Made from the answer; its `data` is the page. */
  received: (answer: Answer) => AppAction;
  failed: AppAction;
  /** Runs once the answer is in the store. */
  onReceived?: () => void;
}

/** Fetches a list, or one page of it, and dispatches the actions that are passed. It never rejects. */
export const fetchList =
  <Answer>({
    path,
    ask = () => getList(path),
    list,
    fetching,
    received,
    failed,
    onReceived,
  }: ListRequest<Answer>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(fetching);
    const [error, answer] = await dispatch(
      read({
        of: list,
        question: path,
        ask,
        show(page) {
          dispatch(received(page));
          onReceived?.();
        },
      }),
    );
    if (!answer && !(error instanceof Overtaken)) dispatch(failed);
  };
