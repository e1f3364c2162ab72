/*
 * Builds one fixed set of retailers and outlets and puts copies of them into a world. Web stores
 * come from a table, shops from the quarters of each city, and the hand-written retailers get only
 * an outlet, because they exist already. Each generated shop draws from a `Chance` seeded with its
 * own name, so a new shop in the tables does not shift the draws of the others. Products, brands
 * and hand-written retailers must be in the world before `addMoreShops` runs.
 */
import { Chance } from '../../media/chance';
import { pictureAddress } from '../../media/drawPicture';
import type { Outlet, Retailer } from '../../world/rows/catalogue';
import type { World } from '../../world/World';
import { shopPage } from '../shopPage';
import { cities, postalCode } from './cities';
import { idsFrom, listOf, once } from './made';

/** Web stores, with their addresses as members have typed them. */
const webStores: [name: string, countryCodes: string, website?: string][] = [
  ['The Plant Parcel', 'SG,MY,AU'],
  ['Kebun Online', 'SG,MY', 'kebun.example'],
  ['Veg Express', 'SG', 'https://vegexpress.example/'],
  ['Root & Route', 'SG,JP', 'www.rootandroute.example/sg/'],
  ['Pantry on Wheels', 'SG', 'http://pantryonwheels.example/shop/singapore?from=app'],
  ['Sunday Crate', 'SG,GB,DE'],
  ['Kühlschrank voll Grün', 'DE', 'https://kuehlschrank-voll-gruen.example'],
  ['La Cagette', 'FR'],
  ['Bean Counter', 'US,GB', 'beancounter.example/everything-we-sell-and-some-things-that-we-wish-we-did'],
  ['Orto a Casa', 'IT'],
  ['Mercado Raíz', 'MX,BR,US'],
  ['Midori Mail', 'JP', 'midorimail.example'],
];

/** The shops of the hand-written retailers. */
const knownOutlets: [retailer: string, address: string, latitude: number, longitude: number][] = [
  ['Tiong Bahru Provisions', '55 Tiong Bahru Road #01-53, Singapore 160055', 1.2852, 103.8318],
  ['Wet Market Stall 23', '30 Seng Poh Road #01-23, Singapore 168898', 1.2849, 103.8324],
  ['Bio am Kanal', 'Paul-Lincke-Ufer 42, 10999 Berlin', 52.4945, 13.4294],
  ['Corner Co-op', '118 Havemeyer Street, Brooklyn, NY 11211', 40.7129, -73.9576],
];

const makeShops = once((world: World) => {
  const retailers: Retailer[] = [];
  const outlets: Outlet[] = [];
  const wares = new Map<string, string[]>();
  // Groups product ids by brand. The map keeps the brands in the order in which the products first
  // mention them, and `brands` below inherits that order for its draws.
  for (const { _id, brand } of world.products) wares.set(brand, [...(wares.get(brand) ?? []), _id]);
  // Leaves out brands that hand-written shops sell: tests and journeys expect no further shops for them.
  const brands = [...wares.keys()].filter((id) => !world.retailers.find(({ products }) => products.includes(wares.get(id)?.[0] ?? '')));
  const everywhere = world.brands.named('Sprout Street')._id;

  // The draws happen in a fixed order: brands, ids, logo, and then whatever the caller takes from
  // the same `chance`. A further draw in between changes everything after it for that shop.
  const addRetailer = (name: string, chance: Chance, more: Pick<Retailer, 'website' | 'isOnline' | 'countryCodes'>) => {
    const sold = new Set([everywhere, ...chance.some(brands, 4)]);
    // The set keeps `everywhere` from counting twice if it is also among the four drawn brands.
    const row = { ...idsFrom(chance), name, ...more, products: [...sold].flatMap((id) => wares.get(id) ?? []) };
    retailers.push({ ...row, logo: chance.next() < 0.85 ? pictureAddress('logo', name) : undefined });
    return row;
  };
  for (const [name, countryCodes, website = shopPage(name)] of webStores) {
    addRetailer(name, new Chance(`retailer/${name}`), { website, isOnline: true, countryCodes: listOf(countryCodes) });
  }
  for (const { countryCode, quarters, shops, address } of cities) {
    for (const { name: quarter, at, streets, post } of quarters) {
      for (const nameOf of shops) {
        const name = nameOf(quarter);
        const chance = new Chance(`retailer/${name}`);
        const { _id: retailer } = addRetailer(name, chance, { website: '', isOnline: false, countryCodes: [countryCode] });
        // A draw of 0.5 gives 1 + 45 = 46, and 46 * 41 = 1886 then goes into the postal code, so
        // both belong to the same house.
        const number = 1 + Math.floor(chance.next() * 90);
        outlets.push({
          _id: idsFrom(chance)._id, retailer, name, address: address({ number, street: chance.pick(streets), post: postalCode(countryCode, post, number * 41) }),
          latitude: at[0] + chance.between(-0.006, 0.006), longitude: at[1] + chance.between(-0.006, 0.006),
        });
      }
    }
  }
  // Looks up the retailer by name, so a name in `knownOutlets` has to match a retailer that is
  // already in the world.
  for (const [name, address, latitude, longitude] of knownOutlets) {
    const { _id } = idsFrom(new Chance(`outlet/${name}`));
    outlets.push({ _id, retailer: world.retailers.named(name)._id, name, address, latitude, longitude });
  }
  return { retailers, outlets };
});

/** Where the goods are sold: web stores and shops in every quarter that has places. */
export function addMoreShops(world: World): void {
  const made = makeShops(world);
  // The spread copies only the row itself: lists such as `products` stay shared with the rows that
  // `makeShops` returned.
  for (const row of made.retailers) world.retailers.add({ ...row });
  for (const row of made.outlets) world.outlets.add({ ...row });
}
