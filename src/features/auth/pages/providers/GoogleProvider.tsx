import { googleSignIn } from '@/platform/googleSignIn';
import { GOOGLE_CANCELED } from '@/platform/googleSignIn.types';
import { signIn } from '@/platform/signIn';

import { GoogleIcon } from './GoogleIcon';
import { ProviderButton, type ProviderProps } from './ProviderButton';
import { useProviderSignIn } from './useProviderSignIn';

async function askForCredential() {
  const { idToken } = await googleSignIn.signIn();
  return signIn.googleCredential(idToken);
}

export function GoogleProvider({ disabled = false, loading = false }: ProviderProps) {
  const handleGoogleSignin = useProviderSignIn({
    method: 'google',
    canceledCode: GOOGLE_CANCELED,
    askForCredential,
  });
  return (
    <ProviderButton
      disabled={disabled}
      icon={<GoogleIcon height={18} width={18} />}
      loading={loading}
      onPress={handleGoogleSignin}
      source="Google"
    />
  );
}
