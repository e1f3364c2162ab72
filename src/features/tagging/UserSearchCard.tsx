/*
 * Shows one user as a suggestion row, with the picture before the name. It asks only for a
 * `PicturedUser`, so mention suggestions and member records can share it, and passes `onPress`
 * straight to the card.
 */
import { StyleSheet } from 'react-native';

import { FONTS } from '@/app/constants/fonts';
import { Avatar } from '@/components/Avatar';
import type { PicturedUser } from '@/components/avatar/getImageDetails';
import { CustomText } from '@/components/CustomText';

import { SearchCard } from './SearchCard';

export const UserSearchCard = ({ user, onPress }: { user: PicturedUser; onPress: () => void }) => (
  <SearchCard onPress={onPress}>
    <Avatar user={user} />
    <CustomText style={styles.name}>{user.username}</CustomText>
  </SearchCard>
);

const styles = StyleSheet.create({ name: { flex: 1, minWidth: 0, fontFamily: FONTS.Montserrat[600] } });
