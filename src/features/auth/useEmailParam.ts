import { useEffect } from 'react';

import { useAppNavigation } from '@/navigation/useAppNavigation';

/** The address from the first screen. Links open the later ones too: without it, the way in begins there. */
export function useEmailParam(params: { email?: string } | undefined): string {
  const navigation = useAppNavigation();
  const email = params?.email ?? '';

  useEffect(() => {
    if (!email) navigation.navigate('SignUpSingleAuth');
  }, [email, navigation]);

  return email;
}
