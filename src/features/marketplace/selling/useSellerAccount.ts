import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { COLORS } from '@/app/constants/colors';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { appState } from '@/platform/appState';
import { webBrowser } from '@/platform/webBrowser';
import { selectChosenCountryCode } from '@/services/location/selectors';
import { getUserStripeStatus } from '@/services/marketplace';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectStripeSellerId } from '@/state/stripe/selectors';
import { setStripeSellerId } from '@/state/stripe/stripeSlice';
import { selectIsCheckingStripeStatus, selectIsOnboardedOnStripe } from '@/state/stripeOnboarding/selectors';
import { setIsCheckingStripeStatus, setIsOnboardedOnStripe } from '@/state/stripeOnboarding/stripeOnboardingSlice';
import { displayModalAction } from '@/state/ui/reducer';

import { displayOnboardingError, getOnboardingLink } from './onboarding';

export type SellerAccountState = ReturnType<typeof useSellerAccount>;

/** The account through which the payment service pays the viewer, in the country where they sell. */
export function useSellerAccount() {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const countryCode = useAppSelector(selectChosenCountryCode);
  const sellerId = useAppSelector((state) => selectStripeSellerId(state, countryCode));
  const isOnboarded = useAppSelector((state) => selectIsOnboardedOnStripe(state, countryCode)) ?? false;
  const isChecking = useAppSelector((state) => selectIsCheckingStripeStatus(state, countryCode));
  const [isStarting, setIsStarting] = useState(false);
  const [showSuccess, setShowSuccess] = useState(false);
  /** The seller may finish while a request is under way, so only the answer to the newest one counts. */
  const latestRequest = useRef(0);

  const fetchStripeStatus = async () => {
    latestRequest.current += 1;
    const request = latestRequest.current;
    const account = await getUserStripeStatus(countryCode).catch(() => undefined);
    if (request !== latestRequest.current) return;
    if (account) {
      dispatch(setIsOnboardedOnStripe({ countryCode, val: Boolean(account.isOnboarded) }));
      if (account.sellerId) dispatch(setStripeSellerId({ countryCode, val: account.sellerId }));
    }
    dispatch(setIsCheckingStripeStatus({ countryCode, val: false }));
    // The message only appears if the seller is onboarded by now (`StripeOnboardingStatus`).
    setShowSuccess(true);
  };

  const needsCheck = Boolean(sellerId) && isChecking && !isOnboarded;
  const check = useEffectEvent(() => void fetchStripeStatus());
  useEffect(() => {
    if (needsCheck) check();
  }, [needsCheck, countryCode, sellerId]);

  // The phone's browser does not tell how far the seller got, so the server is asked when the app is back in front.
  const checkOnReturn = useEffectEvent(() => {
    if (sellerId && !isOnboarded) void fetchStripeStatus();
  });
  useEffect(() => appState.onChange((state) => state === 'active' && checkOnReturn()), []);

  /** Leads to the payment service's own pages; `hasExistingAccount` says whether there is an account to link. */
  const startOnboarding = async (hasExistingAccount?: boolean) => {
    setIsStarting(true);
    try {
      const { accountId, accountLink } = await getOnboardingLink(countryCode, hasExistingAccount);
      dispatch(setStripeSellerId({ countryCode, val: accountId }));
      // The member has left the form.
      if (!navigation.isFocused()) return;
      await webBrowser.open(accountLink.url, COLORS.tangerine.p100);
      dispatch(displayModalAction({ show: false }));
      await fetchStripeStatus();
    } catch (error) {
      if (navigation.isFocused()) dispatch(displayOnboardingError(error));
    } finally {
      setIsStarting(false);
    }
  };

  return {
    isOnboarded,
    isLoading: isStarting || needsCheck,
    hasAccount: Boolean(sellerId),
    showSuccess,
    startOnboarding,
  };
}
