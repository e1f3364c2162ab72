import type { Attachment } from 'stream-chat';

import type { Row } from '../Table';

/** Members are named by their chat ids (`streamId`) throughout. */
export interface ChatChannel extends Row {
  name: string;
  members: string[];
  createdBy: string;
  createdAt: string;
  /** The time up to which each member has read. */
  readUntil: Record<string, string>;
  mutedBy: string[];
  hiddenFrom: string[];
}

export interface ChatMessage extends Row {
  channel: string;
  author: string;
  text: string;
  attachments: Attachment[];
  /** The message that it answers in a thread. */
  parent?: string;
  /** Members who had muted its author or the conversation by then. For them, it never counts as unread. */
  quietFor?: string[];
  reactions: { type: string; user: string; createdAt: string }[];
  /** No two messages of a sandbox have the same time. */
  createdAt: string;
  updatedAt?: string;
  deletedAt?: string;
}

export interface ChatMute extends Row {
  by: string;
  target: string;
  createdAt: string;
}

export interface ChatDevice extends Row {
  user: string;
  provider: 'apn' | 'firebase';
  createdAt: string;
}
