/*
 * Keeps the records of pictures from upload to deletion. An upload address carries a ticket,
 * remembered in `world.uploads.tickets`. A later request stores a picture that belongs to the
 * member who sends it and has no post yet. Linking copies the subject of a post onto the picture,
 * and from then on the query by dish or product can find it. Deleting takes the picture out of its
 * table and out of the list that its post keeps.
 */
import { bodyOf, neededText, textIn } from '../frame/body';
import { pageOf } from '../frame/parameters';
import { found, Refusal } from '../frame/Refusal';
import { memberOf, ownerOf, type SandboxApp, viewerOf } from '../frame/viewer';
import { pick } from '../records/common';
import { imageRecord } from '../records/reviews';
import type { Picture } from '../world/rows/posts';
import type { World } from '../world/World';
import { isVisibleTo } from './reviews';

/** What a picture can show. Set when it is linked to its post. */
const subjects = ['restaurant', 'dish', 'brand', 'product'] as const;

/** The product's own records of photos and videos. The files themselves are stored by the outside services. */
export function register(app: SandboxApp, world: World): void {
  const { pictures, reviews } = world;

  app.post('/api/v2/images/upload', (c) => {
    memberOf(c);
    const ticket = world.newId();
    world.uploads.tickets.add(ticket);
    return c.json({ uploadURL: `sandbox://media/upload-image/${ticket}` });
  });

  app.post('/api/v1/images', async (c) => {
    const viewer = memberOf(c);
    const sent: Omit<Picture, '_id'> = await c.req.json();
    for (const field of ['platform', 'path', 'public_id', 'type'] as const) {
      if (!sent[field]) throw new Refusal(400, `The field "${field}" is missing`);
    }
    // No other field is taken over from the client. A `user`, `review` or `dish` in the body is
    // dropped, so a new picture belongs to its sender and starts without a post.
    const fields = pick(sent, ['platform', 'path', 'public_id', 'type', 'video']);
    const picture = pictures.add({ ...fields, _id: world.newId(), user: viewer._id });
    return c.json({ success: true, image: imageRecord(picture) });
  });

  /** The photos of a dish or a product, those of the most liked posts first. */
  app.get('/api/v1/images/query', (c) => {
    const { dish, product } = c.req.query();
    if (!dish && !product) throw new Refusal(400, 'A dish or a product is missing');
    const isVisible = isVisibleTo(viewerOf(c));
    // A picture whose post is not found or not visible to the viewer becomes an empty array and
    // drops out, so `totalCount` counts visible pictures only. Posts with 2, 9 and 5 likes put
    // their pictures in the order 9, 5, 2. If both ids are sent, the dish decides.
    const shown = pictures
      .filter((picture) => (dish ? picture.dish === dish : picture.product === product))
      .flatMap((picture) => {
        const review = reviews.get(picture.review);
        return review && isVisible(review) ? { picture, likes: review.likes.length } : [];
      })
      .sort((a, b) => b.likes - a.likes);
    return c.json({ data: pageOf(c, shown).map(({ picture }) => imageRecord(picture)), totalCount: shown.length });
  });

  /** Links a picture to its post, and to what that is about. Empty ids count as missing. */
  app.put('/api/v1/images/:id', async (c) => {
    const picture = found(pictures.get(c.req.param('id')), 'image');
    const viewer = ownerOf(c, picture.user);
    const body = await bodyOf(c);
    const review = found(reviews.get(neededText(body, 'review')), 'review');
    if (review.user !== viewer._id) throw new Refusal(403, 'The post belongs to somebody else');
    // Linking once more to the same post passes, but a picture cannot move from one post to
    // another.
    if (picture.review && picture.review !== review._id) throw new Refusal(400, 'The image belongs to another post');
    for (const subject of subjects) {
      // The comparison works both ways. For a post about a dish, leaving out `dish` is refused
      // just like a wrong id, and so is naming a `brand` that the post does not have.
      const id = textIn(body, subject) || undefined;
      if (id !== review[subject]) throw new Refusal(400, `The post is about another ${subject}`);
    }
    Object.assign(picture, { ...pick(review, subjects), review: review._id, country: textIn(body, 'country') });
    return c.json({ success: true });
  });

  app.put('/api/v1/images/:id/delete', (c) => {
    const picture = found(pictures.get(c.req.param('id')), 'image');
    ownerOf(c, picture.user);
    pictures.remove(picture._id);
    // The post lists its pictures by id, so the id has to go from there too. Otherwise the post
    // would keep pointing to a record that is gone.
    const review = reviews.get(picture.review);
    if (review) review.images = review.images.filter((id) => id !== picture._id);
    return c.json({ success: true });
  });
}
