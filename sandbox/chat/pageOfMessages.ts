/*
 * Cuts one page out of a list of messages by position, not by comparing ids, so the list must
 * already be in the order of the conversation.
 */
import type { ChatMessage } from '../world/rows/chat';

export interface MessagePaging {
  limit?: number;
  id_lt?: string;
  id_lte?: string;
  id_gt?: string;
  id_gte?: string;
  id_around?: string;
}

/** One page of a conversation: its end, or the messages before, after or around a given one. */
export function pageOfMessages(
  messages: ChatMessage[],
  { limit = 25, id_lt, id_lte, id_gt, id_gte, id_around }: MessagePaging,
): ChatMessage[] {
  const size = Math.min(Number(limit), 300);
  const indexOf = (id: string | undefined) => messages.findIndex(({ _id }) => _id === id);
  const before = id_lt ?? id_lte;
  const after = id_gt ?? id_gte;
  if (id_around) {
    // With a size of 25 and the message at index 40, the page runs from 28 to 52.
    const start = Math.max(0, indexOf(id_around) - Math.floor(size / 2));
    return messages.slice(start, start + size);
  }
  if (after) {
    const start = indexOf(after) + (id_gt ? 1 : 0);
    return messages.slice(start, start + size);
  }
  // With `id_lt` at index 40 and a size of 25, the page is 15 to 39. An unknown id gives an empty
  // page.
  const end = before ? indexOf(before) + (id_lt ? 0 : 1) : messages.length;
  return messages.slice(Math.max(0, end - size), Math.max(0, end));
}
