/*
 * Shows a member as an avatar and name that open their profile, next to a button that follows or
 * unfollows them. Whether the member is followed comes from the store, not from the props, so the
 * memoised row still updates when that changes. Both actions pass on the row's position and the
 * screen's name or the handler bound to it.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { FONTS } from '@/app/constants/fonts';
import { Avatar } from '@/components/Avatar';
import { CustomText } from '@/components/CustomText';
import { FollowButton } from '@/components/FollowButton';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { selectIsFollowing } from '@/state/follows/selectors';
import { useAppSelector } from '@/state/hooks';
import type { UserRecord } from '@/state/records/user';
import { selectViewerId } from '@/state/users/selectors';

import { navigateToUser } from './public/navigateToUser';
import type { FollowUser } from './useFollowUser';

interface Props {
  user: UserRecord;
  /** The analytics name of the list. */
  screen: string;
  /** The position in the list. */
  index: number;
  followUser: FollowUser;
}

/** A row with a member and a follow button. */
export const UserListCard = memo(function UserListCard({ user, screen, index, followUser }: Props) {
  const { _id, username } = user;
  const language = useAppSelector(selectDeviceLanguage);
  const isFollowing = useAppSelector((state) => selectIsFollowing(state, user));
  const isViewer = useAppSelector(selectViewerId) === _id;
  // Goes along with the navigation to the profile as tracking data; the follow button passes its
  // index separately.
  const data = { screen_name: screen, user_id: _id, username, list_index: index };

  // The button stands beside the pressable area rather than inside it, so a tap on it does not
  // also open the profile. It is left out on the viewer's own row, and the name then takes the
  // space: in a row 360 wide, the member's part grows from 360 - 32 - 12 - 90 = 226 to 328.
  return (
    <View style={styles.row}>
      <Pressable
        accessibilityRole="button"
        onPress={() => void navigateToUser({ type: 'push', user, screen, data })}
        style={styles.member}
      >
        <Avatar user={user} w={48} />
        <CustomText style={styles.name}>{username}</CustomText>
      </Pressable>
      {!isViewer && (
        <FollowButton
          follow={() => void followUser(user, isFollowing, index)}
          isFollowing={isFollowing}
          language={language}
          width={90}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  // Otherwise browsers do not shrink it below its longest word.
  member: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 8 },
  name: { flex: 1, minWidth: 0, fontFamily: FONTS.Montserrat[600] },
});
