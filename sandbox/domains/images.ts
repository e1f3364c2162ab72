import { pageOf } from '../frame/parameters';
import { found, Refusal } from '../frame/Refusal';
import { memberOf, ownerOf, type SandboxApp } from '../frame/viewer';
import { pick } from '../records/common';
import { imageRecord } from '../records/reviews';
import type { Picture } from '../world/rows/posts';
import type { World } from '../world/World';

/** What a picture shows; set when it is linked to its post. */
const subjects = ['review', 'restaurant', 'dish', 'brand', 'product', 'country'] as const;

/** The product's own records of photos and videos; the files themselves lie with the outside services. */
export function register(app: SandboxApp, world: World): void {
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
    const fields = pick(sent, ['platform', 'path', 'public_id', 'type', 'video']);
    const picture = world.pictures.add({ ...fields, _id: world.newId(), user: viewer._id });
    return c.json({ success: true, image: imageRecord(picture) });
  });

  /** The photos of a dish or a product, those of the most liked posts first. */
  app.get('/api/v1/images/query', (c) => {
    const { dish, product } = c.req.query();
    if (!dish && !product) throw new Refusal(400, 'A dish or a product is missing');
    const likesOf = ({ review }: Picture) => world.reviews.get(review)?.likes.length ?? 0;
    const pictures = world.pictures
      .filter((picture) => (dish ? picture.dish === dish : picture.product === product))
      .filter(({ review }) => world.reviews.get(review)?.status === 'approved')
      .sort((a, b) => likesOf(b) - likesOf(a));
    return c.json({ data: pageOf(c, pictures).map(imageRecord), totalCount: pictures.length });
  });

  app.put('/api/v1/images/:id', async (c) => {
    const picture = found(world.pictures.get(c.req.param('id')), 'image');
    ownerOf(c, picture.user);
    const sent: Partial<Picture> = await c.req.json();
    if (!sent.review) throw new Refusal(400, 'The field "review" is missing');
    Object.assign(picture, pick(sent, subjects.filter((subject) => sent[subject])));
    return c.json({ success: true, image: imageRecord(picture) });
  });

  app.put('/api/v1/images/:id/delete', (c) => {
    const picture = found(world.pictures.get(c.req.param('id')), 'image');
    ownerOf(c, picture.user);
    world.pictures.remove(picture._id);
    return c.json({ success: true });
  });
}
