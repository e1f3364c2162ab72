import { useEffect } from 'react';

import type { LanguageCode } from '@/app/constants/languageCodes';
import { useAndroidBackButton } from '@/components/useAndroidBackButton';
import { useTapBack } from '@/components/useTapBack';
import { COPY } from '@/i18n/copy';
import { leaveScreen } from '@/navigation/leaving';
import type { ScreenProps } from '@/navigation/routes';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

import { applyLanguage } from './applyLanguage';
import { ChoiceScreen } from './ChoiceScreen';
import { useOfferedLanguages } from './useOfferedLanguages';

/** The screen on which people choose the language of the whole app. */
export function ChangeLanguage({ navigation }: Pick<ScreenProps<'ChangeLanguage'>, 'navigation'>) {
  const dispatch = useAppDispatch();
  const current = useAppSelector(selectDeviceLanguage);
  const texts = COPY[current].changeLanguage;
  const languages = useOfferedLanguages();

  useEffect(() => {
    void sendEvent({ event: EVENT_NAMES.settings.viewChangeLanguage });
  }, []);

  const goBack = useTapBack({ screen: screens.changeLanguage, previousScreen: screens.settings });
  useAndroidBackButton(goBack);

  const update = (code: LanguageCode) => {
    void dispatch(applyLanguage(code));
    leaveScreen(navigation);
    void sendEvent({
      event: EVENT_NAMES.settings.changeLanguage,
      data: { from: current, to: code, screen_name: screens.settings },
    });
  };

  return (
    <ChoiceScreen
      choices={languages}
      current={current}
      isBig
      onBack={goBack}
      onUpdate={update}
      title={texts.changeLanguage}
      updateText={texts.update}
    />
  );
}
