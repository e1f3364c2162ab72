/*
 * Chooses and draws the main buttons of a profile. On the viewer's own page that is a button for
 * giving credits, which is absent while there are none. On other pages it is a follow button, plus
 * a chat button unless the profile is the product's own account. Following asks visitors to sign
 * up inside its own handler, while chatting hands its navigation to the login gate.
 */
import { StyleSheet, View } from 'react-native';

import { isTheZorvelaUser } from '@/app/utils/isTheZorvelaUser';
import { askToSignUp } from '@/components/askToSignUp';
import { Button } from '@/components/Button';
import { useLoginGate } from '@/components/useLoginGate';
import { trackFollow } from '@/features/people/public/trackFollow';
import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { services } from '@/services/services';
import { dollarText } from '@/state/exchangeRate/amountText';
import { selectIsFollowing } from '@/state/follows/selectors';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectViewerId } from '@/state/users/selectors';
import { engagementActions, screens } from '@/tracking/vocabulary';

import type { ShownMember } from '../shownMember';

/** Opens the screen on which viewers give their credits to charities. */
function GiveButton() {
  const { t, i18n } = useTranslation('challenge.challengeCard');
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const amount = useAppSelector((state) => state.impact.impactCredits);
  // Stands below the hooks, because they must run in the same order on each render. With no
  // credits, the viewer's own profile has no main button at all.
  if (amount <= 0) return null;
  const give = () => {
    // Dispatched before the navigation, so that the reset has been requested by the time the page
    // opens.
    dispatch(services.giveToPartnersActions.resetGiveToPartners());
    navigation.navigate('GiveToPartners');
  };
  return <Button onPress={give} size="small" text={t('redeemNow', { amount: dollarText(amount, i18n.language) })} />;
}

function FollowMemberButton({ user }: { user: ShownMember }) {
  const { t } = useTranslation('app');
  const dispatch = useAppDispatch();
  const viewerID = useAppSelector(selectViewerId);
  const isFollowing = useAppSelector((state) => selectIsFollowing(state, user));

  const press = () => {
    // A visitor has no id. The early return keeps both the request and the follow event from being
    // sent for them.
    if (!viewerID) {
      dispatch(askToSignUp({ screen: 'Profile' }));
      return;
    }
    // `isFollowing` is the state before the tap: true means that this press unfollows. It is a
    // constant of this render, so `trackFollow` below gets the same value even if the dispatch has
    // already changed the store.
    void dispatch(services.users.follow({ userID: user._id, viewerID, isFollowing }));
    trackFollow(screens.user, user, isFollowing);
  };
  return (
    <Button
      onPress={press}
      size="small"
      style={styles.button}
      testID={isFollowing ? 'unfollow-button' : 'follow-button'}
      text={t(isFollowing ? 'following' : 'follow')}
      type={isFollowing ? 'secondary' : 'primary'}
    />
  );
}

function ChatWithMemberButton({ user: { _id: sellerId, username: sellerName } }: { user: ShownMember }) {
  const { t } = useTranslation('app');
  const navigation = useAppNavigation();
  const previousScreen = screens.profile;
  // The gate returns an array whose first item is the press handler; the navigation is only a
  // callback that the gate may run.
  const [press] = useLoginGate(previousScreen, engagementActions.chat, () =>
    navigation.push('Chat', { sellerId, sellerName, previousScreen }),
  );
  return <Button icon="message" onPress={press} size="small" style={styles.button} text={t('chat')} type="secondary" />;
}

interface Props {
  user: ShownMember;
  isUserViewer: boolean;
}

/** The main buttons of a profile: follow and chat, or on the viewer's own page, giving. */
export function ProfileButtons({ user, isUserViewer }: Props) {
  if (isUserViewer) return <GiveButton />;
  return (
    <View style={styles.row}>
      <FollowMemberButton user={user} />
      {!isTheZorvelaUser(user) && <ChatWithMemberButton user={user} />}
    </View>
  );
}

/**
 * `flex: 1` gives both buttons the same width, and lets the follow button fill the row where there
 * is no chat.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  button: { flex: 1 },
});
