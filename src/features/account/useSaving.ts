import { useState } from 'react';

import { delay } from '@/app/utils/delay';
import { showFailure } from '@/components/flash/showFailure';
import { showSaved } from '@/components/flash/showSaved';
import type { SavedField } from '@/components/SuccessDropdown';
import { useOnePress } from '@/components/useOnePress';
import { leaveScreen } from '@/navigation/leaving';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { dialogs } from '@/platform/dialogs';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppSelector } from '@/state/hooks';

export type SaveStatus = 'editing' | 'saving' | 'saved';

interface Saving {
  /** What the banner says has been updated. */
  field: SavedField['field'];
  /** Sends the form, and returns whether the server has accepted it. */
  save: () => Promise<boolean>;
  /** Shown when the save fails after the member has left the form. */
  failure?: string;
  /** How long, in milliseconds, the check mark stays before the form closes. */
  pause?: number;
  /** How long after the answer the banner appears, in milliseconds. */
  bannerAfter?: number;
}

/**
 * Saves a form. After a success it closes, if it is still in front, and a banner tells of it; after a failure the
 * member can try again.
 */
export function useSaving({ field, save, failure, pause = 1000, bannerAfter = pause }: Saving) {
  const navigation = useAppNavigation();
  const language = useAppSelector(selectDeviceLanguage);
  const [status, setStatus] = useState<SaveStatus>('editing');

  const [startSaving] = useOnePress(async () => {
    dialogs.dismissKeyboard();
    setStatus('saving');
    const isSaved = await save();
    setStatus(isSaved ? 'saved' : 'editing');
    if (!isSaved) {
      if (failure && !navigation.isFocused()) showFailure(failure);
      return;
    }
    await delay(pause);
    // A form that is no longer in front stays open, and can be used again.
    if (!navigation.isFocused()) setStatus('editing');
    leaveScreen(navigation);
    await delay(bannerAfter - pause);
    showSaved({ field, language });
  });

  return { status, startSaving };
}
