import { useRef, useState } from 'react';

import { currentSession } from '@/api/session/session';
import type { ChatChannel, ChatPicture, LocalPicture } from '@/platform/chat/chat.types';

import { useStreamChat } from '../public/useStreamChat';
import { changeUnsent, unsentAt } from '../unsent';

export interface Upload extends LocalPicture {
  hasFailed: boolean;
}

export interface NewPicturesState {
  uploads: readonly Upload[];
  /** The message can wait for them, but not do without. */
  isBusy: boolean;
  choose: () => void;
  retry: (upload: Upload) => void;
  remove: (picture: ChatPicture) => void;
}

/** Pictures are uploaded as soon as they are chosen, so that a message is quickly sent. */
export function useNewPictures(channel: ChatChannel, place: string): NewPicturesState {
  const { client } = useStreamChat();
  const [uploads, setUploads] = useState<readonly Upload[]>([]);
  const removed = useRef(new Set<string>());
  const without = (list: readonly Upload[], { url }: ChatPicture) => list.filter((one) => one.url !== url);

  const upload = async (picture: LocalPicture) => {
    const { signal } = currentSession();
    setUploads((list) => [...without(list, picture), { ...picture, hasFailed: false }]);
    const uploaded = await channel.uploadPicture(picture).catch(() => undefined);
    if (removed.current.has(picture.url) || signal.aborted) return;
    // Also when somebody has left the conversation meanwhile.
    if (uploaded) changeUnsent(place, { pictures: [...unsentAt(place).pictures, uploaded] });
    setUploads((list) =>
      uploaded
        ? without(list, picture)
        : list.map((one) => (one.url === picture.url ? { ...one, hasFailed: true } : one)),
    );
  };
  return {
    uploads,
    isBusy: uploads.length > 0,
    choose: () => void client.choosePictures?.().then((chosen) => chosen.forEach((picture) => void upload(picture))),
    retry: (picture) => void upload(picture),
    remove: (picture) => {
      removed.current.add(picture.url);
      setUploads((list) => without(list, picture));
      changeUnsent(place, { pictures: unsentAt(place).pictures.filter(({ url }) => url !== picture.url) });
    },
  };
}
