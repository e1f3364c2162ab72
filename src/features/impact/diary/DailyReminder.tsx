import { StyleSheet, Switch, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { CustomText } from '@/components/CustomText';
import { useOnePress } from '@/components/useOnePress';
import { useTranslation } from '@/i18n/i18n';
import { requestPermission } from '@/services/permissions/requestPermission';
import { services } from '@/services/services';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectViewer } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

/** For browsers, which use `thumbColor` only while the switch is off. */
const webColours = { activeThumbColor: COLORS.tangerine.p100 };

/** The switch for a daily push message that asks for today's note. */
export function DailyReminder() {
  const { t } = useTranslation('challenge.dailyReminder');
  const dispatch = useAppDispatch();
  const { _id: viewerID, impactDiaryNotificationEnabled: isOn = false } = useAppSelector(selectViewer);

  const toggle = async (value: boolean) => {
    const savedValue = await dispatch(services.users.updateImpactDiaryNotificationEnabled({ viewerID, value }));
    // The save has failed, or a later press has won.
    if (savedValue !== value) return;
    void sendEvent({ event: EVENT_NAMES.impactDiary.toggleDiaryReminders, data: { final_status: value } });
  };
  // The system asks for the permission once, however often the switch is pressed meanwhile.
  const [turnOn] = useOnePress(async () => {
    if (await requestPermission('notification')) void toggle(true);
  });

  return (
    <View style={styles.row}>
      <CustomText style={styles.text}>{t('getDailyReminder')}</CustomText>
      <Switch
        {...webColours}
        accessibilityLabel="dailyReminderToggle"
        onValueChange={isOn ? () => void toggle(false) : turnOn}
        style={styles.switch}
        thumbColor={isOn ? COLORS.tangerine.p100 : COLORS.white}
        trackColor={{ true: COLORS.tangerine.p50, false: COLORS.liquorice.p50 }}
        value={isOn}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 16 },
  text: { flexShrink: 1, lineHeight: 20, color: COLORS.liquorice.p100 },
  // Otherwise the switch sits at the top of the row on iOS.
  switch: { alignSelf: 'center' },
});
