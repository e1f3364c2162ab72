import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Pressable, StyleSheet } from 'react-native';
import { SafeAreaInsetsContext, SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { Avatar } from '@/components/Avatar';
import { FetchingData } from '@/components/FetchingData';
import { Header } from '@/components/Header';
import { Retry } from '@/components/Retry';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { chatKit } from '@/platform/chat/chatKit';
import type { ChatUser } from '@/platform/chat/chat.types';
import { useScreenEdges } from '@/platform/tabBarBelow';
import { dialogs } from '@/platform/dialogs';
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
  title?: string;
  goBack: () => void;
  openProfile: (username: string) => void;
  /** Shown while the viewer is connected. */
  children: ReactNode;
}

/** Shown until the viewer is connected to the chat. A push message may open it before the viewer's record is there. */
function Connecting() {
  const dispatch = useAppDispatch();
  const hasChatId = useViewerStreamId() !== undefined;
  const hasFailed = useAppSelector((state) => state.streamChat.hasFailed);
  const isViewerFetched = useAppSelector(selectIsViewerFetched);
  const isViewerMissing = useAppSelector((state) => isMemberToken(state.token) && !selectViewerId(state));

  if (hasChatId) return hasFailed ? <Retry retry={() => dispatch(retryChat())} /> : <FetchingData />;
  if (!isViewerFetched) return <FetchingData />;
  return isViewerMissing ? <Retry retry={() => void dispatch(users.retryFetchViewer())} /> : <EmptyInbox />;
}

/** What both chat screens have in common. */
export function ChatScreen({ other, isInConversation, title, goBack, openProfile, children }: Props) {
  const navigation = useAppNavigation();
  const language = useAppSelector(selectDeviceLanguage);
  const isConnected = useAppSelector(selectIsStreamChatConnected);
  const insets = useSafeAreaInsets();
  const edges = useScreenEdges();
  const name = other?.name;
  const pressName = () => {
    if (name) openProfile(name);
  };

  const screen = (
    <SafeAreaView edges={edges} style={styles.screen}>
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
        title={name ?? title}
        titleClickHandler={pressName}
      />
      {/* `SafeAreaView` already leaves the space at the bottom. */}
      <SafeAreaInsetsContext value={{ ...insets, bottom: 0 }}>
        <KeyboardAvoidingView behavior="padding" style={styles.body}>
          {isConnected ? children : <Connecting />}
        </KeyboardAvoidingView>
      </SafeAreaInsetsContext>
    </SafeAreaView>
  );
  if (!chatKit) return screen;
  return (
    <chatKit.Frame colors={colors} language={language}>
      {screen}
    </chatKit.Frame>
  );
}

const colors = {
  accent: COLORS.tangerine.p100,
  ownMessage: COLORS.tangerine.p25,
  ownAttachment: COLORS.tangerine.p50,
  text: COLORS.liquorice.p100,
  badge: COLORS.strawberry.p100,
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  avatar: { width: 40, height: 40, borderRadius: 20, backgroundColor: COLORS.liquorice.p30 },
  body: { flex: 1 },
});
