import { COLORS } from '@/app/constants/colors';
import { i18n } from '@/i18n/i18n';
import { type AuthRequest, navigateToAuth } from '@/navigation/navigateToAuth';
import { isMember } from '@/state/isMember';
import type { AppThunk } from '@/state/types';

import { showFlashMessage } from './flash/showFlashMessage';

/** Tells a member that their own record is still on its way. */
export const askToWait = (): void =>
  showFlashMessage({ backgroundColor: COLORS.hint, message: i18n.t('app.noMember') });

/** Answers the press of somebody who is no known member yet: a visitor may sign up, a member's record is on its way. */
export const askToSignUp =
  (request: AuthRequest): AppThunk =>
  (_, getState) => {
    if (isMember(getState().token)) askToWait();
    else void navigateToAuth(request);
  };
