import { logException } from '@/api/errors';
import { currentSession } from '@/api/session/session';
import { showFlashMessage } from '@/components/flash/showFlashMessage';
import { NavigationService } from '@/navigation/NavigationService';
import type { ReviewRecord } from '@/state/records/review';
import type { AppThunk } from '@/state/types';

import { readPosted } from './changePosted';
import { YouWillGetRewardSoon } from './YouWillGetRewardSoon';

/** Its member may be writing the next one by now, and nothing closes a form but they. */
function openReward(review: ReviewRecord): void {
  const session = currentSession();
  NavigationService.leadFromHome(() => {
    if (session.isOver) return;
    NavigationService.navigate({ name: 'ReviewReward', key: 'ReviewReward', params: { review } });
  });
}

/** Shows what a new review has earned, or that it will earn something. */
export const showYouWillGetRewardSoon =
  ({ _id }: { _id: string }): AppThunk<Promise<void>> =>
  async () => {
    const review = await readPosted(_id).catch(logException);
    if (review?.isCredited) {
      openReward(review);
      return;
    }
    showFlashMessage({ isThanks: true, duration: 5000, renderCustomContent: () => <YouWillGetRewardSoon /> });
  };
