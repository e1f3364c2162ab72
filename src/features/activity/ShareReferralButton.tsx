/*
 * Prepares what is to be shared about the viewer's profile, then hands it to `share`, and keeps
 * its button busy during both steps. If either step fails, an alert tells the viewer.
 */
import { useState } from 'react';

import { sharingMeta } from '@/components/sharing/sharingMeta';
import { failureKey } from '@/i18n/failureKey';
import { useTranslation } from '@/i18n/i18n';
import { dialogs } from '@/platform/dialogs';
import { share } from '@/platform/share';
import { useAppSelector } from '@/state/hooks';
import { selectViewer } from '@/state/users/selectors';

import { ShareButton } from './ShareButton';

/** Lets the viewer invite more people. */
export function ShareReferralButton() {
  const { t } = useTranslation();
  const viewer = useAppSelector(selectViewer);
  const [isBusy, setIsBusy] = useState(false);

  const invite = async () => {
    // Comes before the first `await`, so that the button is already disabled during the
    // preparation.
    setIsBusy(true);
    try {
      const { content, options } = await sharingMeta.user(viewer, 'profile');
      await share(content, options);
    } catch {
      dialogs.alert(t(failureKey()));
    }
    // Runs after a failure too, because the `catch` does not throw again.
    setIsBusy(false);
  };

  return <ShareButton isBusy={isBusy} label={t('app.referMore')} onPress={() => void invite()} />;
}
