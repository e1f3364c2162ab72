import { type ComponentProps, type ComponentType, createContext, useContext, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Channel as LibraryChannel } from 'stream-chat';
import {
  Channel,
  ChannelList,
  Chat,
  MessageComposer,
  MessageList,
  OverlayProvider,
  Streami18n,
  Thread,
  WithComponents,
} from 'stream-chat-expo';

import { chat } from './chat';
import type { ChatChannel } from './chat.types';
import type { ChatKit } from './chatKit.types';
import { filtersFor, sortFor } from './conventions';
import type { StreamChannel } from './StreamChannel';

/** The kit's own names for the app's languages. It has no Chinese texts. */
const languages: Record<string, string> = { pt: 'pt-br', zh: 'en' };

const nothing = () => {};

/** A message is there to be read: it is neither quoted, edited nor reacted to. */
const settings = {
  // The screen makes room for the keyboard.
  disableKeyboardCompatibleView: true,
  enableSwipeToReply: false,
  hasCommands: false,
  hasCreatePoll: false,
  hasFilePicker: false,
  hasImagePicker: true,
  messageActions: () => [],
  onLongPressMessage: nothing,
  overrideOwnCapabilities: { sendReaction: false, quoteMessage: false },
  supportedReactions: [],
};

const isWanted = (channels: LibraryChannel[]) =>
  channels.filter(({ state }) => {
    const others = Object.keys(state.members).filter((id) => id !== chat.userId);
    // Somebody who is blocked can still begin a conversation.
    return others.length === 0 || !others.every((id) => chat.isUserMuted(id));
  });

const themeOf = ({ accent, own, inOwn, text, badge }: ComponentProps<ChatKit['Frame']>['colors']) => ({
  semantics: {
    accentPrimary: accent,
    badgeBgPrimary: badge,
    chatBgAttachmentOutgoing: inOwn,
    chatBgOutgoing: own,
    chatBorderOnChatOutgoing: inOwn,
    chatBorderOutgoing: own,
    chatTextOutgoing: text,
  },
});

const RowTitle = createContext<ComponentType<{ channel: ChatChannel }>>(() => null);

const overrides = {
  ChannelPreviewTitle: function ChannelPreviewTitle({ channel }: { channel: LibraryChannel }) {
    const Title = useContext(RowTitle);
    return <Title channel={chat.wrap(channel)} />;
  },
};

export const chatKit: ChatKit = {
  Frame({ language, colors, children }) {
    const i18n = useMemo(() => new Streami18n({ language: languages[language] ?? language }), [language]);
    const style = useMemo(() => themeOf(colors), [colors]);
    return (
      <OverlayProvider i18nInstance={i18n} value={{ style }}>
        {chat.source ? (
          <Chat client={chat.source} i18nInstance={i18n} style={style}>
            {children}
          </Chat>
        ) : (
          children
        )}
      </OverlayProvider>
    );
  },

  Inbox({ onSelect, Title }) {
    const userId = chat.userId ?? '';
    const query = useMemo(() => ({ filters: filtersFor('inbox', userId), sort: sortFor('inbox') }), [userId]);
    return (
      <RowTitle value={Title}>
        <WithComponents overrides={overrides}>
          <ChannelList
            {...query}
            channelRenderFilterFn={isWanted}
            onSelect={(channel) => onSelect(chat.wrap(channel))}
            swipeActionsEnabled={false}
          />
        </WithComponents>
      </RowTitle>
    );
  },

  Conversation({ channel, threadId, openThread }) {
    const { source } = channel as StreamChannel;
    const thread = threadId ? (source.state.findMessage(threadId) ?? null) : null;
    return (
      <Channel {...settings} channel={source} thread={thread} threadList={Boolean(thread)}>
        <View style={styles.conversation}>
          {thread ? (
            <Thread onThreadDismount={() => openThread()} />
          ) : (
            <>
              <MessageList onThreadSelect={(message) => openThread(message?.id)} />
              <MessageComposer />
            </>
          )}
        </View>
      </Channel>
    );
  },
};

const styles = StyleSheet.create({ conversation: { flex: 1 } });
