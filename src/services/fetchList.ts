import { http } from '@/api/http';
import { askForList } from '@/api/newest';
import type { AppAction, AppThunk } from '@/state/types';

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

/** Asks for a list, or one page of it, and announces how that goes. It never rejects. */
export const fetchList =
  <Answer>({ path, list, fetching, received, failed, onReceived }: ListRequest<Answer>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(fetching);
    const outcome = await askForList(list, path, async () => {
      const answer = await http.get<Answer>(path);
      const action = received(answer.data);
      if (!Array.isArray(action.data)) throw new Error('The answer is no list');
      return action;
    });
    if (!outcome) return;
    try {
      if ('error' in outcome) throw outcome.error;
      dispatch(outcome.answer);
      onReceived?.();
    } catch {
      // Also when the state can make nothing of the answer.
      dispatch(failed);
    }
  };
