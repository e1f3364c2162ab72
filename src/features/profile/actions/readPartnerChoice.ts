import { delay } from '@/app/utils/delay';
import { fetchPartners } from '@/services/partners';
import { services } from '@/services/services';
import type { AppThunk } from '@/state/types';
import { selectViewer } from '@/state/users/selectors';

/** Nobody waits longer than this for an invitation to name the best charity. */
const PATIENCE = 3000;

/** Reads what the charity of an invitation follows from, as far as it is not there yet. */
export const readPartnerChoice = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { _id: userID, preferredPartner } = selectViewer(getState());
  if (!userID || preferredPartner) return;
  const { redemptions, partners } = getState();
  const reading = [
    !redemptions.redeemed.fetched && dispatch(services.challenge.fetchRedemptions({ isUserViewer: true, userID })),
    Object.keys(partners.all).length === 0 && dispatch(fetchPartners()),
  ];
  await Promise.race([Promise.all(reading), delay(PATIENCE)]);
};
