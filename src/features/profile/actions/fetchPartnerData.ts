import { delay } from '@/app/utils/delay';
import { fetchPartners } from '@/services/partners';
import { services } from '@/services/services';
import type { AppThunk } from '@/state/types';
import { selectViewer } from '@/state/users/selectors';

const MAX_WAIT_MS = 3000;

/**
 * Fetches what is needed to choose the charity of an invitation, as far as it is missing. The invitation waits for it
 * only for a while.
 */
export const fetchPartnerData = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { _id: userID, preferredPartner } = selectViewer(getState());
  if (!userID || preferredPartner) return;
  const { redemptions, partners } = getState();
  const reading = [
    !redemptions.redeemed.fetched && dispatch(services.challenge.fetchRedemptions({ isUserViewer: true, userID })),
    Object.keys(partners.all).length === 0 && dispatch(fetchPartners()),
  ];
  await Promise.race([Promise.all(reading), delay(MAX_WAIT_MS)]);
};
