import { useTexts } from '@/i18n/useTexts';
import { leaveScreen } from '@/navigation/leaving';
import { ROUTE_NAMES } from '@/navigation/routes';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { services } from '@/services/services';
import { selectChosenCountryCode } from '@/services/location/selectors';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectViewer } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { useFeatureFlag } from '@/tracking/useFeatureFlag';
import { categories, events, screens } from '@/tracking/vocabulary';

import { delinkStripeAccount } from './delinkStripeAccount';
import { SettingsRow } from './SettingsRow';
import { SettingsSection } from './SettingsSection';
import { ShareProfileRow } from './ShareProfileRow';

export function AccountSection() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const texts = useTexts().settings;
  const { blockedUsers = [] } = useAppSelector(selectViewer);
  const countryCode = useAppSelector(selectChosenCountryCode);
  const [canDelinkStripe] = useFeatureFlag('de-link-stripe-account');

  const openBlockedMembers = () => {
    void sendEvent({ event: EVENT_NAMES.settings.tapBlockedUsers });
    navigation.navigate('BlockedMembers');
  };
  const openDeleteAccount = () => {
    navigation.navigate(ROUTE_NAMES.DELETE_ACCOUNT);
    void sendEvent({ event: EVENT_NAMES.settings.tapDeleteAccount });
  };
  const logOut = () => {
    leaveScreen(navigation);
    void dispatch(services.auth.logOut());
    void sendEvent({ event: `${screens.settings}_${categories.auth}_${events.auth.logOut}` });
  };

  return (
    <SettingsSection title={texts.account}>
      <ShareProfileRow />
      {blockedUsers.length > 0 && (
        <SettingsRow hasChevron label={texts.blockedMembers.title} onPress={openBlockedMembers} />
      )}
      <SettingsRow hasChevron label={texts.deleteAccount} onPress={openDeleteAccount} />
      <SettingsRow label={texts.logout} onPress={logOut} />
      {canDelinkStripe && (
        <SettingsRow label="Delink Stripe Account" onPress={() => delinkStripeAccount(countryCode)} />
      )}
    </SettingsSection>
  );
}
