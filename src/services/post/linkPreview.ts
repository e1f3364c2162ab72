import { sessionTimeout, untilLogOut } from '@/api/session/session';
import { getPreview, getValidLinks } from '@/app/utils/links';
import type { LinkPreviewRecord } from '@/state/records/review';

import { isReview, type OutgoingPost } from './outgoingPost';

/** A post is sent without a preview if the page takes longer. */
const LIMIT_MS = 3000;

export async function readPreview(link: string): Promise<LinkPreviewRecord | undefined> {
  const { url, description = '', images } = (await getPreview({ url: link })).data;
  return url ? { url, title: description, imageUrl: images?.[0] ?? '' } : undefined;
}

/** Adds the preview of the first link to a post or listing that was sent before the preview had loaded. */
export async function withPreview<Post extends OutgoingPost>(post: Post): Promise<Post> {
  const [link] = getValidLinks(post.text);
  if (isReview(post) || post.linkPreview || !link) return post;
  const limit = new Promise<undefined>((resolve) => sessionTimeout(() => resolve(undefined), LIMIT_MS));
  const preview = readPreview(link).catch(() => undefined);
  return { ...post, linkPreview: (await untilLogOut(Promise.race([preview, limit]))) ?? {} };
}
