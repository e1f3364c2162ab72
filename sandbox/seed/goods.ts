/*
 * Stocks the catalogue with brands, their products and the shops that sell them. addGoods adds
 * each brand with an empty category list and then its products, which carry the brand's id and
 * fill that list. The shops come last, since their stock is found by filtering the finished
 * products by brand. Names tie the tables together, so a brand in a shop row has to be spelled as
 * in the brand rows.
 */
import { pictureAddress, type Motif } from '../media/drawPicture';
import { idOf, slugIdOf } from '../world/ids';
import type { Brand } from '../world/rows/catalogue';
import type { World } from '../world/World';
import { categoryPath } from './categories';
import { shopPage } from './shopPage';

/**
 * The short form of a product, which addGoods turns into a full row. Leaving out an optional field
 * has effects elsewhere: ingredients decide vegType, and shipsTo decides isPremium.
 */
interface ProductSeed {
  /**
   * The id and the slug are made from this name without the brand, so it has to be unique across
   * all brands.
   */
  name: string;
  motif: Motif;
  /**
   * The name of a single category; categoryPath turns it into the list that the product stores.
   */
  category: string;
  price: number;
  text: string;
  /**
   * Separated by commas without spaces, because list does not trim: "oats, salt" would give "
   * salt" with a space in front. A product with ingredients is marked vegan; one without them,
   * such as a tote, gets no vegType.
   */
  ingredients?: string;
  /**
   * Same comma form as the ingredients. Neither is derived from the other, so a new nut has to be
   * entered in both.
   */
  allergens?: string;
  /** Kilograms of CO2 that the product saves, and that the usual one causes. */
  carbon?: [saved: number, usual: number];
  /** Countries in which the brand's own shop delivers; a premium product has a buy button there. */
  shipsTo?: string[];
}

interface BrandSeed {
  name: string;
  text: string;
  products: ProductSeed[];
}

/**
 * In each carbon pair the saving is smaller than the usual amount, as in 2.1 of 3.2 for the
 * Barista oat drink. A shipsTo of ['*'] is not expanded into countries: it becomes a single key
 * '*' in purchasability.
 */
const brands: BrandSeed[] = [
  {
    name: 'Oat & Co', text: 'Two sisters, one mill and oats from the fields around it.',
    products: [
      { name: 'Barista oat drink', motif: 'carton', category: 'Plant milk', price: 2, text: 'Foams like a cloud and keeps quiet about it.', ingredients: 'water,oats,rapeseed oil,sea salt', allergens: 'oats', carbon: [2.1, 3.2], shipsTo: ['SG', 'GB', 'DE'] },
      { name: 'Cocoa oat drink', motif: 'carton', category: 'Plant milk', price: 2, text: 'Breakfast for grown-ups who never quite grew up.', ingredients: 'water,oats,cocoa,dates', allergens: 'oats', carbon: [1.8, 3.2] },
      { name: 'Blueberry oatgurt', motif: 'jar', category: 'Yoghurt', price: 1, text: 'Spoonable, sour in the right place, in a glass you will keep.', ingredients: 'oats,blueberries,cultures', allergens: 'oats', carbon: [1.1, 2] },
    ],
  },
  {
    name: 'Nutcraft', text: 'Cheese dairy without a dairy. We ripen cashews and almonds for weeks, on wood.',
    products: [
      { name: 'Cashew brie', motif: 'wheel', category: 'Cheese', price: 3, text: 'Bloomy rind, soft heart. Take it out of the fridge an hour before.', ingredients: 'cashews,water,cultures,salt', allergens: 'cashew', carbon: [6.4, 8.5], shipsTo: ['US', 'SG', 'FR'] },
      { name: 'Smoked almond feta', motif: 'wheel', category: 'Cheese', price: 3, text: 'Smoked over beech, crumbles over everything.', ingredients: 'almonds,water,lemon,salt', allergens: 'almond', carbon: [5.2, 7.9] },
      { name: 'Peanut cocoa spread', motif: 'jar', category: 'Spreads', price: 2, text: 'No palm oil. No leftovers either.', ingredients: 'peanuts,cocoa,coconut sugar', allergens: 'peanut', carbon: [1.4, 3.1], shipsTo: ['SG', 'US'] },
    ],
  },
  {
    name: 'Kampung Pantry', text: 'Spice pastes ground the way our aunties insist on.',
    products: [
      { name: 'Rendang paste', motif: 'jar', category: 'Sauces & pastes', price: 1, text: 'Add coconut milk, jackfruit and two hours.', ingredients: 'lemongrass,galangal,chilli,toasted coconut', carbon: [0.6, 1.3], shipsTo: ['SG', 'MY', 'AU'] },
      { name: 'Sambal hijau', motif: 'jar', category: 'Sauces & pastes', price: 1, text: 'Green chillies, lime leaf and no shrimps at all.', ingredients: 'green chilli,lime leaf,shallots', carbon: [0.5, 1.2] },
      { name: 'Jackfruit satay', motif: 'bag', category: 'Plant-based meat', price: 2, text: 'Twelve skewers, ready for the grill.', ingredients: 'jackfruit,turmeric,peanuts', allergens: 'peanut', carbon: [7.3, 8.8] },
    ],
  },
  {
    name: 'Tempeh Brothers', text: 'Fermenting beans in Geylang since their grandfather’s day.',
    products: [
      { name: 'Classic tempeh', motif: 'bag', category: 'Tempeh & tofu', price: 1, text: 'Whole soy beans, wrapped in leaves for two warm days.', ingredients: 'soy beans,starter', allergens: 'soy', carbon: [9.2, 10.1], shipsTo: ['SG'] },
      { name: 'Smoky tempeh strips', motif: 'bag', category: 'Plant-based meat', price: 2, text: 'Crisp in four minutes. For sandwiches with ambition.', ingredients: 'soy beans,smoked paprika,maple', allergens: 'soy', carbon: [7.7, 9.4] },
    ],
  },
  {
    name: 'Moonlight Roasters', text: 'Small roastery, open at odd hours. Beans from four families that we know by name.',
    products: [
      { name: 'Night owl coffee', motif: 'bag', category: 'Coffee & tea', price: 3, text: 'Dark cherry, cacao, a little mischief.', ingredients: 'coffee beans', carbon: [0.4, 1.6], shipsTo: ['SG', 'US', 'GB', 'DE', 'JP'] },
      { name: 'Jasmine cold brew tea', motif: 'bottle', category: 'Coffee & tea', price: 2, text: 'Steeped for a whole night, drunk in a minute.', ingredients: 'green tea,jasmine', carbon: [0.2, 0.7] },
    ],
  },
  {
    name: 'Cocoa Collective', text: 'Owned by the farmers. Every bar says who grew it.',
    products: [
      { name: 'Dark orange 70', motif: 'bar', category: 'Chocolate', price: 2, text: 'Seventy per cent cocoa, one hundred per cent peel.', ingredients: 'cocoa,cane sugar,orange oil', carbon: [0.9, 2.4], shipsTo: ['GB', 'FR', 'DE', 'SG'] },
      { name: 'Sea salt almond', motif: 'bar', category: 'Chocolate', price: 2, text: 'Gone before the film begins.', ingredients: 'cocoa,cane sugar,almonds,sea salt', allergens: 'almond', carbon: [0.8, 2.4] },
    ],
  },
  {
    name: 'Pebble & Palm', text: 'Care for skin, hair and the sea they are rinsed into.',
    products: [
      { name: 'Citrus toothpaste', motif: 'tube', category: 'Teeth', price: 1, text: 'Pomelo and mint in a tube that can be composted.' },
      { name: 'Seaweed shampoo bar', motif: 'bar', category: 'Soap & shampoo', price: 2, text: 'Lasts as long as three bottles and travels better.', shipsTo: ['SG', 'AU'] },
      { name: 'Gardener’s hand balm', motif: 'tube', category: 'Skin care', price: 2, text: 'For hands that repot on Sundays.' },
    ],
  },
  {
    name: 'Loop Wear', text: 'Yesterday’s bed linen, tomorrow’s favourite shirt.',
    products: [
      { name: 'Market tote', motif: 'tote', category: 'Bags', price: 2, text: 'Carries two melons and a leek. We tested it.', shipsTo: ['*'] },
      { name: 'Plant power tee', motif: 'shirt', category: 'Shirts', price: 3, text: 'Organic cotton, printed with algae ink.', shipsTo: ['*'] },
    ],
  },
  {
    name: 'Brightleaf Home', text: 'Cleaning with what the kitchen leaves over.',
    products: [
      { name: 'Orange peel cleaner', motif: 'bottle', category: 'Cleaning', price: 1, text: 'Cuts grease, smells of marmalade.' },
      { name: 'Candelilla food wraps', motif: 'bag', category: 'Storage', price: 2, text: 'Wraps a half avocado without bothering a bee.' },
    ],
  },
];

/**
 * Countries and brands are split at the commas, so a brand name can't contain one. A shop takes
 * the whole range of each brand: Bio am Kanal names Oat & Co with three products and Cocoa
 * Collective with two, and so stocks five.
 */
const shops: [name: string, isOnline: boolean, countryCodes: string, brands: string][] = [
  ['Green Basket', true, 'SG,MY', 'Oat & Co,Nutcraft,Kampung Pantry,Tempeh Brothers,Pebble & Palm'],
  ['Tiong Bahru Provisions', false, 'SG', 'Oat & Co,Moonlight Roasters,Cocoa Collective,Nutcraft'],
  ['Wet Market Stall 23', false, 'SG', 'Tempeh Brothers,Kampung Pantry'],
  ['The Good Larder', true, 'GB,FR,DE', 'Oat & Co,Cocoa Collective,Moonlight Roasters,Nutcraft'],
  ['Bio am Kanal', false, 'DE', 'Oat & Co,Cocoa Collective'],
  ['Corner Co-op', false, 'US', 'Nutcraft,Moonlight Roasters,Loop Wear'],
  ['Planted Online', true, 'US,MX,BR', 'Nutcraft,Loop Wear,Cocoa Collective,Brightleaf Home'],
];

/**
 * A missing text gives an empty array, so rows without allergens or ingredients need no special
 * case.
 */
const list = (text?: string) => text?.split(',') ?? [];

export function addGoods(world: World): void {
  const { products } = world;
  for (const { name: brandName, text, products: made } of brands) {
    // Added before its products, because they need its _id. The returned row is kept, as its
    // categories are filled in while the products are added.
    const brand: Brand = world.brands.add({
      _id: idOf(`brand/${brandName}`), slugId: slugIdOf(`brand/${brandName}`), name: brandName, description: text, website: shopPage(brandName),
      image: pictureAddress('logo', brandName), banner: pictureAddress('garden', brandName), business: idOf(`business/${brandName}`), categories: [],
    });
    for (const { name, motif, category, price, text: description, carbon, shipsTo = [], ingredients, allergens } of made) {
      const categories = categoryPath(world, category);
      // Collects the first two entries of each product's category path, without duplicates and in
      // order of first appearance. Both oat drinks of Oat & Co are Plant milk, so the second one
      // adds nothing.
      brand.categories = [...new Set([...brand.categories, ...categories.slice(0, 2)])];
      // Carbon [2.1, 3.2] becomes a delta of 2.1 against a baseline of 3.2; without carbon there
      // is no impact. A single country in shipsTo is enough to make a product premium. Each
      // country becomes a key of purchasability with the product's page as its value, so SG, GB
      // and DE give three keys for one page.
      products.add({
        _id: idOf(`product/${name}`), slugId: slugIdOf(`product/${name}`), name, brand: brand._id, categories, price, description, isVerified: true,
        vegType: ingredients ? 'vegan' : undefined, image: pictureAddress(motif, name), allergens: list(allergens), ingredients: list(ingredients),
        impact: carbon && { carbonDelta: carbon[0], carbonBaseline: carbon[1] }, isPremium: shipsTo.length > 0,
        purchasability: Object.fromEntries(shipsTo.map((countryCode) => [countryCode, shopPage(brandName, name)])),
      });
    }
  }
  for (const [name, isOnline, countryCodes, sold] of shops) {
    // Products refer to their brand by id, so the names have to be translated before the filter
    // can compare them.
    const soldBrands = list(sold).map((brand) => world.brands.named(brand)._id);
    // The stock is a list of ids taken at this moment; products added later would not be in it.
    // Only online shops get a page address.
    world.retailers.add({
      _id: idOf(`retailer/${name}`), name, isOnline, website: isOnline ? shopPage(name) : '', countryCodes: list(countryCodes),
      products: products.filter(({ brand }) => soldBrands.includes(brand)).map(({ _id }) => _id),
    });
  }
}
