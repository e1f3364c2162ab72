import { useEffect, useState } from 'react';

import { useTranslation } from '@/i18n/i18n';
import { signIn } from '@/platform/signIn';

import { signInErrorText } from './FirebaseErrorCodes';

const PAUSE_MS = 10_000;

/** Sends a password reset email, and then none for a while. */
export function usePasswordReset(email: string, showError: (message: string) => void) {
  const { t } = useTranslation();
  const [isSending, setIsSending] = useState(false);
  const [isSent, setIsSent] = useState(false);

  useEffect(() => {
    if (!isSent) return;
    const timer = setTimeout(() => setIsSent(false), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [isSent]);

  const handleForgotPassword = async () => {
    if (isSending) return;
    setIsSending(true);
    try {
      await signIn.sendPasswordResetEmail(email);
      showError('');
      setIsSent(true);
    } catch (error) {
      showError(signInErrorText(error, t));
    }
    setIsSending(false);
  };

  return { isSending, isSent, handleForgotPassword };
}
