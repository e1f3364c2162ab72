import { http } from '@/api/http';
import { config } from '@/app/config';
import { dialogs } from '@/platform/dialogs';
import { restartApp } from '@/platform/restart';

/** Restarts the app even after a failure, so that it reads the state of the seller's account again. */
async function deleteStripeAccount(countryCode: string): Promise<void> {
  const { account } = config.api.v2.marketplace.accounts;
  await http.delete(account, { params: { countryCode } }).catch(() => {});
  restartApp();
}

/** Asks first. Only testers see this, so it is in English only. */
export const delinkStripeAccount = (countryCode: string): void =>
  dialogs.alert(
    'Delink Stripe Account',
    'Are you sure you want to delink your Stripe account? This will cause your app to refresh',
    [
      { text: 'Yes', onPress: () => void deleteStripeAccount(countryCode) },
      { text: 'No', style: 'cancel' },
    ],
  );
