import { isAxiosError } from 'axios';

import { logException } from '@/api/errors';
import { http } from '@/api/http';
import { config } from '@/app/config';
import { failureKey } from '@/i18n/failureKey';
import { i18n } from '@/i18n/i18n';
import { displayModalAction } from '@/state/ui/reducer';

interface OnboardingLink {
  accountId: string;
  accountLink: { url: string };
}

/**
 * Gets a link to the page of the payment service where the seller sets up their account. The server creates an account,
 * unless there is one to link.
 */
export async function getOnboardingLink(countryCode: string, hasExistingAccount?: boolean): Promise<OnboardingLink> {
  const params = { countryCode, hasExistingAccount };
  const { data } = await http.get<Partial<OnboardingLink>>(config.api.v2.marketplace.accounts.onboarding, { params });
  const { accountId, accountLink } = data;
  if (!accountId || !accountLink?.url) throw new Error('The answer leads to no page of the payment service');
  return { accountId, accountLink };
}

/** Shows the server's error message, or a general one. */
export function displayOnboardingError(error: unknown) {
  logException(error, 'seller onboarding');
  const message: unknown = isAxiosError<{ message?: unknown } | undefined>(error) && error.response?.data?.message;
  return displayModalAction({
    show: true,
    body: typeof message === 'string' && message ? message : i18n.t(failureKey()),
  });
}
