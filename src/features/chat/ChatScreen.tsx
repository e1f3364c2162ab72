/*
 * Draws the frame around the inbox and around a single conversation: a header, a body that moves
 * up for the keyboard, and free room at the bottom. The body holds the children while the store
 * says that the chat is connected, and `Connecting` otherwise, which picks between waiting,
 * retrying and an empty inbox. If the platform has a `chatKit`, the whole screen is wrapped in its
 * frame, which gets the colours and the language.
 */
import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { SafeAreaInsetsContext, SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { Avatar } from '@/components/Avatar';
import { FetchingData } from '@/components/FetchingData';
import { Header } from '@/components/Header';
import { Retry } from '@/components/Retry';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { chatKit } from '@/platform/chat/chatKit';
import type { ChatUser } from '@/platform/chat/chat.types';
import { device } from '@/platform/device';
import { dialogs } from '@/platform/dialogs';
import { useRoomBelow } from '@/platform/tabBarBelow';
import { retryChat } from '@/services/chat/connection';
import { users } from '@/services/users';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { isMemberToken } from '@/state/isMemberToken';
import { selectIsStreamChatConnected } from '@/state/streamChat/selectors';
import { selectIsViewerFetched, selectViewerId } from '@/state/users/selectors';

import { EmptyInbox } from './talk/EmptyInbox';
import { useViewerStreamId } from './useViewerStreamId';

interface Props {
  /** Whom the viewer talks to, as soon as that is known. */
  other?: ChatUser;
  /** Whether a conversation is open, and not the inbox. */
  isInConversation: boolean;
  /**
   * Called after the keyboard has been dismissed.
   */
  goBack: () => void;
  /**
   * Not called before the other member's name is known.
   */
  openProfile: (username: string) => void;
  /** Shown while the viewer is connected. */
  children: ReactNode;
}

/** Shown until the viewer is connected to the chat. A push message may open the chat before their record has loaded. */
function Connecting() {
  const dispatch = useAppDispatch();
  const hasChatId = useViewerStreamId() !== undefined;
  const hasFailed = useAppSelector((state) => state.streamChat.hasFailed);
  const isViewerFetched = useAppSelector(selectIsViewerFetched);
  // Somebody with a member's token should have a record, so its absence after fetching means that
  // the fetch brought nothing. Without such a token there is no record to expect.
  const isViewerMissing = useAppSelector((state) => isMemberToken(state.token) && !selectViewerId(state));

  // With a chat ID only the connection itself can be outstanding, so the retry here repeats that
  // and not the fetching of the viewer.
  if (hasChatId) return hasFailed ? <Retry retry={() => dispatch(retryChat())} /> : <FetchingData />;
  // Has to come before the last case: while the record is still loading, a member would otherwise
  // see the retry at once.
  if (!isViewerFetched) return <FetchingData />;
  // The empty inbox is left for visitors without a member's token and for viewers whose record has
  // loaded without a chat ID.
  return isViewerMissing ? <Retry retry={() => void dispatch(users.retryFetchViewer())} /> : <EmptyInbox />;
}

/** How much room stays free below the input of a conversation, in a window of this height. */
const roomBelowInput = (height: number) => (device.os === 'ios' ? height * (height < 800 ? 0.07 : 0.015) : 50);

/** What both chat screens have in common. */
export function ChatScreen({ other, isInConversation, goBack, openProfile, children }: Props) {
  const navigation = useAppNavigation();
  const language = useAppSelector(selectDeviceLanguage);
  const isConnected = useAppSelector(selectIsStreamChatConnected);
  const insets = useSafeAreaInsets();
  // The height decides the room below the input. On iOS 700 gives 49 and 800 gives 12; elsewhere
  // it is 50. The larger of this and `roomForBar` wins, and the inbox uses `roomForBar` alone.
  const { height } = useWindowDimensions();
  const roomForBar = useRoomBelow();
  // Undefined until the other member is known, and in an inbox that passes no `other`. The title
  // then stays blank, and neither it nor the avatar reacts to a press.
  const name = other?.name;
  const pressName = () => {
    if (name) openProfile(name);
  };

  const screen = (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <Header
        canGoBack
        handleBack={() => {
          dialogs.dismissKeyboard();
          goBack();
        }}
        isTitleClickable={Boolean(name)}
        navigation={navigation}
        rightComponent={
          isInConversation && (
            <Pressable
              accessibilityLabel="seller-avatar"
              accessibilityRole="button"
              disabled={!name}
              hitSlop={4}
              onPress={pressName}
              style={styles.avatar}
            >
              {other && <Avatar user={{ username: name, avatar: other.image }} w={40} />}
            </Pressable>
          )
        }
        title={name}
        titleClickHandler={pressName}
      />
      {/* The last view on this screen already leaves the space for the phone's lower bar. */}
      <SafeAreaInsetsContext value={{ ...insets, bottom: 0 }}>
        <KeyboardAvoidingView behavior="padding" style={styles.body}>
          {isConnected ? children : <Connecting />}
        </KeyboardAvoidingView>
      </SafeAreaInsetsContext>
      <View style={{ height: Math.max(roomForBar, isInConversation ? roomBelowInput(height) : 0) }} />
    </SafeAreaView>
  );
  // Without a `chatKit` there is no frame to supply, so the screen stands by itself. The hooks are
  // all above this return, which keeps their order the same in both cases.
  if (!chatKit) return screen;
  return (
    <chatKit.Frame colors={colors} language={language}>
      {screen}
    </chatKit.Frame>
  );
}

/**
 * Kept outside the component, so the frame gets the same object on every render.
 */
const colors = {
  accent: COLORS.tangerine.p100,
  ownMessage: COLORS.tangerine.p25,
  ownAttachment: COLORS.tangerine.p50,
  text: COLORS.liquorice.p100,
  badge: COLORS.strawberry.p100,
};

/**
 * The avatar's grey circle has the size of the picture, 40, and holds its place in the header
 * until `other` is known.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  avatar: { width: 40, height: 40, borderRadius: 20, backgroundColor: COLORS.liquorice.p30 },
  body: { flex: 1 },
});
