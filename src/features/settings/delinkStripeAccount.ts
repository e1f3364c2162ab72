import { http } from '@/api/http';
import { config } from '@/app/config';
import { dialogs } from '@/platform/dialogs';
import { restartApp } from '@/platform/restart';

/** The app reads the seller's state anew, whether the account is gone or not. */
async function deleteStripeAccount(countryCode: string): Promise<void> {
  const { account } = config.api.v2.marketplace.accounts;
  await http.delete(account, { params: { countryCode } }).catch(() => {});
  restartApp();
}

/** Asks first. Only testers see this, so it speaks English alone. */
export const delinkStripeAccount = (countryCode: string): void =>
  dialogs.alert(
    'Delink Stripe Account',
    'Are you sure you want to delink your Stripe account? This will cause your app to refresh',
    [
      { text: 'Yes', onPress: () => void deleteStripeAccount(countryCode) },
      { text: 'No', style: 'cancel' },
    ],
  );
