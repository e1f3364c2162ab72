import { readItem, removeItem, setItem } from '@/app/storage';
import type { ChatPicture, UnsentMessage } from '@/platform/chat/chat.types';
import { unsentChatKey } from '@/state/memberChange';

/** What a member has written in one place and the service does not have yet. */
export interface Unsent {
  text: string;
  pictures: readonly ChatPicture[];
  /** Attachments of the service's own chat screens, in their format. */
  attachments?: readonly object[];
  messages: readonly UnsentMessage[];
}

type Places = Readonly<Record<string, Unsent>>;

/** In characters. The service refuses longer messages. */
export const LONGEST_MESSAGE = 5000;

const nothing: Unsent = { text: '', pictures: [], messages: [] };
const listeners = new Set<() => void>();
let read: { text: string; places: Places } = { text: '{}', places: {} };

/** A conversation, or the thread of a message in it. */
export const placeOf = (channelId: string, threadId?: string): string =>
  threadId ? `${channelId}/${threadId}` : channelId;

/** The params with which the `Chat` screen opens a place. */
export function paramsOf(place: string): { channelId: string; threadId?: string } {
  const [channelId = '', threadId] = place.split('/');
  return { channelId, threadId };
}

function parse(text: string): Places {
  try {
    return JSON.parse(text) as Places;
  } catch {
    return {};
  }
}

/** All places of the member who is logged in. The objects stay the same until the stored text changes. */
export function unsentPlaces(): Places {
  const text = readItem(unsentChatKey()) ?? '{}';
  if (text !== read.text) read = { text, places: parse(text) };
  return read.places;
}

export const unsentAt = (place: string): Unsent => unsentPlaces()[place] ?? nothing;

export function changeUnsent(place: string, change: Partial<Unsent>): void {
  const { [place]: before = nothing, ...others } = unsentPlaces();
  const after = { ...before, ...change };
  const isEmpty = ![after.text, after.pictures, after.attachments ?? [], after.messages].some(
    ({ length }) => length > 0,
  );
  const places = isEmpty ? others : { ...others, [place]: after };
  const key = unsentChatKey();
  void (Object.keys(places).length > 0 ? setItem(key, places) : removeItem(key));
  for (const listener of listeners) listener();
}

/** Changes a message, or removes it if there is no change. */
export const changeMessage = (place: string, id: string, change?: Partial<UnsentMessage>): void =>
  changeUnsent(place, {
    messages: unsentAt(place).messages.flatMap((message) => {
      if (message.id !== id) return message;
      return change ? { ...message, ...change } : [];
    }),
  });

export function onUnsentChange(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
