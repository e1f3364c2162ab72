/*
 * A plain row of avatar, user name and whatever buttons the caller passes as children. It has no
 * press handler of its own, so each action comes from those children.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { Avatar } from '@/components/Avatar';
import { CustomText } from '@/components/CustomText';
import type { MemberRecord } from '@/state/records/user';

interface Props {
  user: Pick<MemberRecord, 'username' | 'avatar'>;
  /** The buttons for this member. */
  children: ReactNode;
}

/** A row with a member that does not open their profile. */
export const SimpleUserCard = ({ user, children }: Props) => (
  <View accessibilityLabel="simple-user-card" style={styles.row}>
    <Avatar user={user} />
    <CustomText numberOfLines={1} style={styles.name}>
      {user.username}
    </CustomText>
    {children}
  </View>
);

/**
 * In `name`, `flex: 1` takes the width that the avatar and the buttons leave, and `minWidth: 0`
 * lets a long name shrink and be cut to one line instead of pushing the buttons out.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginBottom: 8,
    padding: 8,
    backgroundColor: COLORS.liquorice.p20,
    borderRadius: 4,
  },
  name: { flex: 1, minWidth: 0, fontFamily: FONTS.Montserrat[600] },
});
