import { isRefusal } from '@/api/answers';
import { http } from '@/api/http';
import { currentSession, type Session } from '@/api/session/session';
import { config } from '@/app/config';
import { device } from '@/platform/device';
import {
  ERROR_GIVING_TO_PARTNERS,
  GAVE_TO_PARTNERS,
  GIVING_TO_PARTNERS,
  RESET_GIVE_TO_PARTNERS,
} from '@/state/redemptions/actionTypes';
import type { AppThunk } from '@/state/types';

import { fetchImpact } from './impact/fetchImpact';

/** Log-ins with a gift on its way. The state does not tell: it forgets a gift when its screen opens again. */
const giving = new WeakSet<Session>();

/** The gift counts as pending until its reviews are approved. Without this mark it is still given. */
const markPending = () =>
  http
    .put(`${config.api.users}update/pendingRedeem`, { pendingRedeem: true, platform: device.os })
    .catch(() => undefined);

/** Gives impact credits; `partners` has the amount for each partner's id. There is one gift at a time. */
export const giveToPartners =
  ({ partners }: { partners: Record<string, number> }): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: GIVING_TO_PARTNERS });
    const session = currentSession();
    if (giving.has(session)) return;
    giving.add(session);
    try {
      const items = Object.entries(partners).map(([partner, amount]) => ({ partner, amount }));
      const gift = http.post(config.api.redemptions, { items, platform: device.os });
      void markPending();
      const { data } = await gift;
      if (isRefusal(data)) throw new Error('The gift was refused');
      dispatch({ type: GAVE_TO_PARTNERS, partners });
      void dispatch(fetchImpact());
    } catch {
      dispatch({ type: ERROR_GIVING_TO_PARTNERS });
    } finally {
      giving.delete(session);
    }
  };

/** Forgets how the last gift went; for everything that opens the screen where gifts are made. */
export const resetGiveToPartners = (): AppThunk => (dispatch) => {
  dispatch({ type: RESET_GIVE_TO_PARTNERS });
};
