/**
 * Tells videos from photos by `type`; whatever is not marked as video counts as JPEG.
 */
interface Typed {
  type?: string;
}

export const isVideo = (media?: Typed | null): boolean => media?.type === 'video/mp4' || media?.type === 'video';

export const getMimeType = (media: Typed): 'video/mp4' | 'image/jpeg' => (isVideo(media) ? 'video/mp4' : 'image/jpeg');
