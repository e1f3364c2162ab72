/*
 * Connects the viewer to the chat, opens the channel that the route asks for and shows its
 * conversation inside the frame that `ChatScreen` provides. The opened channel feeds both the
 * thread state and the other member, whose name and picture appear in the header. Until there is a
 * channel, the body tells whether to wait, to retry or that there is no such user.
 */
import { isRecordId } from '@/app/utils/slugs';
import { FetchingData } from '@/components/FetchingData';
import { Retry } from '@/components/Retry';
import { useAndroidBackButton } from '@/components/useAndroidBackButton';
import { navigateToUser } from '@/features/people/public/navigateToUser';
import { UserNotFound } from '@/features/profile/public/UserNotFound';
import { leaveScreen } from '@/navigation/leaving';
import type { ScreenProps } from '@/navigation/routes';

import { ChatScreen } from './ChatScreen';
import { Conversation } from './Conversation';
import { useConnectUser } from './public/useConnectUser';
import { useStreamChat } from './public/useStreamChat';
import { useOpenChannel } from './useOpenChannel';
import { useOtherMember } from './useOtherMember';
import { useThread } from './useThread';

/** The screen of one conversation: with the member `sellerId`, or the one of a push message (`channelId`). */
export function ChatMessage({ navigation, route }: ScreenProps<'Chat'>) {
  const { channelId, sellerId } = route.params ?? {};
  const { client } = useStreamChat();
  useConnectUser(client);
  const { channel, hasFailed, retry } = useOpenChannel({ channelId, sellerId });
  const threadState = useThread(channel, route.params);
  const other = useOtherMember(channel);

  // Serves the header and Android's back button. The `true` matters only for the latter: it tells
  // the system that the press has been handled.
  const leave = () => {
    leaveScreen(navigation);
    return true;
  };
  useAndroidBackButton(leave);

  // The order of the cases matters. An unusable `sellerId` comes before `hasFailed`, because a
  // retry could not help there. With a `channelId` the seller is not checked, so a failure offers
  // the retry.
  return (
    <ChatScreen
      goBack={leave}
      isInConversation
      openProfile={(username) => void navigateToUser({ type: 'push', user: { username } })}
      other={other}
    >
      {channel ? (
        <Conversation channel={channel} threadState={threadState} />
      ) : !channelId && !isRecordId('user', sellerId) ? (
        <UserNotFound />
      ) : hasFailed ? (
        <Retry retry={retry} />
      ) : (
        <FetchingData />
      )}
    </ChatScreen>
  );
}
