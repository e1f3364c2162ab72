/*
 * Shows a member as a row with the avatar, the username and, if they are filled in, the name and
 * home. The texts may wrap, since the limit of one line is lifted. A tap is left to
 * `navigateToUser`, which receives the data to report along with the member.
 */
import { StyleSheet, View } from 'react-native';

import { Avatar } from '@/components/Avatar';
import { navigateToUser } from '@/features/people/public/navigateToUser';
import type { UserRecord } from '@/state/records/user';

import { Row, RowText, RowTitle } from './Row';
import { RowPicture } from './RowPicture';
import { indexData, type RowContext, sectionData } from './rowTap';

export function UserInfo({ user, ...context }: RowContext & { user: UserRecord }) {
  const { _id: user_id, username, name, avatar, home } = user;
  const { screen } = context;

  const handleNavigateToUser = () => {
    const data = { screen_name: screen, user_id, username, ...sectionData(context), ...indexData(context) };
    void navigateToUser({ user, screen, data, type: 'push' });
  };

  // Members without an avatar get the round placeholder of `RowPicture`.
  const picture = avatar ? (
    <View aria-hidden style={styles.avatar}>
      <Avatar user={user} w={62} />
    </View>
  ) : (
    <RowPicture isRound placeholder="icon_user_white" />
  );

  return (
    <Row onPress={handleNavigateToUser} picture={picture}>
      <RowTitle numberOfLines={undefined}>{username}</RowTitle>
      {Boolean(name) && <RowText numberOfLines={undefined}>{name}</RowText>}
      {Boolean(home) && <RowText numberOfLines={undefined}>{home}</RowText>}
    </Row>
  );
}

/**
 * The same margins as the circle in `RowPicture`, so that texts start at the same place with
 * either picture.
 */
const styles = StyleSheet.create({ avatar: { margin: 9, marginRight: 0 } });
