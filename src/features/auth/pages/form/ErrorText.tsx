import { ErrorLine } from '@/components/forms/ErrorLine';
import { selectSignupError } from '@/i18n/selectSignupError';
import { useAppSelector } from '@/state/hooks';

/** The error of the last attempt to log in or sign up. */
export const ErrorText = () => (
  <ErrorLine style={{ marginVertical: 8, textAlign: 'center' }}>{useAppSelector(selectSignupError)}</ErrorLine>
);
