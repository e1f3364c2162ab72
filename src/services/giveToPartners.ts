import axios from 'axios';

import { isRefusal } from '@/api/answers';
import { http } from '@/api/http';
import { currentSession, type Session } from '@/api/session/session';
import { config } from '@/app/config';
import { device } from '@/platform/device';
import { makeTurns } from '@/platform/turns';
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
import { noteChange } from './read';

/** In US dollars, by the partner's id. */
type Amounts = Record<string, number>;

interface Gift {
  partners: Amounts;
  /** What the member had given before. */
  before: readonly RedemptionRecord[];
  /** What remains of the credits, in US dollars. */
  creditsLeft: number;
}

/** Between one log-in and the server. */
interface GiftLine {
  /** There is one gift at a time. The state does not tell: it forgets a gift when its screen opens again. */
  inTurn: ReturnType<typeof makeTurns>;
  /** The last gift to which no answer came: the server may have it all the same, also a little later. */
  lost?: Gift;
}

const lines = new WeakMap<Session, GiftLine>();

function giftLine(): GiftLine {
  const session = currentSession();
  const line = lines.get(session) ?? { inTurn: makeTurns() };
  lines.set(session, line);
  return line;
}

const givenTo = (partner: string, gifts: readonly RedemptionRecord[]): number =>
  toCents(sumOf(gifts.filter(({ partnerId }) => partnerId === partner)));

const isAmong = (gifts: readonly RedemptionRecord[], { partners, before }: Gift): boolean =>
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

const tellGiven =
  (partners: Amounts, creditsLeft: number): AppThunk =>
  (dispatch) => {
    noteChange('impact');
    noteChange('redemptions');
    dispatch({ type: GAVE_TO_PARTNERS, partners, creditsLeft });
    void dispatch(fetchImpact());
  };

/** The lost gift, when it is among these; it is lost no longer. */
const lostGiftAmong =
  (gifts: readonly RedemptionRecord[]): AppThunk<Amounts | undefined> =>
  (dispatch) => {
    const line = giftLine();
    const { lost } = line;
    if (!lost || !isAmong(gifts, lost)) return undefined;
    delete line.lost;
    dispatch(tellGiven({}, lost.creditsLeft));
    return lost.partners;
  };

const lookForLostGift = (): AppThunk<Promise<Amounts | undefined>> => async (dispatch) => {
  if (!giftLine().lost) return undefined;
  const gifts = await dispatch(readGifts());
  return gifts && dispatch(lostGiftAmong(gifts));
};

/**
 * Answers the amounts of a gift that seemed to have failed when the server has it all the same. It waits for a gift
 * that is still on its way.
 */
export const findLostGift = (): AppThunk<Promise<Amounts | undefined>> => (dispatch) =>
  giftLine().inTurn(() => dispatch(lookForLostGift()));

/** Answers what the server has taken; nothing when no gift was made. */
const give =
  (partners: Amounts): AppThunk<Promise<Amounts | undefined>> =>
  async (dispatch, getState) => {
    const before = await dispatch(readGifts());
    if (!before) return undefined;
    const earlier = dispatch(lostGiftAmong(before));
    if (earlier) return earlier;

    const total = Object.values(partners).reduce((cents, amount) => cents + toCents(amount), 0);
    const creditsLeft = Math.max(0, toCents(getState().impact.impactCredits) - total) / 100;
    const outcome = await send(partners);
    if (outcome === 'refused') return undefined;
    const line = giftLine();
    if (outcome === 'unanswered') {
      line.lost = { partners, before, creditsLeft };
      return dispatch(lookForLostGift());
    }
    delete line.lost;
    dispatch(tellGiven(partners, creditsLeft));
    return partners;
  };

/**
 * Gives impact credits; `partners` has the amount for each partner's id. A gift waits for the one before. Answers the
 * amounts that were given, and `false` when that has failed.
 *
 * After a lost answer the member's gifts tell whether the server has it, then or before the next try. In that case the
 * next one is not sent, and the answer is the earlier gift: the same object when it was this one.
 */
export const giveToPartners =
  ({ partners }: { partners: Amounts }): AppThunk<Promise<Amounts | false>> =>
  (dispatch) =>
    giftLine().inTurn(async () => {
      dispatch({ type: GIVING_TO_PARTNERS });
      const given = await dispatch(give(partners));
      if (given) return given;
      dispatch({ type: ERROR_GIVING_TO_PARTNERS });
      void dispatch(fetchImpact());
      return false;
    });

/** Forgets how the last gift went; for everything that opens the screen where gifts are made. */
export const resetGiveToPartners = (): AppThunk => (dispatch) => {
  dispatch({ type: RESET_GIVE_TO_PARTNERS });
};
