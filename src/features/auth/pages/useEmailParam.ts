import { useEffect } from 'react';

import { useAppNavigation } from '@/navigation/useAppNavigation';

import { provenUser } from './provenUser';
import type { Arrival } from './useContinueAs';

/**
 * The address from the first screen. Links open the later ones too: without an address, or with an
 * account that is not the visitor's, the way in begins there.
 */
export function useEmailParam(params: Partial<Arrival> = {}): string {
  const navigation = useAppNavigation();
  const { email = '', uid, providerId } = params;

  useEffect(() => {
    const isProven = uid || providerId ? provenUser.has(uid) : true;
    if (!email || !isProven) navigation.navigate('SignUpSingleAuth');
  }, [email, uid, providerId, navigation]);

  return email;
}
