import { http } from '@/api/http';
import { toQuery } from '@/api/query';
import { config } from '@/app/config';
import { readStored, setItem } from '@/app/storage';
import type { RedemptionRecord, RedemptionStats } from '@/state/records/impact';
import * as types from '@/state/redemptions/actionTypes';
import type { AppThunk } from '@/state/types';

import { actionTypes } from './actionTypes';
import { read } from './read';

const storageKey = 'redemptionStats';
const day = 86_400_000;

const nothingStored: RedemptionStats = { totalDonated: 0, partnerCount: 0, lastFetchedDate: 0 };

/** The totals that were shown last time. */
function storedStats(): RedemptionStats {
  const stored = readStored<Partial<RedemptionStats>>(storageKey);
  return stored?.totalDonated === undefined ? nothingStored : { ...nothingStored, ...stored };
}

/** What all members together have given; null when it cannot be fetched. */
export async function fetchRedemptionStats(): Promise<RedemptionStats | null> {
  try {
    const { data } = await http.get(`${config.api.redemptions}summary`, { outlivesSession: true });
    const { amount } = data.redemptions;
    if (typeof amount !== 'number') return null;
    return {
      totalDonated: amount,
      partnerCount: data.partners?.metadata?.activePartnersCount ?? 0,
      lastFetchedDate: Date.now(),
    };
  } catch {
    return null;
  }
}

/** Fetches the totals at most once a day. Screens count up from the last total to the new one. */
export const getOrFetchRedemptionStats = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch({ type: types.FETCHING_REDEMPTION_STATS });
  const stored = storedStats();
  // If the phone's clock was set back, the stored date may lie in the future.
  const isRecent = Math.abs(Date.now() - stored.lastFetchedDate) < day;
  const current = isRecent ? stored : await fetchRedemptionStats();
  if (!current) {
    dispatch({ type: types.ERROR_FETCHING_REDEMPTION_STATS });
    return;
  }
  const { totalDonated: newTotalDonated, partnerCount, lastFetchedDate } = current;
  dispatch({
    type: types.RECEIVED_REDEMPTION_STATS,
    data: { totalDonated: stored.totalDonated, newTotalDonated, partnerCount, lastFetchedDate },
  });
  if (!isRecent) void setItem(storageKey, current);
};

interface Giver {
  isUserViewer: boolean;
  /** Needed for the viewer, too. */
  userID: string;
}

/** The id of a member's gifts, for `read` and `noteAcceptedChange`. */
export const giftsKey = (userID = ''): string => `gifts of ${userID}`;

async function getGifts(userID: string): Promise<RedemptionRecord[]> {
  const url = `${config.api.v2.redemptions}?${toQuery({ userId: userID })}`;
  // The header is for the server. Nothing in the app uses it.
  const { data } = await http.get(url, { headers: { skip: 'true' } });
  if (!Array.isArray(data?.data)) throw new Error('The answer is no list of gifts');
  return data.data;
}

/** The gifts of one member; undefined when they cannot be fetched. */
export const fetchRedemptions =
  ({ isUserViewer, userID }: Giver): AppThunk<Promise<RedemptionRecord[] | undefined>> =>
  async (dispatch) => {
    const steps = isUserViewer ? actionTypes.redemptions.index : actionTypes.redemptions.user;
    dispatch({ type: steps.fetching, _id: userID });
    const [, gifts] = await dispatch(
      read({
        of: `redemptions.${userID}`,
        id: giftsKey(userID),
        question: '',
        ask: () => getGifts(userID),
        show: (data) => dispatch({ type: steps.received, data, _id: userID }),
      }),
    );
    if (!gifts) dispatch({ type: steps.error, _id: userID });
    return gifts ?? undefined;
  };

/** What members give, as the services index offers it. */
export const challenge = { fetchRedemptionStats, getOrFetchRedemptionStats, fetchRedemptions };
