import { http } from '@/api/http';
import { makeRetryPlan } from '@/api/retryPlan';
import { config } from '@/app/config';
import { device } from '@/platform/device';
import { ERROR_FETCHING_CATEGORIES, FETCHING_CATEGORIES, RECEIVED_CATEGORIES } from '@/state/categories/actionTypes';
import type { CategoryRecord } from '@/state/records/category';
import type { AppThunk } from '@/state/types';

const firstPause = 5000;
const planRetry = makeRetryPlan();

/** Much of the app needs the categories and asks for them only once, so a failed request is repeated. */
const fetchAndRetry =
  (pause: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: FETCHING_CATEGORIES });
    try {
      const url = `${config.api.categories}?platform=${device.os}`;
      const { data } = await http.get<CategoryRecord[]>(url, { outlivesSession: true });
      if (!Array.isArray(data)) throw new Error('The answer is no list');
      // A category without a title could not be chosen.
      dispatch({ type: RECEIVED_CATEGORIES, data: data.filter(({ title }) => title) });
    } catch {
      dispatch({ type: ERROR_FETCHING_CATEGORIES });
      planRetry(pause, () => void dispatch(fetchAndRetry(2 * pause)));
    }
  };

/** The whole list of cuisines and product categories. */
export const fetchCategories = (): AppThunk<Promise<void>> => fetchAndRetry(firstPause);
