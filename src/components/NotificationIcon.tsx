import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { getNotificationsCountAfterTime, hasNewNotification } from '@/state/notifications/newNotifications';
import type { ActivityNotificationRecord } from '@/state/records/activity';

import { CustomText } from './CustomText';
import { ActivityIcon } from './icons/ActivityIcon';

interface Props {
  /** Newest first. */
  notifications: ActivityNotificationRecord[];
  checkedNotification?: string;
}

/** The bell, with the number of what came in since the viewer last looked. */
export function NotificationIcon({ notifications, checkedNotification = '' }: Props) {
  const count = getNotificationsCountAfterTime(notifications, checkedNotification);
  return (
    <View accessibilityLabel="icon-bell">
      <ActivityIcon color={COLORS.white} size={28} />
      {hasNewNotification(notifications, checkedNotification) && (
        <View accessibilityLabel="view-notifications" style={styles.badge}>
          <CustomText style={styles.count}>{count > 99 ? '99+' : count}</CustomText>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: 2,
    right: 2,
    minWidth: 16,
    height: 16,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: COLORS.strawberry.p100,
  },
  count: { fontFamily: FONTS.Montserrat[600], fontSize: 11, lineHeight: 16, color: COLORS.liquorice.p10 },
});
