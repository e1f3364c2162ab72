import type { ComponentType, ReactNode } from 'react';

import type { ChatChannel, NewMessage, UnsentMessage } from './chat.types';

interface FrameProps {
  /** Of the app, as the tables of texts are called. */
  language: string;
  colors: {
    accent: string;
    /** Behind the viewer's own messages, and a stronger one for what is in them. */
    own: string;
    inOwn: string;
    text: string;
    badge: string;
  };
  /** The screen with its header: menus and pictures of the chat open above it. */
  children: ReactNode;
}

interface InboxProps {
  onSelect: (channel: ChatChannel) => void;
  /** What stands in a row as the conversation's name. */
  Title: ComponentType<{ channel: ChatChannel }>;
}

/** What stands in the field, with its pictures as the service's screens keep them. */
export interface KitDraft {
  text: string;
  attachments?: readonly object[];
}

interface ConversationProps {
  channel: ChatChannel;
  /** What is sent from here and waits in this place. */
  place: string;
  unsent: readonly UnsentMessage[];
  /** The message whose answers take the place of the conversation. */
  threadId?: string;
  openThread: (messageId?: string) => void;
  /** Whether it is in front. */
  isSeen: boolean;
  /** Answers whether the message is out; otherwise it is sent later. */
  send: (message: NewMessage) => Promise<boolean>;
  /** What stood in the field when somebody left, and how to keep it. */
  readDraft: () => KitDraft;
  keepDraft: (draft: KitDraft) => void;
  /** Says what is wrong with what is about to be sent; then it stays in the field. */
  mayPost: (text: string, hasLostPictures: boolean) => boolean;
  /** The words of a message. */
  Words: ComponentType<{ text: string }>;
  /** Stands below a message that is not out. */
  NotSent: ComponentType<{ id: string; place: string }>;
}

/** The chat service's own screens. */
export interface ChatKit {
  /** Stands around a whole screen. */
  Frame: ComponentType<FrameProps>;
  /** Both show only while somebody is connected. */
  Inbox: ComponentType<InboxProps>;
  Conversation: ComponentType<ConversationProps>;
}
