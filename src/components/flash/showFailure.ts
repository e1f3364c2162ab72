import { COLORS } from '@/app/constants/colors';
import { showFlashMessage } from './showFlashMessage';

/** Says over any screen what could not be done. */
export const showFailure = (message: string): void => showFlashMessage({ backgroundColor: COLORS.hint, message });
