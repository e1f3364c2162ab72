import { type SavedField, SuccessDropdown } from '../SuccessDropdown';
import { showFlashMessage } from './showFlashMessage';

/**
 * Says that a part of the viewer's profile was saved. Do not inline this: the message stays in memory for a long
 * time, with everything in its closure, and the calling form may contain passwords.
 */
export const showSaved = (saved: SavedField): void =>
  showFlashMessage({ renderCustomContent: () => <SuccessDropdown {...saved} /> });
