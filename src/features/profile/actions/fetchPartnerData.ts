import { delay } from '@/app/utils/delay';
import { fetchPartners } from '@/services/partners';
import { services } from '@/services/services';
import type { AppThunk } from '@/state/types';
import { selectViewer } from '@/state/users/selectors';

const MAX_WAIT_MS = 3000;

/**
 * An invitation names a partner, which is a charity: the viewer's own choice, or else the one to which they gave most,
 * or the nearest (`getPreferredPartner`). This fetches the gifts and the partners that are needed to find it. Resolves
 * after a few seconds even without an answer, since the invitation must not wait longer.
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
