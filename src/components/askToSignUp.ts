import { COLORS } from '@/app/constants/colors';
import { i18n } from '@/i18n/i18n';
import { type AuthRequest, navigateToAuth } from '@/navigation/navigateToAuth';
import { isMemberToken } from '@/state/isMemberToken';
import type { AppThunk } from '@/state/types';

import { showFlashMessage } from './flash/showFlashMessage';

/** Tells a member that their own record is still loading. */
export const askToWait = (): void =>
  showFlashMessage({ backgroundColor: COLORS.hint, message: i18n.t('app.noMember') });

/** For a member-only action: asks a visitor to sign up, and a member whose record is still loading to wait. */
export const askToSignUp =
  (request: AuthRequest): AppThunk =>
  (_, getState) => {
    if (isMemberToken(getState().token)) askToWait();
    else void navigateToAuth(request);
  };
