import { isRefusal } from '@/api/answers';
import { isFromThen, Refusal } from '@/api/doubt';
import { http } from '@/api/http';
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
import { pendingGifts } from '@/state/redemptions/reducer';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import { noteAcceptedChange } from './acceptedChanges';
import { fetchRedemptions, giftsKey } from './challenge';
import { type Deed, type Done, make, findOutcome } from './deed';
import { creditsKey, fetchImpact, GIFT } from './impact/fetchImpact';
import { isBeingSent, runInTurn, sendOnce } from './sending';

/** In US dollars, by the partner's id. */
type Amounts = Record<string, number>;

interface Gift {
  partners: Amounts;
  /** The credits that the member had before the gift. */
  impactCredits: number;
  /** What each of these partners had received from the member before. */
  given: Amounts;
}

/** `accepted`: the server has answered. `found`: it was only seen later, in the list of gifts. */
type MadeGift = Done<Gift, 'accepted' | 'found'>;

/**
 * Marks the gift as pending until the reviews that earned its credits are approved. If this fails, the gift is made all
 * the same.
 */
const markPending = () =>
  http
    .put(`${config.api.users}update/pendingRedeem`, { pendingRedeem: true, platform: device.os })
    .catch(() => undefined);

async function send(partners: Amounts): Promise<MadeGift['result']> {
  const items = Object.entries(partners).map(([partner, amount]) => ({ partner, amount }));
  const gift = http.post(config.api.redemptions, { items, platform: device.os });
  void markPending();
  if (isRefusal((await gift).data)) throw new Refusal('The server takes no such gift');
  return 'accepted';
}

const readGifts = (): AppThunk<Promise<RedemptionRecord[]>> => async (dispatch, getState) => {
  const gifts = await dispatch(fetchRedemptions({ isUserViewer: true, userID: selectViewerId(getState()) ?? '' }));
  if (!gifts) throw new Error('Nobody can say what was given');
  return gifts;
};

const givenTo = (partner: string, gifts: readonly RedemptionRecord[]): number =>
  sumOf(gifts.filter(({ partnerId }) => partnerId === partner));

const giftDeed = (): AppThunk<Pick<Deed<Gift, MadeGift['result']>, 'about' | 'look'>> => (dispatch) => ({
  about: GIFT,
  /** Gifts have no ids. So this gift was made if each partner has got that much more since then. */
  async look({ partners, given }, sentAt) {
    const gifts = await dispatch(readGifts());
    const isGiven = ([partner, amount]: [string, number]) =>
      toCents(givenTo(partner, gifts)) >= toCents((given[partner] ?? 0) + amount);
    const isNew = gifts.some(({ createdAt }) => isFromThen(createdAt, sentAt));
    return isNew && Object.entries(partners).every(isGiven) ? 'found' : undefined;
  },
});

const showGift =
  ({ what: { partners, impactCredits }, result }: MadeGift): AppThunk<Amounts> =>
  (dispatch, getState) => {
    // A gift that was only found later is in the list already.
    dispatch({ type: GAVE_TO_PARTNERS, partners: result === 'accepted' ? partners : {} });
    const total = sumOf(Object.values(partners).map((amount) => ({ amount })));
    const left = { impactCredits: toCents(impactCredits - total) / 100 };
    noteAcceptedChange(creditsKey(selectViewerId(getState())), { impactCredits }, left);
    void dispatch(fetchImpact());
    return partners;
  };

/** Only one gift is made at a time. */
const GIVING = 'giving';

export const isGiving = (): boolean => isBeingSent(GIVING);

/**
 * Resolves with the amounts of a gift that is still being sent, or that seemed to fail but was made; false if there is
 * none.
 */
export const findLastGift = (): AppThunk<Promise<Amounts | false>> => (dispatch) =>
  sendOnce(GIVING, async () => {
    const found = await dispatch(findOutcome(dispatch(giftDeed()))).catch(() => undefined);
    return found !== undefined && dispatch(showGift(found));
  });

/**
 * Gives impact credits; `partners` has the amount for each partner's id. Resolves with the amounts that were given, or
 * `false` after a failure. If an earlier gift turns out to have been made, resolves with the amounts of that gift, and
 * does not send this one.
 */
export const giveToPartners =
  ({ partners }: { partners: Amounts }): AppThunk<Promise<Amounts | false>> =>
  (dispatch, getState) =>
    runInTurn(GIVING, async () => {
      dispatch({ type: GIVING_TO_PARTNERS });
      try {
        const gifts = await dispatch(readGifts());
        const given = Object.fromEntries(Object.keys(partners).map((partner) => [partner, givenTo(partner, gifts)]));
        const what = { partners, given, impactCredits: getState().impact.impactCredits };
        const made = await dispatch(make({ ...dispatch(giftDeed()), what, send: () => send(partners) }));
        if (made.result === 'accepted')
          noteAcceptedChange(giftsKey(selectViewerId(getState())), gifts, [...pendingGifts(partners), ...gifts]);
        return dispatch(showGift(made));
      } catch {
        dispatch({ type: ERROR_GIVING_TO_PARTNERS });
        void dispatch(fetchImpact());
        return false;
      }
    });

/** Clears the outcome of the last gift. Everything that opens the screen for gifts calls this first. */
export const resetGiveToPartners = (): AppThunk => (dispatch) => {
  dispatch({ type: RESET_GIVE_TO_PARTNERS });
};
