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
  /** The field whose update the banner confirms. */
  field: SavedField['field'];
  /** Sends the form, and returns whether the server has accepted it. */
  save: () => Promise<boolean>;
  /** Shown when the save fails after the member has left the form. */
  failure?: string;
  /** How long after the answer the form closes, in milliseconds. Until then, it shows a check mark. */
  closeAfter?: number;
  /** How long after the answer the banner appears, in milliseconds. */
  bannerAfter?: number;
}

/**
 * Saves a form. If that succeeds, the form closes, unless another screen is in front of it, and a banner confirms the
 * change. If it fails, the member can try again.
 */
export function useSaving({ field, save, failure, closeAfter = 1000, bannerAfter = closeAfter }: Saving) {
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
    await delay(closeAfter);
    // A form that is no longer in front stays open, and can be used again.
    if (!navigation.isFocused()) setStatus('editing');
    leaveScreen(navigation);
    await delay(bannerAfter - closeAfter);
    showSaved({ field, language });
  });

  return { status, startSaving };
}
