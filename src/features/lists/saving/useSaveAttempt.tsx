import { useRef, useState } from 'react';

import { showFailure } from '@/components/flash/showFailure';
import { useAppNavigation } from '@/navigation/useAppNavigation';

import { CollectionErrorModal, savingFailed } from './CollectionErrorModal';

/**
 * Allows one save at a time. If it fails, an error covers the screen on which the save began. If another screen is in
 * front by then, a message appears there.
 */
export function useSaveAttempt() {
  const navigation = useAppNavigation();
  const isUnderWay = useRef(false);
  const [isSaving, setIsSaving] = useState(false);
  const [hasFailed, setHasFailed] = useState(false);

  const attempt = async (save: () => Promise<boolean>) => {
    if (isUnderWay.current) return;
    isUnderWay.current = true;
    setIsSaving(true);
    const isSaved = await save().catch(() => false);
    isUnderWay.current = false;
    setIsSaving(false);
    if (isSaved) return;
    if (navigation.isFocused()) setHasFailed(true);
    else showFailure(savingFailed);
  };
  const errorModal = <CollectionErrorModal closeModal={() => setHasFailed(false)} visible={hasFailed} />;
  return { attempt, isSaving, errorModal };
}
