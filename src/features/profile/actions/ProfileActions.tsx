/*
 * Puts the settings icon, and for members also the invitation icon, at the right end of the
 * header. Whether there is a viewer id in the store decides which of them appear.
 */
import { StyleSheet, View } from 'react-native';

import { SettingsIcon } from '@/components/icons/SettingsIcon';
import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { useAppSelector } from '@/state/hooks';
import { selectViewerId } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { IconAction } from './IconAction';
import { ReferralShareAction } from './ReferralShareAction';

/**
 * The event is sent without waiting, so tracking cannot delay the navigation.
 */
function SettingsAction() {
  const { t } = useTranslation('profile');
  const navigation = useAppNavigation();
  const openSettings = () => {
    void sendEvent({ event: EVENT_NAMES.settings.tapSettings });
    navigation.push('Settings', undefined);
  };
  return (
    <IconAction label={t('settings')} onPress={openSettings} testID="actions-settings">
      <SettingsIcon size={28} />
    </IconAction>
  );
}

/** The icons on the viewer's own profile. Visitors only get the settings. */
export function ProfileActions() {
  // This can be rendered without a viewer: the header compares the shown id with the viewer's, and
  // two undefined ids are equal.
  const isLoggedIn = useAppSelector((state) => Boolean(selectViewerId(state)));
  return (
    <View style={styles.row}>
      {isLoggedIn && <ReferralShareAction />}
      <SettingsAction />
    </View>
  );
}

/**
 * The margin follows from the sizes: an icon of 28 centred in a button of 40 leaves (40 - 28) / 2
 * = 6 on each side.
 */
const styles = StyleSheet.create({
  // Aligns the last icon, rather than its box, with the text of the page.
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', marginRight: -6 },
});
