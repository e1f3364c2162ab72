/*
 * Takes the place of the list when there are no cards to show: a prompt on top, and below it a
 * column of placeholder cards that fades out downwards. One flag picks the text of the prompt and
 * whether its button shows.
 */
import { StyleSheet, View } from 'react-native';

import { SignUpPrompt } from '@/features/auth/public/SignUpPrompt';
import { useTranslation } from '@/i18n/i18n';
import { openDeviceSettings } from '@/services/permissions/openDeviceSettings';

import { NotificationCardPlaceholder } from './NotificationCardPlaceholder';

/**
 * Also serves as keys, so the numbers must differ. The placeholder divides them by 10: opacity
 * falls from 0.6 in the top row to 0 in the last.
 */
const fadingOut = [6, 5, 4, 3, 2, 1, 0];

/** The empty list: says what will appear here, and leads to the phone's settings for notifications. */
export function NoActivity({ areNotificationsOn }: { areNotificationsOn: boolean }) {
  const { t } = useTranslation('notLoggedInSection');
  return (
    <View style={styles.block}>
      <SignUpPrompt
        buttonFunction={() => openDeviceSettings('notification')}
        screen="activity"
        showButton={!areNotificationsOn}
        text={t(areNotificationsOn ? 'activityPermissionBodyText' : 'activityNoPermissionBodyText')}
      />
      <View style={styles.sketch}>
        {fadingOut.map((index) => (
          <NotificationCardPlaceholder index={index} key={index} />
        ))}
      </View>
    </View>
  );
}

/**
 * `sketch` may shrink below the height of its rows and cuts off the rest, so a low screen loses
 * the faintest rows first.
 */
const styles = StyleSheet.create({
  block: { flex: 1, paddingTop: 16 },
  sketch: { flexShrink: 1, overflow: 'hidden' },
});
