import { useSyncExternalStore } from 'react';

import { readItem, removeItem, setItem } from '@/app/storage';
import { makeTurns } from '@/platform/turns';
import type { ChatChannel, ChatPicture, NewMessage } from '@/platform/chat/chat.types';

export interface UnsentMessage extends NewMessage {
  time: number;
  hasFailed?: boolean;
}

/** What somebody has written in one place and nobody has received. */
interface Unsent {
  text: string;
  pictures: readonly ChatPicture[];
  messages: readonly UnsentMessage[];
}

/** The phone keeps it for its member, through restarts too, until somebody else comes. */
const KEY = 'unsentChat';
const nothing: Unsent = { text: '', pictures: [], messages: [] };

const listeners = new Set<() => void>();
let read = { text: '', places: {} as Record<string, Unsent> };

/** The same objects as long as the stored text is the same. */
function places(): Record<string, Unsent> {
  const text = readItem(KEY) ?? '{}';
  if (text !== read.text) read = { text, places: JSON.parse(text) as Record<string, Unsent> };
  return read.places;
}

export const unsentAt = (place: string): Unsent => places()[place] ?? nothing;

export function changeUnsent(place: string, change: Partial<Unsent>): void {
  const { [place]: before = nothing, ...others } = places();
  const after = { ...before, ...change };
  const isEmpty = !after.text && after.pictures.length === 0 && after.messages.length === 0;
  const next = isEmpty ? others : { ...others, [place]: after };
  void (Object.keys(next).length > 0 ? setItem(KEY, next) : removeItem(KEY));
  for (const listener of listeners) listener();
}

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

export const useUnsent = (place: string): Unsent => useSyncExternalStore(subscribe, () => unsentAt(place));

const inTurn = makeTurns();

const changeMessage = (place: string, id: string, change?: Partial<UnsentMessage>): void =>
  changeUnsent(place, {
    messages: unsentAt(place).messages.flatMap((message) => {
      if (message.id !== id) return message;
      return change ? { ...message, ...change } : [];
    }),
  });

/**
 * Sends what waits, in the order in which it was written. A message whose answer was lost is sent once more under
 * the same id, and arrives once.
 */
export const sendUnsent = (channel: ChatChannel, place: string): Promise<void> =>
  inTurn(async () => {
    for (const { id, text, pictures, answerTo } of unsentAt(place).messages) {
      changeMessage(place, id, { hasFailed: false });
      const isTaken = await channel.send({ id, text, pictures, answerTo }).catch(() => undefined);
      changeMessage(place, id, isTaken ? undefined : { hasFailed: true });
      // Without a line the next one would only overtake this one.
      if (isTaken === undefined) return;
    }
  });
