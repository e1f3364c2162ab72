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

const kinds = ['dish', 'product', 'general', 'sales'] as const;

/** Writing, changing and deleting reviews, posts and listings. */
export function register(app: SandboxApp, world: World): void {
  const { clock, hashtags, newId, pictures, reviews } = world;

  /** The post at the request's path, if it belongs to the one who asks. */
  function ownPost(c: SandboxContext): Review {
    const review = found(reviews.get(c.req.param('id')), 'review');
    ownerOf(c, review.user);
    if (review.status === 'deleted') throw new Refusal(404, 'The post was deleted');
    return review;
  }

  /** A tag exists as soon as somebody writes it. */
  function learnTags(text: string): void {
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
    const type = oneOf(body, 'type', kinds);
    const subject = subjectIn(world, type, body);
    for (const axis of ['latitude', 'longitude']) numberIn(body, axis);
    const shown = textIn(body, 'review') ? found(reviews.get(textIn(body, 'review')), 'review') : undefined;
    if (shown?.status === 'deleted') throw new Refusal(404, 'The post was deleted');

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
      review: shown?._id,
      linkPreview: linkPreviewIn(body),
      sales: type === 'sales' ? salesIn(body) : undefined,
      sustainabilityLabels: labelsIn(body),
      countryCode: countryCodeIn(body, author.homeCountryCode),
      likes: [],
      createdAt: clock.iso(),
    };
    checkContent(post, oneOf(body, 'hasImages', [true, false]));
    const review = reviews.add({ _id: newId(), ...post });
    learnTags(text);
    rewardReview(world, author, review);
    const about = { sender: author._id, review: review._id };
    if (shown) tell(world, { type: 'repostReviewSuccess', receiver: shown.user, ...about });
    tellMentioned(world, review.taggedEntities, { type: 'newReviewTag', ...about });
    return c.json({ success: true, _id: review._id });
  });

  /**
   * An edit always contains certain fields, depending on the type: if one is missing, it is emptied. Other fields
   * change only when they are sent. What members cannot change is ignored, since the status menu of a listing sends its
   * whole record.
   */
  app.put('/api/v1/reviews/:id', async (c) => {
    const review = ownPost(c);
    const body = await bodyOf(c);
    if (!textIn(body, '_id')) checkApp(body);
    if (body.type !== review.type) throw new Refusal(400, `This post is of the type "${review.type}"`);
    const isWritten = (field: keyof Review, ...types: Review['type'][]) => types.includes(review.type) || field in body;
    const changed: Partial<Review> = {
      text: (textIn(body, 'text') ?? '').trim(),
      ...mentionsIn(world, body),
      ...(isWritten('rating', 'dish', 'product') && {
        rating: recordIn(body, 'rating') && ratingIn(world, review, body),
      }),
      ...(isWritten('sustainabilityLabels', 'dish', 'product') && { sustainabilityLabels: labelsIn(body) }),
      ...(isWritten('linkPreview', 'general') && { linkPreview: linkPreviewIn(body) }),
      ...(isWritten('sales', 'sales') && { sales: salesIn(body) }),
    };
    checkContent({ ...review, ...changed }, review.images.length > 0);
    const known = new Set(review.taggedEntities.map(({ id }) => id));
    const added = changed.taggedEntities?.filter(({ id }) => !known.has(id));
    tellMentioned(world, added, { type: 'newReviewTag', sender: review.user, review: review._id });
    Object.assign(review, changed);
    learnTags(review.text);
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
