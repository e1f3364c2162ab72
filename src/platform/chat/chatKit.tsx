import {
  type ComponentProps,
  type ComponentType,
  createContext,
  useContext,
  useEffect,
  useEffectEvent,
  useMemo,
  useState,
} from 'react';
import { type ImageProps, type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import type { Channel as LibraryChannel, Message as NewKitMessage, SendMessageAPIResponse } from 'stream-chat';
import {
  Channel,
  ChannelList,
  Chat,
  MessageComposer,
  MessageContent,
  type MessageContentProps,
  MessageList,
  OverlayProvider,
  Streami18n,
  Thread,
  useMessageContext,
  WithComponents,
} from 'stream-chat-expo';

import { Image } from '../image';
import { chat } from './chat';
import { chineseKit } from './chineseKit';
import type { ChatChannel } from './chat.types';
import type { ChatKit } from './chatKit.types';
import { filtersFor, sortFor } from './conventions';
import type { StreamChannel } from './StreamChannel';

const textsIn = (language: string) => {
  if (language === 'zh') return new Streami18n(chineseKit);
  return new Streami18n({ language: language === 'pt' ? 'pt-br' : language });
};

const nothing = () => {};

/** A message is there to be read: it is neither quoted, edited nor reacted to. */
const settings = {
  allowThreadMessagesInChannel: false,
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

/** The kit takes over a changed colour only where it is named itself. */
const themeOf = ({ accent, own, inOwn, text, badge }: ComponentProps<ChatKit['Frame']>['colors']) => ({
  semantics: {
    accentPrimary: accent,
    badgeBgPrimary: badge,
    borderUtilityActive: accent,
    buttonPrimaryBg: accent,
    buttonPrimaryText: accent,
    chatBgAttachmentOutgoing: inOwn,
    chatBgOutgoing: own,
    chatBorderOnChatOutgoing: inOwn,
    chatBorderOutgoing: own,
    chatReplyIndicatorOutgoing: accent,
    chatTextOutgoing: text,
    chatTextRead: accent,
    chatThreadConnectorOutgoing: inOwn,
    controlCheckboxBgSelected: accent,
    inputSendIcon: accent,
    systemCaret: accent,
    textLink: accent,
  },
});

const RowTitle = createContext<ComponentType<{ channel: ChatChannel }>>(() => null);

/** Pictures come as everywhere in the app: kept on the phone, and drawings too. */
function Picture({ source, resizeMode, style, ...props }: ImageProps) {
  const { uri } = Object(source) as { uri?: string };
  const contentFit = resizeMode === 'contain' ? 'contain' : 'cover';
  return <Image {...(props as object)} contentFit={contentFit} source={uri} style={style as StyleProp<ViewStyle>} />;
}

const overrides = {
  ImageComponent: Picture,
  /** What has failed is sent again by itself: a press would only cover the screen with a menu that has nothing in it. */
  MessageContent: function PressableContent(props: MessageContentProps) {
    const hasFailed = useMessageContext().message.status === 'failed';
    return <MessageContent {...props} {...(hasFailed && { onPress: nothing })} />;
  },
  ChannelPreviewTitle: function ChannelPreviewTitle({ channel }: { channel: LibraryChannel }) {
    const Title = useContext(RowTitle);
    return <Title channel={chat.wrap(channel)} />;
  },
};

/** The kit forgets what stands in its field as soon as the viewer is disconnected. */
function useText(source: LibraryChannel, readText: () => string, keepText: (text: string) => void): void {
  const begin = useEffectEvent(readText);
  const keep = useEffectEvent(keepText);
  useEffect(() => {
    const { textComposer } = source.messageComposer;
    if (!textComposer.text) textComposer.setText(begin());
    return textComposer.state.subscribeWithSelector(
      ({ text }) => ({ text }),
      ({ text }) => keep(text),
    );
  }, [source]);
}

export const chatKit: ChatKit = {
  Frame({ language, colors, children }) {
    const i18n = useMemo(() => textsIn(language), [language]);
    const style = useMemo(() => themeOf(colors), [colors]);
    return (
      <WithComponents overrides={overrides}>
        <OverlayProvider i18nInstance={i18n} value={{ style }}>
          {chat.source ? (
            <Chat client={chat.source} i18nInstance={i18n} style={style}>
              {children}
            </Chat>
          ) : (
            children
          )}
        </OverlayProvider>
      </WithComponents>
    );
  },

  Inbox({ onSelect, Title }) {
    const userId = chat.userId ?? '';
    const query = useMemo(() => ({ filters: filtersFor('inbox', userId), sort: sortFor('inbox') }), [userId]);
    return (
      <RowTitle value={Title}>
        <ChannelList
          {...query}
          channelRenderFilterFn={isWanted}
          onSelect={(channel) => onSelect(chat.wrap(channel))}
          swipeActionsEnabled={false}
        />
      </RowTitle>
    );
  },

  Conversation({ channel, threadId, openThread, isSeen, send, readText, keepText }) {
    const { source } = channel as StreamChannel;
    const thread = threadId ? (source.state.findMessage(threadId) ?? null) : null;
    const { height: window } = useWindowDimensions();
    const [height, setHeight] = useState(window);
    useText(source, readText, keepText);

    const post = async (_cid: string, message: NewKitMessage) => {
      const isOut = await send({ id: message.id ?? '', text: message.text ?? '', source: message });
      const sent = source.state.findMessage(message.id ?? '', message.parent_id);
      if (!isOut || !sent) throw new Error('The message is still to be sent');
      return { message: sent } as unknown as SendMessageAPIResponse;
    };
    return (
      <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)} style={styles.conversation}>
        <Channel
          {...settings}
          channel={source}
          doMarkReadRequest={isSeen ? undefined : nothing}
          doSendMessageRequest={post}
          thread={thread}
          threadList={Boolean(thread)}
          // Photos are chosen from below. The kit counts the room for that from the window's upper edge, but takes it in here.
          topInset={window - height}
        >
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
      </View>
    );
  },
};

const styles = StyleSheet.create({ conversation: { flex: 1 } });
