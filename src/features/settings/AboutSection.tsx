import { config } from '@/app/config';
import { useTexts } from '@/i18n/useTexts';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { policy, screens } from '@/tracking/vocabulary';

import { PRODUCT_NAME } from './productName';
import { SettingsRow } from './SettingsRow';
import { SettingsSection } from './SettingsSection';

const { version, build, policiesURL } = config.app;

const policies = [
  { name: policy.communityGuidelines, text: 'community', path: 'community' },
  { name: policy.privacy, text: 'privacy', path: 'privacy' },
  { name: policy.termsAndConditions, text: 'terms', path: 'terms' },
  { name: policy.dmca, text: 'DMCA', path: 'copyright' },
] as const;

/** The app's version, and the pages about the product and its policies. */
export function AboutSection() {
  const navigation = useAppNavigation();
  const texts = useTexts().settings;

  const openAbout = () => {
    void sendEvent({ event: EVENT_NAMES.settings.tapAbout });
    navigation.navigate('AboutUs');
  };
  const openPolicy = ({ name, path }: (typeof policies)[number]) => {
    const uri = policiesURL + path;
    void sendEvent({ event: EVENT_NAMES.policy.view, data: { screen: screens.settings, policy: name } });
    void sendEvent({ event: EVENT_NAMES.link.tapLink, data: { screen_name: screens.settings, link_url: uri } });
    navigation.navigate('WebViewContainer', { uri, screen: screens.settings });
  };

  return (
    <SettingsSection title={texts.about}>
      <SettingsRow hasChevron label={PRODUCT_NAME} onPress={openAbout} />
      <SettingsRow label={texts.version} value={`${version} Build ${build}`} />
      {policies.map((entry) => (
        <SettingsRow hasChevron key={entry.name} label={texts[entry.text]} onPress={() => openPolicy(entry)} />
      ))}
    </SettingsSection>
  );
}
