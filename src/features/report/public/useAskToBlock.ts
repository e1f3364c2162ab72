import { useConnectUser } from '@/features/chat/public/useConnectUser';
import { useStreamChat } from '@/features/chat/public/useStreamChat';
import { useTranslation } from '@/i18n/i18n';
import { NavigationService } from '@/navigation/NavigationService';
import { dialogs } from '@/platform/dialogs';
import { users } from '@/services/users';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { UserRecord } from '@/state/records/user';
import { selectViewerId } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

/**
 * Returns a function that asks whether to block a member. After a block the app restarts, so that the member is gone
 * from every screen. `screen` is the current route, for analytics. The promise resolves after "Cancel", or once all is
 * done.
 */
export function useAskToBlock(screen: string): (user: Partial<UserRecord>) => Promise<void> {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const viewerID = useAppSelector(selectViewerId);
  const { client } = useStreamChat();
  const { streamUser, blockUser, unblockUser } = useConnectUser(client, { doNotConnectStreamUser: true });

  const block = async (user: Partial<UserRecord>) => {
    const { _id: userID } = user;
    const from = NavigationService.getRouteName();
    void sendEvent({ event: EVENT_NAMES.user.blockUser, data: { user_id: userID, screen_name: screen } });
    await blockUser(streamUser?.id, user);
    const isBlocked = await dispatch(users.updateBlockedUsers({ viewerID, userID, from }));
    // If the server has not saved the block, it must not remain in the chat either: the member is not in the list of
    // blocked members, so nobody could lift it later.
    if (!isBlocked) await unblockUser(streamUser?.id, user);
  };
  return (user) =>
    new Promise((end) => {
      dialogs.alert(t('blockMember.alertTitle'), t('blockMember.alertMessage'), [
        { text: t('app.cancel'), style: 'cancel', onPress: end },
        { text: t('app.yes'), onPress: () => end(block(user)) },
      ]);
    });
}
