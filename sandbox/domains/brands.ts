/*
 * Serves brands, lets members follow them, and keeps what a member answers about a brand after a
 * review. The changing routes look the brand up first and store the `_id` of the row they found,
 * not the value that was sent. Members' lists are replaced with the result of `changedList`.
 */
import { providedInfoIn } from '../frame/answers';
import { bodyOf, textIn } from '../frame/body';
import { changedList } from '../frame/changedList';
import { listOf } from '../frame/parameters';
import { found } from '../frame/Refusal';
import { memberOf, type SandboxApp } from '../frame/viewer';
import { brandRecord } from '../records/goods';
import type { World } from '../world/World';

export function register(app: SandboxApp, world: World): void {
  const { brands, products } = world;

  /** In lists, brands come without `productsCount`. */
  const listed = (ids: string[]) =>
    brands.pick(ids).map((row) => ({ ...brandRecord(world, row), productsCount: undefined }));

  // This route and the next give the same kind of rows, and differ only in the parameter that
  // holds the ids.
  app.get('/api/v1/brands', (c) => c.json(listed(listOf(c, 'in'))));
  app.get('/api/v1/brands/follow', (c) => c.json(listed(listOf(c, 'brands'))));

  app.get('/api/v1/brands/:id', (c) => c.json(brandRecord(world, found(brands.at(c.req.param('id')), 'brand'))));

  app.put('/api/v1/users/update/followBrand', async (c) => {
    const viewer = memberOf(c);
    const { brand, type } = await c.req.json();
    viewer.followedBrands = changedList(viewer.followedBrands, found(brands.get(brand), 'brand')._id, type);
    return c.json({ success: true });
  });

  /** The member's answers after a review. A poke asks the brand for more vegan products. */
  app.post('/api/v1/brands/:id/provided-info', async (c) => {
    const viewer = memberOf(c);
    const { _id } = found(brands.at(c.req.param('id')), 'brand');
    const { isPoked } = await providedInfoIn(c);
    const product = textIn(await bodyOf(c), 'productId');
    // A product is optional, but one that is named has to exist. This is checked before the
    // member's lists change.
    if (product) found(products.get(product), 'product');
    viewer.infoProvided = changedList(viewer.infoProvided, _id, 'add');
    // Without a poke the list stays as it is, so an earlier poke is kept.
    if (isPoked) viewer.reviewPokedBrands = changedList(viewer.reviewPokedBrands, _id, 'add');
    return c.json({ success: true });
  });
}
