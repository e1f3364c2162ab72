import { useEffect } from 'react';

import { useAppNavigation } from '@/navigation/useAppNavigation';
import { signIn } from '@/platform/signIn';

import type { Arrival } from './useContinueAs';

/** Whoever comes from Apple or Google is signed in already; a link could name anybody's account. */
function isProven({ uid, providerId }: Partial<Arrival>): boolean {
  const claimed = uid || providerId;
  return !claimed || signIn.currentUser()?.uid === claimed;
}

/**
 * The address from the first screen. Links open the later ones too: without an address, or with an
 * account that is not the visitor's, the way in begins there.
 */
export function useEmailParam(params: Partial<Arrival> = {}): string {
  const navigation = useAppNavigation();
  const { email = '', uid, providerId } = params;

  useEffect(() => {
    if (!email || !isProven({ uid, providerId })) navigation.navigate('SignUpSingleAuth');
  }, [email, uid, providerId, navigation]);

  return email;
}
