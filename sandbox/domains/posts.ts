import { getTagsFromText } from '@/app/utils/text';

import { type Body, bodyOf, neededText, numberIn, oneOf, platformIn, recordIn, textIn, textsIn } from '../frame/body';
import { found, Refusal } from '../frame/Refusal';
import { memberOf, ownerOf, type SandboxApp, type SandboxContext } from '../frame/viewer';
import { idOf } from '../world/ids';
import { languageOf } from '../world/languageOf';
import { rewardReview, takeRewardBack } from '../world/rewardReview';
import type { Review } from '../world/rows/posts';
import { tell, tellMentioned } from '../world/tell';
import type { World } from '../world/World';
import { countryCodeIn, labelsIn, linkPreviewIn, mentionsIn, ratingIn, salesIn, subjectIn } from './postFields';

const postTypes = ['dish', 'product', 'general', 'sales'] as const;

/** Creating, editing and deleting posts of all types. */
export function register(app: SandboxApp, world: World): void {
  const { clock, hashtags, newId, pictures, reviews } = world;

  /** The post at the request's path. Only its author may change it, and nobody once it is deleted. */
  function ownPost(c: SandboxContext): Review {
    const review = found(reviews.get(c.req.param('id')), 'review');
    ownerOf(c, review.user);
    if (review.status === 'deleted') throw new Refusal(404, 'The post was deleted');
    return review;
  }

  /** A hashtag exists as soon as a post contains it. */
  function addHashtags(text: string): void {
    for (const name of getTagsFromText(text)) {
      if (!hashtags.find((row) => row.name === name)) hashtags.add({ _id: idOf(`hashtag/${name}`), name });
    }
  }

  function checkApp(body: Body): void {
    platformIn(body);
    neededText(body, 'appVersion');
  }

  function checkContent({ text, review, sales }: Pick<Review, 'text' | 'review' | 'sales'>, hasImages: boolean): void {
    if (!text && !hasImages && !review && !sales) throw new Refusal(400, 'There is nothing in this post');
  }

  app.post('/api/v1/reviews', async (c) => {
    const author = memberOf(c);
    const body = await bodyOf(c);
    checkApp(body);
    const type = oneOf(body, 'type', postTypes);
    const subject = subjectIn(world, type, body);
    for (const axis of ['latitude', 'longitude']) numberIn(body, axis);
    const reposted = textIn(body, 'review') ? found(reviews.get(textIn(body, 'review')), 'review') : undefined;
    if (reposted?.status === 'deleted') throw new Refusal(404, 'The post was deleted');

    const text = (textIn(body, 'text') ?? '').trim();
    const post: Omit<Review, '_id'> = {
      type,
      status: 'approved',
      user: author._id,
      text,
      ...mentionsIn(world, body),
      languages: languageOf(text, author),
      images: [],
      ...subject,
      rating: ratingIn(world, { type, ...subject }, body),
      review: reposted?._id,
      linkPreview: linkPreviewIn(body),
      sales: type === 'sales' ? salesIn(body) : undefined,
      sustainabilityLabels: labelsIn(body),
      countryCode: countryCodeIn(body, author.homeCountryCode),
      likes: [],
      createdAt: clock.iso(),
    };
    checkContent(post, oneOf(body, 'hasImages', [true, false]));
    const review = reviews.add({ _id: newId(), ...post });
    addHashtags(text);
    rewardReview(world, author, review);
    const about = { sender: author._id, review: review._id };
    if (reposted) tell(world, { type: 'repostReviewSuccess', receiver: reposted.user, ...about });
    tellMentioned(world, review.taggedEntities, { type: 'newReviewTag', ...about });
    return c.json({ success: true, _id: review._id });
  });

  /**
   * An edit replaces certain fields, depending on the type of the post: if one is not sent, it is emptied. Other fields
   * change only when they are sent. Fields that members cannot change are ignored, since the status menu of a listing
   * sends its whole record.
   */
  app.put('/api/v1/reviews/:id', async (c) => {
    const review = ownPost(c);
    const body = await bodyOf(c);
    // A whole record has an `_id`, but does not say which app sends it.
    if (!textIn(body, '_id')) checkApp(body);
    if (body.type !== review.type) throw new Refusal(400, `This post is of the type "${review.type}"`);
    /** Whether to replace a field: always in posts of these types, in others only when it is sent. */
    const replaces = (field: keyof Review, ...types: Review['type'][]) => types.includes(review.type) || field in body;
    const changed: Partial<Review> = {
      text: (textIn(body, 'text') ?? '').trim(),
      ...mentionsIn(world, body),
      ...(replaces('rating', 'dish', 'product') && {
        rating: recordIn(body, 'rating') && ratingIn(world, review, body),
      }),
      ...(replaces('sustainabilityLabels', 'dish', 'product') && { sustainabilityLabels: labelsIn(body) }),
      ...(replaces('linkPreview', 'general') && { linkPreview: linkPreviewIn(body) }),
      ...(replaces('sales', 'sales') && { sales: salesIn(body) }),
    };
    checkContent({ ...review, ...changed }, review.images.length > 0);
    const known = new Set(review.taggedEntities.map(({ id }) => id));
    const added = changed.taggedEntities?.filter(({ id }) => !known.has(id));
    tellMentioned(world, added, { type: 'newReviewTag', sender: review.user, review: review._id });
    Object.assign(review, changed);
    addHashtags(review.text);
    return c.json({ success: true });
  });

  /** Puts these pictures first, in their order. Others stay until their own records are deleted. */
  app.put('/api/v1/reviews/:id/images', async (c) => {
    const review = ownPost(c);
    const body = await bodyOf(c);
    platformIn(body);
    oneOf(body, 'type', ['add']);
    const ids = textsIn(body, 'imageIDs');
    if (!ids) throw new Refusal(400, 'The list of images is missing');
    for (const id of ids) {
      const picture = found(pictures.get(id), 'image');
      ownerOf(c, picture.user);
      if (picture.review && picture.review !== review._id) throw new Refusal(400, 'The image belongs to another post');
    }
    review.images = [...new Set([...ids, ...review.images])];
    for (const id of review.images) Object.assign(pictures.get(id) ?? {}, { review: review._id });
    return c.json({ success: true });
  });

  /** Deleting a post twice is no error. */
  app.put('/api/v1/reviews/:id/delete', (c) => {
    const review = found(reviews.get(c.req.param('id')), 'review');
    ownerOf(c, review.user);
    if (review.status !== 'deleted') takeRewardBack(world, review);
    review.status = 'deleted';
    return c.json({ success: true });
  });
}
