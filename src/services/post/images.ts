import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { sessionTimeout } from '@/api/session/session';
import { config } from '@/app/config';
import { device } from '@/platform/device';
import type { ImageRecord } from '@/state/records/image';

import { imageBody } from './bodies';
import { isRefused } from './failure';
import { type OutgoingPost, ownUploads, storedImages } from './outgoingPost';

const PAUSES_MS = [500, 1500, 4500];

/** Sends a request again after growing pauses, as long as it may still succeed. */
async function insist(send: () => Promise<unknown>): Promise<unknown> {
  for (const pause of PAUSES_MS) {
    try {
      return await send();
    } catch (error) {
      if (isRefused(error)) throw error;
      await new Promise<void>((resolve) => sessionTimeout(resolve, pause));
    }
  }
  return send();
}

interface Attachment {
  /** The photos and videos of the post in their order, each with what it shows. */
  images: ImageRecord[];
  /** Ends when the post has them; rejects when it does not get them. */
  attached: Promise<unknown>;
}

/** Gives a post on the server its photos and videos: those that it has had before first, then the new ones. */
export function handleImages(post: OutgoingPost & { _id: string }): Attachment {
  const link = imageBody(post);
  const uploads = ownUploads(post);
  for (const { _id } of uploads) {
    // Without it a photo is missing on the page of what it shows, and nowhere else.
    insist(() => http.put(`${config.api.images}${pathSegment(_id)}`, link)).catch(() => {});
  }
  const images = [...storedImages(post), ...uploads.map((image) => ({ ...image, ...link }) as ImageRecord)];
  const body = { imageIDs: images.map(({ _id }) => _id), type: 'add', platform: device.os };
  return {
    images,
    attached: insist(() => http.put(`${config.api.reviews}${pathSegment(post._id)}/images`, body)),
  };
}

/** Deletes what the member has taken out of a post. It rejects when the server may not have heard of all of it. */
export const deleteImages = (images: { _id?: string }[]): Promise<unknown> =>
  Promise.all(
    images.map(({ _id = '' }) =>
      insist(() => http.put(`${config.api.images}${pathSegment(_id)}/delete?platform=${device.os}`)).catch((error) => {
        if (!isRefused(error)) throw error;
      }),
    ),
  );
