import { logException } from '@/api/errors';
import { http } from '@/api/http';
import { pathSegment, toQuery } from '@/api/query';
import { currentSession } from '@/api/session/session';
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

/** Its member may be writing the next one by now, and nothing closes a form but they. */
async function openReward(review: ReviewRecord): Promise<void> {
  const session = currentSession();
  await NavigationService.atHome();
  if (session.isOver) return;
  NavigationService.navigate({ name: 'ReviewReward', key: 'ReviewReward', params: { review } });
}

/** Shows what a new review has earned, or that it will earn something. */
export const showYouWillGetRewardSoon =
  ({ _id }: { _id: string }): AppThunk<Promise<void>> =>
  async () => {
    const review = await readBack(_id);
    if (review?.isCredited) {
      void openReward(review);
      return;
    }
    showFlashMessage({ duration: 5000, renderCustomContent: () => <YouWillGetRewardSoon /> });
  };
