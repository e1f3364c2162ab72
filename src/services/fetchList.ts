import { isNotFound } from '@/api/errors';
import { http } from '@/api/http';
import { askForList } from '@/api/newest';
import type { AppAction, AppThunk } from '@/state/types';

import { keepChanges } from './keepChanges';
import { watchWishes } from './lastWish';

interface ListRequest<Answer> {
  path: string;
  /** Names the list that the answer belongs to. */
  list: string;
  fetching: AppAction;
  /** Made from the answer; its `data` is the page. */
  received: (answer: Answer) => Extract<AppAction, { data: unknown[] }>;
  failed: AppAction;
  /** Runs once the answer is in the store. */
  onReceived?: () => void;
}

/** What a list without rows looks like: bare, or with its rows as `data`. */
const nothing = Object.assign([], { data: [], totalCount: 0 });

/** A list that the server does not know has no rows. */
export async function getList<Answer>(path: string): Promise<Answer> {
  try {
    return (await http.get<Answer>(path)).data;
  } catch (error) {
    if (isNotFound(error)) return nothing as Answer;
    throw error;
  }
}

/** Asks for a list, or one page of it, and announces how that goes. It never rejects. */
export const fetchList =
  <Answer>({ path, list, fetching, received, failed, onReceived }: ListRequest<Answer>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(fetching);
    const asked = getState();
    const showWishes = watchWishes();
    const outcome = await askForList(list, path, async () => {
      const action = received(await getList<Answer>(path));
      if (!Array.isArray(action.data)) throw new Error('The answer is no list');
      return action;
    });
    if (!outcome) return;
    try {
      if ('error' in outcome) throw outcome.error;
      keepChanges(list, asked, getState(), outcome.answer.data);
      dispatch(outcome.answer);
      showWishes();
      onReceived?.();
    } catch {
      // Also when the state can make nothing of the answer.
      dispatch(failed);
    }
  };
