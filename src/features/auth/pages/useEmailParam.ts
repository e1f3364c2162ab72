import { useEffect } from 'react';

import { useAppNavigation } from '@/navigation/useAppNavigation';

import { provenUser } from './provenUser';
import type { SignUpFormParams } from './useContinueAs';

/**
 * The email address that was typed on the first screen. A link can also open a later screen directly. Without an address,
 * or with somebody else's account, it leads to the first screen instead.
 */
export function useEmailParam(params: Partial<SignUpFormParams> = {}): string {
  const navigation = useAppNavigation();
  const { email = '', uid, providerId } = params;

  useEffect(() => {
    const isProven = uid || providerId ? provenUser.has(uid) : true;
    if (!email || !isProven) navigation.navigate('SignUpSingleAuth');
  }, [email, uid, providerId, navigation]);

  return email;
}
