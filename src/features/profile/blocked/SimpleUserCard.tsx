import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { Avatar } from '@/components/Avatar';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import type { MemberRecord } from '@/state/records/user';

interface Props {
  user: Pick<MemberRecord, 'username' | 'avatar'>;
  /** What can be done with them. */
  label: string;
  onPress: () => unknown;
}

/** A member in a line that leads nowhere. */
export const SimpleUserCard = ({ user, label, onPress }: Props) => (
  <View style={styles.row}>
    <Avatar user={user} />
    <CustomText numberOfLines={1} style={styles.name}>
      {user.username}
    </CustomText>
    <Button onPress={onPress} size="small" style={styles.button} text={label} />
  </View>
);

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
  button: { paddingHorizontal: 8, borderRadius: 20 },
});
