import { useSyncExternalStore } from 'react';

import { currentSession, type Session } from '@/api/session/session';
import { showFailure } from '@/components/flash/showFailure';
import { useTranslation } from '@/i18n/i18n';
import type { ChatChannel, ChatPicture, LocalPicture } from '@/platform/chat/chat.types';
import { changeUnsent, unsentAt } from '@/services/chat/unsent';

import { useStreamChat } from '../public/useStreamChat';

export interface Upload extends LocalPicture {
  hasFailed: boolean;
}

export interface NewPicturesState {
  uploads: readonly Upload[];
  /** Whether pictures are still being uploaded, or have failed: the message is not sent without them. */
  isBusy: boolean;
  choose: () => void;
  retry: (upload: Upload) => void;
  remove: (picture: ChatPicture) => void;
}

type Uploads = Readonly<Record<string, readonly Upload[]>>;

const none: readonly Upload[] = [];
const listeners = new Set<() => void>();

/** By place, until the log-out: whoever comes back to a conversation also finds the uploads that have failed. */
const all = new WeakMap<Session, Uploads>();

const uploadsAt = (place: string) => all.get(currentSession())?.[place] ?? none;

function setUploads(place: string, uploads: readonly Upload[]): void {
  const session = currentSession();
  all.set(session, { ...all.get(session), [place]: uploads });
  for (const listener of listeners) listener();
}

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Pictures are uploaded as soon as they are chosen, so that a message is quickly sent. */
export function useNewPictures(channel: ChatChannel, place: string): NewPicturesState {
  const { t } = useTranslation('chat');
  const { client } = useStreamChat();
  const uploads = useSyncExternalStore(subscribe, () => uploadsAt(place));
  const without = ({ url }: ChatPicture) => uploadsAt(place).filter((one) => one.url !== url);

  const upload = async (picture: LocalPicture) => {
    setUploads(place, [...without(picture), { ...picture, hasFailed: false }]);
    const uploaded = await channel.uploadPicture(picture).catch(() => undefined);
    // It may have been removed, or its writer may have logged out.
    if (!uploadsAt(place).some(({ url }) => url === picture.url)) return;
    // Also when somebody has left the conversation meanwhile.
    if (uploaded) changeUnsent(place, { pictures: [...unsentAt(place).pictures, uploaded] });
    setUploads(place, uploaded ? without(picture) : [...without(picture), { ...picture, hasFailed: true }]);
  };
  const choose = async () => {
    const chosen = (await client.choosePictures?.()) ?? [];
    if (chosen.includes(undefined)) showFailure(t('photoUnreadable'));
    for (const picture of chosen) if (picture) void upload(picture);
  };
  return {
    uploads,
    isBusy: uploads.length > 0,
    choose: () => void choose(),
    retry: (picture) => void upload(picture),
    remove: (picture) => {
      setUploads(place, without(picture));
      changeUnsent(place, { pictures: unsentAt(place).pictures.filter(({ url }) => url !== picture.url) });
    },
  };
}
