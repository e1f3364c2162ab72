import type { Attachment } from 'stream-chat';

import type { Row } from '../Table';

/** Members are named by their chat ids (`streamId`) throughout. */
export interface ChatChannel extends Row {
  name: string;
  members: string[];
  createdBy: string;
  createdAt: string;
  /** Until when each member has read. */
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
  /** Who had muted its author or the conversation by then: they hear nothing of it, and never have it to read. */
  quietFor?: string[];
  reactions: { type: string; user: string; createdAt: string }[];
  /** No two messages of a sandbox have the same time. */
  createdAt: string;
  updatedAt?: string;
  deletedAt?: string;
}

/** One member wants to hear nothing more of another. */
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
