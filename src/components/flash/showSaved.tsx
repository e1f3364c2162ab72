import { type SavedField, SuccessDropdown } from '../SuccessDropdown';
import { showFlashMessage } from './showFlashMessage';

/**
 * Says that a part of the viewer's profile was saved. Whatever draws a message stays in memory for long, and all that can be
 * seen from it: here that is no form with its passwords.
 */
export const showSaved = (saved: SavedField): void =>
  showFlashMessage({ renderCustomContent: () => <SuccessDropdown {...saved} /> });
