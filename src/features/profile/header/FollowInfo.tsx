/*
 * Shows the avatar next to three counts that can be pressed. The followers and following counts
 * report the tap and then push a list page with shared parameters, while the invited count only
 * reports the tap. A dot beside the following count tells viewers, on their own profile alone,
 * about new hashtags. That flag is read from device storage after mounting, so the row first
 * appears without the dot.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { getItem, STORAGE_KEYS } from '@/app/storage';
import { capitalizeString } from '@/app/utils/text';
import { Avatar } from '@/components/Avatar';
import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

import type { ShownMember } from '../shownMember';

/** Whether the onboarding has made the viewer follow hashtags that they have not looked at yet. */
function useNewHashtags(): boolean {
  const [hasNew, setHasNew] = useState(false);
  useEffect(() => {
    // Reads the storage once per mount; a value that changes later shows up only after the
    // component mounts again. Whatever is stored counts by its truthiness, so a missing entry
    // leaves the dot hidden.
    void getItem(STORAGE_KEYS.newFollowingHashtag).then((stored) => setHasNew(Boolean(stored)));
  }, []);
  return hasNew;
}

interface CountProps {
  count: number;
  label: string;
  isNew?: boolean;
  onPress: () => void;
}

/**
 * One column: the number above its label. The dot is positioned absolutely beside the number, so
 * showing it does not shift the number or the columns.
 */
const Count = ({ count, label, isNew = false, onPress }: CountProps) => (
  <Pressable accessibilityRole="button" onPress={onPress} style={styles.column}>
    <View>
      <CustomText style={styles.count}>{count}</CustomText>
      {isNew && <View style={styles.dot} testID="new-hashtags" />}
    </View>
    <CustomText numberOfLines={1} style={styles.label}>
      {capitalizeString(label)}
    </CustomText>
  </Pressable>
);

interface Props {
  user: ShownMember;
  isUserViewer: boolean;
  invitedCount: number;
}

/** The numbers of followers, of followed members, and of people whom the member has invited. */
export function FollowInfo({ user, isUserViewer, invitedCount }: Props) {
  const { t } = useTranslation();
  const navigation = useAppNavigation();
  // Called for each profile, since hooks must not depend on a condition; the result is combined
  // with `isUserViewer` where the dot is drawn.
  const hasNewHashtags = useNewHashtags();
  // A member record without these numbers shows 0.
  const { _id, username, numOfFollowers = 0, numOfFollowing = 0 } = user;
  const { tapFollowers, tapFollowing, tapInvited } = EVENT_NAMES.profileHeader;

  const screen = screens.profile;
  const data = { screen_name: screen, user_id: _id, username, is_user_viewer: isUserViewer };
  // What both list pages receive. `openFollowers` adds a title to it, `openFollowing` passes it on
  // as it is.
  const params = {
    userID: _id,
    username,
    userFollowedCollections: user.followedCollections,
    userFollowedRestaurants: user.followedRestaurants,
    userFollowedBrands: user.followedBrands,
    screen,
    isUserViewer,
  };
  // The event is not awaited, so tracking never delays the navigation. `push` adds a new page even
  // if a list of another member is already in the stack.
  const openFollowers = () => {
    void sendEvent({ event: tapFollowers, data });
    navigation.push('Followers', { ...params, title: 'followers' });
  };
  const openFollowing = () => {
    void sendEvent({ event: tapFollowing, data });
    navigation.push('Following', params);
  };
  // Sends fewer fields than `data`, without the screen and the user name, and opens no page.
  const trackInvited = () =>
    void sendEvent({ event: tapInvited, data: { user_id: _id, is_user_viewer: isUserViewer } });

  return (
    <View style={styles.row}>
      <Avatar user={user} w={80} />
      <Count count={numOfFollowers} label={t('app.followers')} onPress={openFollowers} />
      <Count
        count={numOfFollowing}
        isNew={isUserViewer && hasNewHashtags}
        // Not `app.following`, as on the buttons: some languages need a plural here.
        label={t('followers.following')}
        onPress={openFollowing}
      />
      <Count count={invitedCount} label={t('app.referred')} onPress={trackInvited} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  // Columns with longer words get more room.
  column: { flexGrow: 1, flexShrink: 1, minWidth: 0, minHeight: 56, alignItems: 'center', justifyContent: 'center' },
  count: { fontFamily: FONTS.Montserrat[700], fontSize: 18, lineHeight: 24, color: COLORS.liquorice.p100 },
  dot: {
    position: 'absolute',
    top: 0,
    right: -12,
    width: 10,
    height: 10,
    borderRadius: 5,
    backgroundColor: COLORS.strawberry.p100,
  },
  label: { fontSize: 12, lineHeight: 18, color: COLORS.liquorice.p80 },
});
