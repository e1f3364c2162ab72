import { capitalizeString } from '@/app/utils/text';
import { useTranslation } from '@/i18n/i18n';
import { useTexts } from '@/i18n/useTexts';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { getCurrencyCode } from '@/state/exchangeRate/money';
import { useAppSelector } from '@/state/hooks';
import type { RootState } from '@/state/types';
import { selectViewer } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { SettingsRow } from './SettingsRow';
import { SettingsSection } from './SettingsSection';

/** The currency that the viewer has chosen, or else that of their home country. */
const selectShownCurrency = (state: RootState): string =>
  state.currencyCode.currencyCode || getCurrencyCode(selectViewer(state).homeCountryCode);

/** Language and currency of the app. */
export function PreferencesSection() {
  const navigation = useAppNavigation();
  const { t } = useTranslation('changeCurrency');
  const language = useAppSelector(selectDeviceLanguage);
  const currencyCode = useAppSelector(selectShownCurrency);
  const { settings, changeLanguage } = useTexts();

  const openLanguages = () => {
    void sendEvent({ event: EVENT_NAMES.settings.tapChangeLanguage });
    navigation.navigate('ChangeLanguage');
  };

  return (
    <SettingsSection title={settings.appPreference}>
      <SettingsRow
        hasChevron
        label={settings.changeLanguage}
        onPress={openLanguages}
        value={capitalizeString(changeLanguage.languages[language])}
      />
      <SettingsRow
        hasChevron
        label={t('changeCurrency')}
        onPress={() => navigation.navigate('ChangeCurrency')}
        value={currencyCode}
      />
    </SettingsSection>
  );
}
