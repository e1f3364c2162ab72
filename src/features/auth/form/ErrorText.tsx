import { useAppSelector } from '@/state/hooks';
import { selectSignupError } from '@/state/signup/selectors';

import { ErrorLine } from './ErrorLine';

/** What went wrong on the way in. */
export const ErrorText = () => (
  <ErrorLine style={{ marginVertical: 8, textAlign: 'center' }}>{useAppSelector(selectSignupError)}</ErrorLine>
);
