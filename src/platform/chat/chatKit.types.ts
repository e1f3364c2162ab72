import type { ComponentType, ReactNode } from 'react';

import type { ChatChannel, NewMessage, UnsentMessage } from './chat.types';

interface FrameProps {
  /** The app's language, named like its text table, such as "en". */
  language: string;
  colors: {
    accent: string;
    /** The background of the viewer's own messages. */
    ownMessage: string;
    /** The stronger background of attachments in them. */
    ownAttachment: string;
    text: string;
    badge: string;
  };
  /** The whole screen with its header: the kit opens menus and pictures above it. */
  children: ReactNode;
}

interface InboxProps {
  onSelect: (channel: ChatChannel) => void;
  /** Draws the name of a conversation in its row. */
  Title: ComponentType<{ channel: ChatChannel }>;
}

/** The draft in the field. Its `attachments` are in the kit's own format. */
export interface KitDraft {
  text: string;
  attachments?: readonly object[];
}

interface ConversationProps {
  channel: ChatChannel;
  /** The key under which the draft and the unsent messages of this conversation, or thread, are stored. */
  conversationKey: string;
  unsent: readonly UnsentMessage[];
  /** The message whose thread is shown in place of the conversation. */
  threadId?: string;
  openThread: (messageId?: string) => void;
  /** Whether the screen is in front; only then are messages marked as read. */
  isInFront: boolean;
  /** Resolves with whether the message has been sent; otherwise it is sent later. */
  send: (message: NewMessage) => Promise<boolean>;
  /** Reads and stores the draft, so that it is there again when the conversation opens the next time. */
  readDraft: () => KitDraft;
  keepDraft: (draft: KitDraft) => void;
  /** Returns whether the message may be sent. If not, it tells the person why, and the message stays in the field. */
  mayPost: (text: string, hasLostPictures: boolean) => boolean;
  /** Draws the text of a message. */
  Words: ComponentType<{ text: string }>;
  /** Drawn below a message that has not been sent. */
  NotSent: ComponentType<{ id: string; conversationKey: string }>;
}

/** The chat service's own screens. */
export interface ChatKit {
  /** Wraps a whole screen. */
  Frame: ComponentType<FrameProps>;
  /** `Inbox` and `Conversation` show only while somebody is connected. */
  Inbox: ComponentType<InboxProps>;
  Conversation: ComponentType<ConversationProps>;
}
