import { type SavedField, SuccessDropdown } from '../SuccessDropdown';
import { showFlashMessage } from './showFlashMessage';

/**
 * Says that a part of the viewer's profile was saved. Do not inline this: a message stays in memory for long, with all
 * that its closure can see, which must not be a form with passwords.
 */
export const showSaved = (saved: SavedField): void =>
  showFlashMessage({ renderCustomContent: () => <SuccessDropdown {...saved} /> });
