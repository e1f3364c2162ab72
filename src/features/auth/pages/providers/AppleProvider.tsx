import { appleSignIn } from '@/platform/appleSignIn';
import { APPLE_CANCELED } from '@/platform/appleSignIn.types';
import { signIn } from '@/platform/signIn';

import { AppleIcon } from './AppleIcon';
import { ProviderButton, type ProviderProps } from './ProviderButton';
import { useProviderSignIn } from './useProviderSignIn';

async function askForCredential() {
  const { user, identityToken, nonce } = await appleSignIn.request();
  if (!(await appleSignIn.isAuthorized(user))) {
    throw Object.assign(new Error('Apple does not vouch for this person'), { code: 'auth/invalid-user-token' });
  }
  return signIn.appleCredential(identityToken, nonce);
}

export function AppleProvider({ disabled = false, loading = false }: ProviderProps) {
  const handleAppleSignIn = useProviderSignIn({
    method: 'apple',
    canceledCode: APPLE_CANCELED,
    askForCredential,
  });
  return (
    <ProviderButton
      disabled={disabled}
      icon={<AppleIcon height={18} width={18} />}
      loading={loading}
      onPress={handleAppleSignIn}
      source="Apple"
    />
  );
}
