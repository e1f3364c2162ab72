/*
 * Answers requests about products and the shops that sell them, reading from the tables of the
 * world without changing them. A handler first finds the product or brand that the request names,
 * and an unknown one ends in a refusal. The rows are then filtered and sorted, and cut to the
 * requested page last, so that pages follow the sorted order. Product rows become records through
 * `productRecord`, while shops are shaped in their own handlers.
 */
import type { ProductRecord } from '@/state/records/product';

import { distanceInMetres } from '../frame/distance';
import { chosenFields, listOf, numberOf, pageOf } from '../frame/parameters';
import { found, Refusal } from '../frame/Refusal';
import type { SandboxApp, SandboxContext } from '../frame/viewer';
import { normalized, ratingsBreakdown } from '../records/common';
import { productRecord } from '../records/goods';
import type { Product } from '../world/rows/catalogue';
import type { World } from '../world/World';

/** The sort orders. The product with the highest value comes first. */
const merits: Record<string, (product: ProductRecord) => number> = {
  // A missing count or rating counts as 0. Without the default, the subtraction in the sort would
  // give NaN and the order would be undefined.
  popular: ({ reviewsCount = 0 }) => reviewsCount,
  'most reviewed': ({ reviewsCount = 0 }) => reviewsCount,
  'best rated': ({ rating = 0 }) => rating,
};

/** How far away a shop may be, in kilometres. */
const shoppingRadius = 100;

export function register(app: SandboxApp, world: World): void {
  const { brands, outlets, products, retailers } = world;
  const productAt = (c: SandboxContext) => found(products.at(c.req.param('id') ?? ''), 'product');
  const recordsOf = (rows: Product[]) => rows.map((row) => productRecord(world, row));

  // Leaves out the product given as `product`, so a product's own page can list the others of its
  // brand. Without that parameter, no row is left out.
  function ofBrand(c: SandboxContext): ProductRecord[] {
    const { brand = '', product, sort = '' } = c.req.query();
    const { _id } = found(brands.at(brand), 'brand');
    const rows = products.filter((row) => row.brand === _id && row._id !== product);
    const merit = merits[sort];
    // Otherwise the newest comes first. The table has them in the order in which they were added.
    return merit ? recordsOf(rows).sort((a, b) => merit(b) - merit(a)) : recordsOf(rows).reverse();
  }

  /** Similar products, those that share the most categories first. */
  function similarTo(c: SandboxContext): ProductRecord[] {
    const { _id, categories } = found(products.at(c.req.query('product') ?? ''), 'product');
    // For a product in the categories a, b and c, a row in a, b and d scores 2. A row that scores
    // 0 is dropped, and equal scores keep their earlier order.
    const shared = (row: Product) => row.categories.filter((id) => categories.includes(id)).length;
    const rows = products.filter((row) => row._id !== _id && shared(row) > 0);
    return recordsOf(rows.sort((a, b) => shared(b) - shared(a)));
  }

  function search(c: SandboxContext): ProductRecord[] {
    const { brand = '', text = '' } = c.req.query();
    // A brand that is only being added has no products yet.
    if (!brand) return [];
    const { _id } = found(brands.at(brand), 'brand');
    // Both sides are normalized before they are compared, so the typed text can match anywhere in
    // a name. An empty text matches every product of the brand.
    const typed = normalized(text.trim());
    const rows = products.filter((row) => row.brand === _id && normalized(row.name).includes(typed));
    return recordsOf(rows.sort((a, b) => a.name.localeCompare(b.name)));
  }

  // `query` is checked before `type`, so `type=redux` matters only if `query` is neither "brand"
  // nor "similar".
  app.get('/api/v1/products', (c) => {
    const { query, type } = c.req.query();
    if (query === 'brand') return c.json(pageOf(c, ofBrand(c)));
    if (query === 'similar') return c.json(pageOf(c, similarTo(c)));
    if (type === 'redux') return c.json(pageOf(c, search(c)));
    throw new Refusal(400, 'Unknown query');
  });

  app.get('/api/v1/products/:id', (c) => c.json(productRecord(world, productAt(c))));

  app.get('/api/v1/products/:id/ratings', (c) => {
    const { _id } = productAt(c);
    return c.json(ratingsBreakdown(world, ({ product }) => product === _id));
  });

  /** Physical shops that sell a product, the nearest one first. */
  app.get('/api/v1/products/:id/retailerOutlets', (c) => {
    const { _id } = productAt(c);
    const here = { latitude: numberOf(c, 'lat', NaN), longitude: numberOf(c, 'lng', NaN) };
    // The sum is NaN as soon as one of the two is, so a latitude without a longitude is refused
    // too.
    if (Number.isNaN(here.latitude + here.longitude)) throw new Refusal(400, 'A position is missing');
    // Metres become kilometres here, to be comparable with `shoppingRadius`: 2500 m gives 2.5. A
    // shop at exactly 100 km is out, and so is an outlet whose retailer is not in the table.
    const near = [...outlets]
      .map((outlet) => ({ outlet, distance: distanceInMetres(here, outlet) / 1000 }))
      .filter(
        ({ outlet, distance }) => distance < shoppingRadius && retailers.get(outlet.retailer)?.products.includes(_id),
      )
      .sort((a, b) => a.distance - b.distance);
    // Takes the retailer's id out of the outlet and sends the logo in its place. The distance
    // stays in kilometres.
    const data = pageOf(c, near, 1).map(({ outlet: { retailer, ...outlet }, distance }) => ({
      ...outlet,
      retailerLogo: retailers.get(retailer)?.logo,
      distance,
    }));
    return c.json({ data });
  });

  /** Shops that sell a product in one of the requested countries. If none is requested, all shops that sell it. */
  app.get('/api/v2/retailers', (c) => {
    const { _id } = found(products.at(c.req.query('productId') ?? ''), 'product');
    const countries = listOf(c, 'countryCodes');
    // Any other value of `sort`, or none, gives names from A to Z.
    const direction = c.req.query('sort') === 'name_desc' ? -1 : 1;
    const isThere = (code: string) => countries.length === 0 || countries.includes(code);
    const rows = retailers
      .filter((row) => row.products.includes(_id) && row.countryCodes.some(isThere))
      .sort((a, b) => direction * a.name.localeCompare(b.name));
    const data = pageOf(c, rows).map(({ _id: id, name, website, isOnline, countryCodes }) =>
      chosenFields(c, { id, name, website, isOnline, countryCodes }),
    );
    return c.json({ data });
  });
}
