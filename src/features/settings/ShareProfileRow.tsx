import { useState } from 'react';

import { useTexts } from '@/i18n/useTexts';
import { useAppSelector } from '@/state/hooks';
import { selectViewer } from '@/state/users/selectors';

import { SettingsRow } from './SettingsRow';
import { shareProfile } from './shareProfile';

export function ShareProfileRow() {
  const viewer = useAppSelector(selectViewer);
  const { share } = useTexts().settings;
  // The link of the invitation comes from another service, which may take a moment.
  const [isBusy, setIsBusy] = useState(false);

  const press = async () => {
    setIsBusy(true);
    await shareProfile(viewer).catch(() => {});
    setIsBusy(false);
  };

  return <SettingsRow isBusy={isBusy} label={share} onPress={() => void press()} />;
}
