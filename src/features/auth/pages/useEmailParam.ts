import { useEffect } from 'react';

import { useAppNavigation } from '@/navigation/useAppNavigation';

import { provenUser } from './provenUser';
import type { SignUpFormParams } from './useContinueAs';

/**
 * The email address from the first screen. Links can open the later screens directly: without an address, or with the
 * account of somebody else, the visitor is sent to the first one.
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
