/*
 * Stacks the parts of a profile's top: numbers or a lone avatar, details, store button and main
 * buttons. Each part gets the same user and decides by itself whether it has something to show.
 */
import { StyleSheet, View } from 'react-native';

import { isTheZorvelaUser } from '@/app/utils/isTheZorvelaUser';
import { Avatar } from '@/components/Avatar';

import type { ShownMember } from '../shownMember';
import { FollowInfo } from './FollowInfo';
import { ProfileButtons } from './ProfileButtons';
import { ProfileDetails } from './ProfileDetails';
import { StoreFrontButton } from './StoreFrontButton';

interface Props {
  user: ShownMember;
  isUserViewer: boolean;
  /**
   * Used only where `FollowInfo` is drawn; viewers of the product's own account do not see it,
   * except that account itself.
   */
  invitedCount: number;
}

/** The header of a profile. The product's own account shows no numbers to others. */
export const ProfileHeader = ({ user, isUserViewer, invitedCount }: Props) => (
  <View style={styles.header}>
    {isTheZorvelaUser(user) && !isUserViewer ? (
      <View style={styles.middle}>
        <Avatar user={user} w={80} />
      </View>
    ) : (
      <FollowInfo invitedCount={invitedCount} isUserViewer={isUserViewer} user={user} />
    )}
    <ProfileDetails user={user} />
    <StoreFrontButton user={user} />
    <ProfileButtons isUserViewer={isUserViewer} user={user} />
  </View>
);

const styles = StyleSheet.create({
  header: { gap: 12, paddingHorizontal: 16, paddingTop: 8, paddingBottom: 16 },
  middle: { alignItems: 'center' },
});
