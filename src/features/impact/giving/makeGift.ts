import { isSame } from '@/app/utils/changedFields';
import { ask } from '@/components/ask';
import { showFailure } from '@/components/flash/showFailure';
import { i18n } from '@/i18n/i18n';
import { markIn } from '@/i18n/joinWords';
import { dialogs } from '@/platform/dialogs';
import { findLastGift, isGiving } from '@/services/giveToPartners';
import { services } from '@/services/services';
import { dollarsAndCents } from '@/state/exchangeRate/amountText';
import { selectImpactCredits } from '@/state/impact/selectors';
import { sumOf, wholeCents } from '@/state/redemptions/cents';
import type { AppThunk, RootState } from '@/state/types';
import { sendEvent, trackMoE } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { MARKETING_EVENT_NAMES } from '@/tracking/marketingEventNames';

import { type Amounts, totalOf } from './useAmounts';

type Key = 'confirm' | 'yes' | 'errorHeader' | 'error' | 'tryAgain' | 'cancel' | 'thanks' | 'beingReviewed';

const text = (key: Key) => i18n.t(`challenge.redemptionInfo.${key}`);

/** In cents. */
export const selectCredits = (state: RootState): number => wholeCents(selectImpactCredits(state));

const dollarsOf = (amounts: Amounts): Record<string, number> =>
  Object.fromEntries(Object.entries(amounts).map(([partner, cents]) => [partner, cents / 100]));

function confirmationText(amounts: Amounts, names: string[]): string {
  const amount = dollarsAndCents(totalOf(amounts) / 100, i18n.language);
  return names.length === 1
    ? i18n.t('challenge.redemptionInfo.donatingToSingle', { amount, partnerName: names[0] })
    : i18n.t('challenge.redemptionInfo.donatingToMultiple', { amount, number: names.length });
}

function trackGift(amounts: Amounts, partner_names: string[]): void {
  const dollars = dollarsOf(amounts);
  void sendEvent({
    event: EVENT_NAMES.giveToPartners.giveToPartners,
    data: { amount: totalOf(amounts) / 100, partner_count: partner_names.length },
  });
  trackMoE(MARKETING_EVENT_NAMES.moEngage.donate, {
    partner_ids: Object.keys(dollars),
    partner_names,
    amounts: Object.values(dollars),
  });
}

function thankFor(given: Record<string, number>): void {
  const total = sumOf(Object.values(given).map((amount) => ({ amount })));
  const amount = dollarsAndCents(total, i18n.language);
  dialogs.alert(text('thanks'), `${text('beingReviewed')}${markIn(i18n.language, ': ')}US$${amount}`);
}

/** Thanks the member for a gift that was made after they had left the form, or although it seemed to have failed. */
export const thankForLastGift = (): AppThunk<Promise<void>> => async (dispatch) => {
  const given = await dispatch(findLastGift());
  if (given) thankFor(given);
};

interface Gift {
  amounts: Amounts;
  /** Whether the form is still in front. If it is not, a failure is shown without asking for another try. */
  isInFront: () => boolean;
}

/**
 * Makes a gift once the member has confirmed it. Returns whether it was made, or "earlier" if an earlier gift turned
 * out to have been made, and this one was not.
 */
export const makeGift =
  ({ amounts, isInFront }: Gift): AppThunk<Promise<boolean | 'earlier'>> =>
  async (dispatch, getState) => {
    const partners = dollarsOf(amounts);
    const finish = (given: Record<string, number>) => {
      if (isSame(given, partners)) return true;
      thankFor(given);
      return 'earlier';
    };

    for (;;) {
      // An earlier gift may still be on its way, or has had no answer. It may have used up the credits, or be this very
      // gift. If it was still on its way, the press that sent it also thanks the member for it.
      const wasOnItsWay = isGiving();
      const last = await dispatch(findLastGift());
      if (last && (!wasOnItsWay || isSame(last, partners))) return finish(last);
      const state = getState();
      const total = totalOf(amounts);
      if (total === 0 || total > selectCredits(state)) return false;

      const names = Object.keys(amounts).map((id) => state.partners.all[id]?.name ?? '');
      const no = text('cancel');
      if (!(await ask({ title: text('confirm'), message: confirmationText(amounts, names), no, yes: text('yes') })))
        return false;
      trackGift(amounts, names);
      const given = await dispatch(services.giveToPartnersActions.giveToPartners({ partners }));
      if (given) return finish(given);
      if (!isInFront()) {
        showFailure(text('error'));
        return false;
      }
      if (!(await ask({ title: text('errorHeader'), message: text('error'), no, yes: text('tryAgain') }))) return false;
    }
  };
