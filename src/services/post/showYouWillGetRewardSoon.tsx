import { logException } from '@/api/errors';
import { http } from '@/api/http';
import { pathSegment, toQuery } from '@/api/query';
import { config } from '@/app/config';
import { showFlashMessage } from '@/components/flash/showFlashMessage';
import { NavigationService } from '@/navigation/NavigationService';
import type { ReviewRecord } from '@/state/records/review';
import type { AppThunk } from '@/state/types';

import { client } from '../reviews/client';
import { YouWillGetRewardSoon } from './YouWillGetRewardSoon';

async function readBack(id: string): Promise<ReviewRecord | undefined> {
  try {
    return (await http.get<ReviewRecord>(`${config.api.reviews}${pathSegment(id)}?${toQuery(client)}`)).data;
  } catch (error) {
    logException(error);
    return undefined;
  }
}

/** Shows what a new review has earned, or that it will earn something. */
export const showYouWillGetRewardSoon =
  ({ _id }: { _id: string }): AppThunk<Promise<void>> =>
  async () => {
    const review = await readBack(_id);
    if (review?.isCredited) {
      NavigationService.navigate({ name: 'ReviewReward', key: 'ReviewReward', params: { review } });
      return;
    }
    showFlashMessage({ duration: 5000, renderCustomContent: () => <YouWillGetRewardSoon /> });
  };
