import { ErrorLine } from '@/components/forms/ErrorLine';
import { selectSignupError } from '@/i18n/selectSignupError';
import { useAppSelector } from '@/state/hooks';

/** What went wrong on the way in. */
export const ErrorText = () => (
  <ErrorLine style={{ marginVertical: 8, textAlign: 'center' }}>{useAppSelector(selectSignupError)}</ErrorLine>
);
