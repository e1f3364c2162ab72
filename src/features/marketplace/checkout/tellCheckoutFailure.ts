import { logException } from '@/api/errors';
import { failureKey } from '@/i18n/failureKey';
import { i18n } from '@/i18n/i18n';
import { dialogs } from '@/platform/dialogs';

export function tellCheckoutFailure(error?: unknown): void {
  logException(error, 'marketplace checkout error');
  dialogs.alert(i18n.t(failureKey('checkoutModal.error')));
}
