import { readItem, removeItem, setItem } from '@/app/storage';
import type { ChatPicture, UnsentMessage } from '@/platform/chat/chat.types';
import { unsentChatKey } from '@/state/memberChange';

/** What a member has written in a conversation and the service does not have yet. */
export interface Unsent {
  text: string;
  pictures: readonly ChatPicture[];
  /** Attachments of the service's own chat screens, in their format. */
  attachments?: readonly object[];
  messages: readonly UnsentMessage[];
}

type Conversations = Readonly<Record<string, Unsent>>;

/** In characters. The service refuses longer messages. */
export const LONGEST_MESSAGE = 5000;

const nothing: Unsent = { text: '', pictures: [], messages: [] };
const listeners = new Set<() => void>();
let lastRead: { text: string; conversations: Conversations } = { text: '{}', conversations: {} };

/** The key of a conversation. A thread in it counts as one of its own. */
export const getConversationKey = (channelId: string, threadId?: string): string =>
  threadId ? `${channelId}/${threadId}` : channelId;

/** The params with which the `Chat` screen opens a conversation. */
export function paramsOf(conversation: string): { channelId: string; threadId?: string } {
  const [channelId = '', threadId] = conversation.split('/');
  return { channelId, threadId };
}

function parse(text: string): Conversations {
  try {
    return JSON.parse(text) as Conversations;
  } catch {
    return {};
  }
}

/** The viewer's conversations with unsent input, by key. The objects stay the same until the stored text changes. */
export function unsentConversations(): Conversations {
  const text = readItem(unsentChatKey()) ?? '{}';
  if (text !== lastRead.text) lastRead = { text, conversations: parse(text) };
  return lastRead.conversations;
}

export const unsentAt = (conversation: string): Unsent => unsentConversations()[conversation] ?? nothing;

export function changeUnsent(conversation: string, change: Partial<Unsent>): void {
  const { [conversation]: before = nothing, ...others } = unsentConversations();
  const after = { ...before, ...change };
  const isEmpty = ![after.text, after.pictures, after.attachments ?? [], after.messages].some(
    ({ length }) => length > 0,
  );
  const conversations = isEmpty ? others : { ...others, [conversation]: after };
  const key = unsentChatKey();
  void (Object.keys(conversations).length > 0 ? setItem(key, conversations) : removeItem(key));
  for (const listener of listeners) listener();
}

/** Changes a message, or removes it if there is no change. */
export const changeMessage = (conversation: string, id: string, change?: Partial<UnsentMessage>): void =>
  changeUnsent(conversation, {
    messages: unsentAt(conversation).messages.flatMap((message) => {
      if (message.id !== id) return message;
      return change ? { ...message, ...change } : [];
    }),
  });

export function onUnsentChange(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
