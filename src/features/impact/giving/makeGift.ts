import { i18n } from '@/i18n/i18n';
import { dialogs } from '@/platform/dialogs';
import { services } from '@/services/services';
import { wholeCents } from '@/state/redemptions/cents';
import type { AppThunk, RootState } from '@/state/types';
import { sendEvent, trackMoE } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { MARKETING_EVENT_NAMES } from '@/tracking/marketingEventNames';

import { type Amounts, totalOf } from './useAmounts';

type Key = 'confirm' | 'yes' | 'errorHeader' | 'error' | 'tryAgain' | 'cancel';

const text = (key: Key) => i18n.t(`challenge.redemptionInfo.${key}`);

/** In cents; nothing for a visitor. */
export const selectCredits = ({ impact, users }: RootState): number =>
  users.viewer._id ? wholeCents(impact.impactCredits) : 0;

/** Whether the person wants to go on. */
const ask = (title: string, message: string, yes: string) =>
  new Promise<boolean>((answer) =>
    dialogs.alert(title, message, [
      { text: text('cancel'), style: 'cancel', onPress: () => answer(false) },
      { text: yes, onPress: () => answer(true) },
    ]),
  );

const dollarsOf = (amounts: Amounts): Record<string, number> =>
  Object.fromEntries(Object.entries(amounts).map(([partner, cents]) => [partner, cents / 100]));

function question(amounts: Amounts, names: string[]): string {
  const amount = (totalOf(amounts) / 100).toFixed(2);
  return names.length === 1
    ? i18n.t('challenge.redemptionInfo.donatingToSingle', { amount, partnerName: names[0] })
    : i18n.t('challenge.redemptionInfo.donatingToMultiple', { amount, number: names.length });
}

function report(amounts: Amounts, partner_names: string[]): void {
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

interface Gift {
  amounts: Amounts;
  /** Whoever has left the form is not asked to try again. */
  isThere: () => boolean;
}

/** Gives what was written once the person has confirmed it, and answers whether that is done. */
export const makeGift =
  ({ amounts, isThere }: Gift): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    for (;;) {
      const { partners, redemptions } = getState();
      const total = totalOf(amounts);
      if (redemptions.post.isLoading || total === 0 || total > selectCredits(getState())) return false;

      const names = Object.keys(amounts).map((id) => partners.all[id]?.name ?? '');
      if (!(await ask(text('confirm'), question(amounts, names), text('yes')))) return false;
      report(amounts, names);
      const isGiven = await dispatch(services.giveToPartnersActions.giveToPartners({ partners: dollarsOf(amounts) }));
      if (isGiven !== false || !isThere()) return Boolean(isGiven);
      if (!(await ask(text('errorHeader'), text('error'), text('tryAgain')))) return false;
    }
  };
