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

/** Kept until the log-out: somebody who comes back to a conversation also finds the uploads that have failed. */
const uploadsBySession = new WeakMap<Session, Uploads>();

const uploadsAt = (conversationKey: string) => uploadsBySession.get(currentSession())?.[conversationKey] ?? none;

function setUploads(conversationKey: string, uploads: readonly Upload[]): void {
  const session = currentSession();
  uploadsBySession.set(session, { ...uploadsBySession.get(session), [conversationKey]: uploads });
  for (const listener of listeners) listener();
}

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Pictures are uploaded as soon as they are chosen, so that the message can be sent quickly. */
export function useNewPictures(channel: ChatChannel, conversationKey: string): NewPicturesState {
  const { t } = useTranslation('chat');
  const { client } = useStreamChat();
  const uploads = useSyncExternalStore(subscribe, () => uploadsAt(conversationKey));
  const without = ({ url }: ChatPicture) => uploadsAt(conversationKey).filter((one) => one.url !== url);

  const upload = async (picture: LocalPicture) => {
    setUploads(conversationKey, [...without(picture), { ...picture, hasFailed: false }]);
    const uploaded = await channel.uploadPicture(picture).catch(() => undefined);
    // The viewer may have removed the picture meanwhile, or logged out.
    if (!uploadsAt(conversationKey).some(({ url }) => url === picture.url)) return;
    // This also works after the viewer has left the conversation.
    if (uploaded) changeUnsent(conversationKey, { pictures: [...unsentAt(conversationKey).pictures, uploaded] });
    setUploads(conversationKey, uploaded ? without(picture) : [...without(picture), { ...picture, hasFailed: true }]);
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
      setUploads(conversationKey, without(picture));
      changeUnsent(conversationKey, {
        pictures: unsentAt(conversationKey).pictures.filter(({ url }) => url !== picture.url),
      });
    },
  };
}
