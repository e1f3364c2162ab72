import axios from 'axios';

import { isRefusal } from '@/api/answers';
import { http } from '@/api/http';
import { currentSession, type Session } from '@/api/session/session';
import { config } from '@/app/config';
import { device } from '@/platform/device';
import type { RedemptionRecord } from '@/state/records/impact';
import {
  ERROR_GIVING_TO_PARTNERS,
  GAVE_TO_PARTNERS,
  GIVING_TO_PARTNERS,
  RESET_GIVE_TO_PARTNERS,
} from '@/state/redemptions/actionTypes';
import { sumOf, toCents } from '@/state/redemptions/cents';
import type { AppThunk } from '@/state/types';

import { fetchRedemptions } from './challenge';
import { fetchImpact } from './impact/fetchImpact';

/** In US dollars, by the partner's id. */
type Amounts = Record<string, number>;

/** Log-ins with a gift on its way. The state does not tell: it forgets a gift when its screen opens again. */
const giving = new WeakSet<Session>();

interface LostGift {
  partners: Amounts;
  /** What the member had given before. */
  before: readonly RedemptionRecord[];
}

/** The last gift to which no answer came: the server may have it all the same, also a little later. */
const lostGifts = new WeakMap<Session, LostGift>();

const givenTo = (partner: string, gifts: readonly RedemptionRecord[]): number =>
  toCents(sumOf(gifts.filter(({ partnerId }) => partnerId === partner)));

const isAmong = (gifts: readonly RedemptionRecord[], { partners, before }: LostGift): boolean =>
  Object.entries(partners).every(
    ([partner, amount]) => givenTo(partner, gifts) - givenTo(partner, before) >= toCents(amount),
  );

/** The gift counts as pending until its reviews are approved. Without this mark it is still given. */
const markPending = () =>
  http
    .put(`${config.api.users}update/pendingRedeem`, { pendingRedeem: true, platform: device.os })
    .catch(() => undefined);

async function send(partners: Amounts): Promise<'taken' | 'refused' | 'unanswered'> {
  const items = Object.entries(partners).map(([partner, amount]) => ({ partner, amount }));
  try {
    const gift = http.post(config.api.redemptions, { items, platform: device.os });
    void markPending();
    const { data } = await gift;
    return isRefusal(data) ? 'refused' : 'taken';
  } catch (error) {
    const status = axios.isAxiosError(error) ? error.response?.status : undefined;
    return status && status < 500 ? 'refused' : 'unanswered';
  }
}

const readGifts = (): AppThunk<Promise<RedemptionRecord[] | undefined>> => (dispatch, getState) =>
  dispatch(fetchRedemptions({ isUserViewer: true, userID: getState().users.viewer._id ?? '' }));

/** The lost gift, when it is among these; it is lost no longer. */
const lostGiftAmong =
  (gifts: readonly RedemptionRecord[]): AppThunk<Amounts | undefined> =>
  (dispatch) => {
    const session = currentSession();
    const lost = lostGifts.get(session);
    if (!lost || !isAmong(gifts, lost)) return undefined;
    lostGifts.delete(session);
    dispatch({ type: GAVE_TO_PARTNERS, partners: {} });
    void dispatch(fetchImpact());
    return lost.partners;
  };

/** Answers the amounts of a gift that seemed to have failed when the server has it all the same. */
export const findLostGift = (): AppThunk<Promise<Amounts | undefined>> => async (dispatch) => {
  if (!lostGifts.has(currentSession())) return undefined;
  const gifts = await dispatch(readGifts());
  return gifts && dispatch(lostGiftAmong(gifts));
};

/** Answers what the server has taken; nothing when no gift was made. */
const give =
  (partners: Amounts): AppThunk<Promise<Amounts | undefined>> =>
  async (dispatch) => {
    const session = currentSession();
    const before = await dispatch(readGifts());
    if (!before) return undefined;
    const earlier = dispatch(lostGiftAmong(before));
    if (earlier) return earlier;

    const outcome = await send(partners);
    if (outcome === 'refused') return undefined;
    if (outcome === 'unanswered') {
      lostGifts.set(session, { partners, before });
      return dispatch(findLostGift());
    }
    lostGifts.delete(session);
    dispatch({ type: GAVE_TO_PARTNERS, partners });
    return partners;
  };

/**
 * Gives impact credits; `partners` has the amount for each partner's id. There is one gift at a time. Answers the
 * amounts that were given, `false` when that has failed, and nothing while another gift is still on its way.
 *
 * After a lost answer the member's gifts tell whether the server has it, then or before the next try. In that case the
 * next one is not sent, and the answer is the earlier gift: the same object when it was this one.
 */
export const giveToPartners =
  ({ partners }: { partners: Amounts }): AppThunk<Promise<Amounts | false | undefined>> =>
  async (dispatch) => {
    dispatch({ type: GIVING_TO_PARTNERS });
    const session = currentSession();
    if (giving.has(session)) return undefined;
    giving.add(session);
    const given = await dispatch(give(partners));
    giving.delete(session);
    if (!given) dispatch({ type: ERROR_GIVING_TO_PARTNERS });
    void dispatch(fetchImpact());
    return given ?? false;
  };

/** Forgets how the last gift went; for everything that opens the screen where gifts are made. */
export const resetGiveToPartners = (): AppThunk => (dispatch) => {
  dispatch({ type: RESET_GIVE_TO_PARTNERS });
};
