import { useEffect, useSyncExternalStore } from 'react';

import { readItem, removeItem, setItem } from '@/app/storage';
import type { ChatChannel, ChatPicture, NewMessage, UnsentMessage } from '@/platform/chat/chat.types';
import { makeTurns } from '@/platform/turns';

import { useStreamChat } from './public/useStreamChat';

/** What somebody has written in one place and nobody has received. */
interface Unsent {
  text: string;
  pictures: readonly ChatPicture[];
  messages: readonly UnsentMessage[];
}

/** The phone keeps it for its member, through restarts too, until somebody else comes. */
const KEY = 'unsentChat';
const PAUSE = 15_000;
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
    for (const { time: _time, failure: _failure, ...message } of unsentAt(place).messages) {
      changeMessage(place, message.id, { failure: undefined });
      const isTaken = await channel.send(message).catch(() => undefined);
      if (isTaken) changeMessage(place, message.id);
      else changeMessage(place, message.id, { failure: isTaken === undefined ? 'lost' : 'refused' });
      // Without a line the next one would only overtake this one.
      if (isTaken === undefined) return;
    }
  });

/** Answers whether the service has the message; otherwise it waits here. */
export async function sendMessage(channel: ChatChannel, place: string, message: NewMessage): Promise<boolean> {
  changeUnsent(place, { messages: [...unsentAt(place).messages, { ...message, time: Date.now() }] });
  await sendUnsent(channel, place);
  return !unsentAt(place).messages.some(({ id }) => id === message.id);
}

/** Whatever waits in a place goes out while somebody is there, as soon as it can. */
export function useSending(channel: ChatChannel, place: string): void {
  const { client } = useStreamChat();
  const isWaiting = useUnsent(place).messages.some(({ failure }) => failure === 'lost');

  useEffect(() => {
    const send = () => void sendUnsent(channel, place);
    send();
    return client.onRecovery(send);
  }, [client, channel, place]);
  useEffect(() => {
    if (!isWaiting) return undefined;
    const timer = setTimeout(() => void sendUnsent(channel, place), PAUSE);
    return () => clearTimeout(timer);
  }, [channel, place, isWaiting]);
}
