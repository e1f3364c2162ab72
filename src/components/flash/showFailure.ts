import { COLORS } from '@/app/constants/colors';
import { showFlashMessage } from './showFlashMessage';

/** Says in a flash message what could not be done. */
export const showFailure = (message: string): void => showFlashMessage({ backgroundColor: COLORS.hint, message });
