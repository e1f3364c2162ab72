import { useState } from 'react';

import type { ChatChannel, ChatPicture, LocalPicture } from '@/platform/chat/chat.types';

import { useStreamChat } from '../public/useStreamChat';
import { changeUnsent, unsentAt } from './unsent';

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
  const without = (list: readonly Upload[], { url }: ChatPicture) => list.filter((one) => one.url !== url);

  const upload = async (picture: LocalPicture) => {
    setUploads((list) => [...without(list, picture), { ...picture, hasFailed: false }]);
    const uploaded = await channel.uploadPicture(picture).catch(() => undefined);
    setUploads((list) => {
      // Taken away meanwhile.
      if (!list.some(({ url }) => url === picture.url)) return list;
      if (!uploaded) return list.map((one) => (one.url === picture.url ? { ...one, hasFailed: true } : one));
      changeUnsent(place, { pictures: [...unsentAt(place).pictures, uploaded] });
      return without(list, picture);
    });
  };
  return {
    uploads,
    isBusy: uploads.length > 0,
    choose: () => void client.choosePictures?.().then((chosen) => chosen.forEach((picture) => void upload(picture))),
    retry: (picture) => void upload(picture),
    remove: (picture) => {
      setUploads((list) => without(list, picture));
      changeUnsent(place, { pictures: unsentAt(place).pictures.filter(({ url }) => url !== picture.url) });
    },
  };
}
