import { http } from '@/api/http';
import { startRequest } from '@/api/newest';
import type { AppThunk } from '@/state/types';

interface ListRequest<Answer> {
  path: string;
  /** The list that the answer belongs to; only its newest request counts. */
  list: string;
  /** What stands behind "FETCHING_", "RECEIVED_" and "ERROR_FETCHING_" in the names of its actions. */
  stem: string;
  /** Goes with all three actions. */
  about?: object;
  /** Makes the rest of the received action from the answer. */
  read: (answer: Answer) => { data: unknown[] };
  /** Runs once the answer is in the store. */
  onReceived?: () => void;
}

/** Asks for a list, or one page of it, and announces how that goes. It never rejects. */
export const fetchList =
  <Answer>({ path, list, stem, about, read, onReceived }: ListRequest<Answer>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isNewest = startRequest(list);
    dispatch({ type: `FETCHING_${stem}`, ...about });
    try {
      const answer = await http.get<Answer>(path);
      if (!isNewest()) return;
      const received = read(answer.data);
      if (!Array.isArray(received.data)) throw new Error('The answer is no list');
      dispatch({ type: `RECEIVED_${stem}`, ...about, ...received });
      onReceived?.();
    } catch {
      if (isNewest()) dispatch({ type: `ERROR_FETCHING_${stem}`, ...about });
    }
  };
