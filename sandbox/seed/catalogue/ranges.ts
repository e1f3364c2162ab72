/*
 * Lists brands and the products that they sell, as data without any logic. A brand holds ranges,
 * and a range is a template for several products: what they share is written once, and `kinds`
 * holds the words by which they differ. The four ranges of 'Cacao Atlas' stand for 14, 12, 10 and
 * 11 products, 47 in all. Categories are plain strings, so the compiler doesn't notice a title
 * that matches no subcategory, whereas an unknown motif doesn't compile.
 */
import type { Motif } from '../../media/drawPicture';

/** Products that differ in one word, for which `{x}` stands. */
interface Range {
  /**
   * `{x}` can stand anywhere or be the whole name. Where it opens the name, the kinds start with a
   * capital ('Silken' in '{x} tofu'); where it follows other words, they are in lower case unless
   * they are proper names ('scramble' in 'Mung bean {x}').
   */
  name: string;
  /**
   * One motif for the whole range, so a product that needs another shape needs another range: '{x}
   * soap' is a bar and '{x} hand cream' a tube.
   */
  motif: Motif;
  /** The title of the subcategory that it belongs to. */
  category: string;
  /**
   * May contain `{x}` as well, so a kind has to read well in both: 'Peru' gives 'Peru 70' and
   * 'Cocoa from Peru and cane sugar.' A text without it has to suit every kind unchanged.
   */
  text: string;
  /**
   * Separated by commas without a space after them, so no kind can contain a comma itself. Each
   * entry stands for one product, and a single entry makes a range of one.
   */
  kinds: string;
  /**
   * Belongs to every kind in the range; in 'Cacao Atlas', the bars have 3 and the buttons, a range
   * of their own, have 2. Where it is given, it is a whole number from 1 to 4.
   */
  price?: number;
  /**
   * Declared for the range as a whole: 'nuts,peanut' applies to all twenty butters of 'Good
   * Spread'. A single kind can't bring its own, unlike an ingredient in menus.ts.
   */
  allergens?: string;
  /** Kilograms of CO2 that the product saves, and that the usual one causes. */
  carbon?: [saved: number, usual: number];
}

/**
 * `website` and `shipsTo` are independent: a brand can have both, one or neither, as 'Tooth &
 * Nail' shows. `shipsTo` holds country codes of two capital letters, separated by commas, or '*'
 * in place of a list. Some websites have no scheme, one is in capitals and one has a query, so
 * code that reads them must cope with each form.
 */
export interface BrandRanges {
  name: string;
  /**
   * About the brand itself, whereas `text` in a range is about its products. It can be in another
   * language or mix two, as with 'Maison Amande' and 'Nagomi Tofu'.
   */
  text: string;
  /** As its owners write it; without it, the sandbox has a page for the brand. */
  website?: string;
  /** Countries in which the brand's own shop delivers. */
  shipsTo?: string;
  /**
   * Can be empty, as for 'Not Yet Foods', so code that goes through the brands can't count on a
   * first range.
   */
  ranges: Range[];
}

/**
 * In `carbon`, the saved amount is smaller than the usual one in every range here, and the
 * difference is what the product itself causes: 2.4 - 0.8 = 1.6 kilograms for '{x} 70'. Swapped
 * numbers would still compile and make it negative. The last brand tests length: its own name is
 * very long, and its only product takes its whole name from `kinds`.
 */
export const brandRanges: BrandRanges[] = [
  {
    name: 'Cacao Atlas', text: 'One bar for every valley that we have walked through. The number on the front is the share of cocoa; the rest is sugar and manners.', shipsTo: '*',
    ranges: [
      { name: '{x} 70', motif: 'bar', category: 'Chocolate', price: 3, text: 'Cocoa from {x} and cane sugar. Nothing hides behind anything.', kinds: 'Uganda,Tanzania,Madagascar,Ghana,Vietnam,Java,Bali,Fiji,Peru,Bolivia,Belize,Haiti,Ecuador,Grenada', carbon: [0.8, 2.4] },
      { name: '{x} with sea salt', motif: 'bar', category: 'Chocolate', price: 3, text: 'The {x} bar, with flakes of salt on its back.', kinds: 'Uganda,Tanzania,Madagascar,Ghana,Vietnam,Java,Bali,Fiji,Peru,Bolivia,Belize,Haiti', carbon: [0.8, 2.4] },
      { name: '{x} and roasted hazelnuts', motif: 'bar', category: 'Chocolate', price: 3, text: 'Whole hazelnuts from Piedmont in chocolate from {x}.', kinds: 'Uganda,Tanzania,Madagascar,Ghana,Vietnam,Java,Bali,Fiji,Peru,Bolivia', allergens: 'nuts', carbon: [0.7, 2.4] },
      { name: '{x} baking buttons', motif: 'bag', category: 'Chocolate', price: 2, text: 'They melt evenly and rarely reach the cake.', kinds: 'Dark,Extra dark,Oat milk,White,Caramel,Orange,Mint,Espresso,Coconut,Chilli,Ginger', carbon: [0.9, 2.4] },
    ],
  },
  {
    name: 'Sprout Street', text: 'We cook with mung beans because our grandmothers did, and because they scramble.', shipsTo: 'SG,MY,AU,GB',
    ranges: [
      { name: 'Mung bean {x}', motif: 'carton', category: 'Plant-based meat', text: 'Pour, stir, breakfast.', kinds: 'scramble,omelette mix,patties,quiche filling', carbon: [3.1, 4.2] },
      { name: '{x} tempeh', motif: 'bag', category: 'Tempeh & tofu', price: 1, text: 'Not a single soy bean. It works all the same.', kinds: 'Mung bean,Black bean,Red lentil', carbon: [8.8, 10.1] },
    ],
  },
  {
    name: 'Leaf & Kettle', text: 'Loose leaves in paper bags, blended in a garage that smells of Sundays.', website: 'https://leafandkettle.example/', shipsTo: 'GB,FR,DE,IT',
    ranges: [
      { name: '{x} tea', motif: 'bag', category: 'Coffee & tea', text: 'Three minutes. Five if you are brave.', kinds: 'Lemongrass and ginger,Pandan green,Smoky pine,Chrysanthemum,Rose oolong,Roasted rice,Cardamom black,Hibiscus,Mint and liquorice,Lime blossom,Fennel,Buckwheat', carbon: [0.1, 0.4] },
      { name: 'Bottled {x}', motif: 'bottle', category: 'Coffee & tea', text: 'Cold, unsweetened, finished too soon.', kinds: 'barley tea,white peony,iced yuzu,kombucha,rooibos,cascara,mate,lemon verbena', carbon: [0.2, 0.7] },
    ],
  },
  {
    name: 'Almost Dairy', text: 'Cultures, patience and no cow. The fridge hums along.', website: 'www.almostdairy.example', shipsTo: 'US,MX',
    ranges: [
      { name: '{x} yoghurt', motif: 'jar', category: 'Yoghurt', text: 'Thick enough for the spoon to stand.', kinds: 'Coconut and mango,Plain soy,Vanilla almond,Cherry cashew,Lemon curd,Passion fruit', carbon: [1.2, 2.1] },
      { name: '{x} cream cheese', motif: 'jar', category: 'Cheese', price: 3, text: 'For bagels with a future.', kinds: 'Chive,Smoked paprika,Beetroot and horseradish', allergens: 'cashew', carbon: [4.1, 6.2] },
    ],
  },
  {
    name: 'Maison Amande', text: 'Affineurs de noix depuis 2016. Chaque meule repose cinq semaines sur des planches d’épicéa.', shipsTo: 'FR,DE,IT,GB',
    ranges: [{ name: '{x} végétal', motif: 'wheel', category: 'Cheese', price: 4, text: 'À sortir une heure avant les invités.', kinds: 'Camembert,Bleu,Cœur,Crottin,Reblochon', allergens: 'almond,cashew', carbon: [5.9, 8.3] }],
  },
  {
    name: 'Old Mill Oats', text: 'Oats, water and a river that turns the stones.', website: 'oldmill.example/shop',
    ranges: [
      { name: 'Stone-ground {x}', motif: 'carton', category: 'Plant milk', text: 'Shake it. It is only oats and it sinks.', kinds: 'oat drink,oat and hazelnut drink,oat cream,oat custard', allergens: 'oats', carbon: [1.9, 3.2] },
    ],
  },
  {
    name: 'Pantry of the Seven Aunts', text: 'Seven kitchens in Penang, seven opinions on chilli. You get all of them.', shipsTo: 'SG,MY',
    ranges: [{ name: 'Aunt {x}', motif: 'jar', category: 'Sauces & pastes', price: 1, text: 'Two spoons for a family, three for a party.', kinds: 'Mei’s laksa paste,Siti’s rendang paste,Kavitha’s fish-free curry,Lian’s plum sauce,Rosnah’s green sambal,Swee’s black bean sauce,Devi’s lime pickle', carbon: [0.5, 1.2] }],
  },
  {
    name: 'Good Spread', text: 'Nuts, a mill and nothing to declare.', website: 'https://goodspread.example',
    ranges: [{ name: '{x} butter', motif: 'jar', category: 'Spreads', text: 'Stir once, then never let go of the spoon.', kinds: 'Crunchy peanut,Smooth peanut,White almond,Brown almond,Hazelnut,Cashew and vanilla,Pistachio,Pumpkin seed,Sunflower,Sesame and honeybush,Walnut,Pecan,Macadamia,Brazil nut,Coconut,Speculoos,Date and tahini,Cocoa hazelnut,Chestnut,Tiger nut', allergens: 'nuts,peanut', carbon: [1.3, 3.1] }],
  },
  {
    name: 'The Honest Sausage', text: 'Made of peas, smoked over beech, and honest about both.', shipsTo: 'DE,GB',
    ranges: [{ name: '{x}', motif: 'bag', category: 'Plant-based meat', text: 'Hot pan, little oil, six minutes.', kinds: 'Smoked bratwurst,Pea mince,Pulled mushrooms,Breakfast links,Rosemary meatballs,Beer garden salami', allergens: 'mustard', carbon: [6.8, 9] }],
  },
  {
    name: 'Nagomi Tofu', text: '朝いちばんの豆乳だけで固めています。 Pressed before sunrise, gone by noon.', shipsTo: 'JP,SG',
    ranges: [{ name: '{x} tofu', motif: 'carton', category: 'Tempeh & tofu', price: 1, text: 'Eat it today. Tomorrow is fine, but today is better.', kinds: 'Silken,Firm,Black sesame,Edamame,Yuzu,Fried', allergens: 'soy', carbon: [2.2, 2.9] }],
  },
  {
    name: 'Saltwater Soap', text: 'Boiled in small pots by people with very clean hands.', website: 'https://saltwatersoap.example/where-to-find-us?from=label',
    ranges: [
      { name: '{x} soap', motif: 'bar', category: 'Soap & shampoo', text: 'Eighty grams, four weeks of rest, no palm oil.', kinds: 'Seaweed,Oat and lavender,Charcoal,Coffee scrub,Orange and clove' },
      { name: '{x} hand cream', motif: 'tube', category: 'Skin care', text: 'Sinks in before the phone rings.', kinds: 'Calendula,Shea and neroli,Unscented' },
    ],
  },
  {
    name: 'Tooth & Nail', text: 'For everything that grows out of you.',
    ranges: [{ name: '{x}', motif: 'tube', category: 'Teeth', price: 1, text: 'Works. Comes home in paper.', kinds: 'Fennel toothpaste,Clove toothpaste,Children’s strawberry toothpaste,Tooth tabs' }],
  },
  {
    name: 'Second Thread', text: 'We unpick what others throw away and sew it into what you will keep.', shipsTo: '*',
    ranges: [
      { name: '{x} shirt', motif: 'shirt', category: 'Shirts', price: 3, text: 'Cut from hotel linen. Has seen better rooms than we have.', kinds: 'Radish,Aubergine,Artichoke,Plain white,Striped' },
      { name: '{x} bag', motif: 'tote', category: 'Bags', price: 2, text: 'Used to be a sail.', kinds: 'Market,Bicycle,Weekend,Lunch' },
    ],
  },
  {
    name: 'Clean Slate', text: 'Soda, vinegar, citrus. Your grandmother nods.', website: 'cleanslate.example',
    ranges: [{ name: '{x}', motif: 'bottle', category: 'Cleaning', price: 1, text: 'For kitchens in which something happens.', kinds: 'Dish soap refill,Glass vinegar,Oven paste,Laundry soda,Floor soap with pine' }],
  },
  {
    name: 'Keepwell', text: 'Boxes, jars and cloths that end the life of cling film.', shipsTo: 'SG,US,GB,AU',
    ranges: [{ name: '{x}', motif: 'jar', category: 'Storage', text: 'Outlives its first five lids.', kinds: 'Glass lunch box,Bread cloth,Silicone lid set,Steel tiffin,Fermenting jar' }],
  },
  {
    name: 'Sow Slow', text: 'Young plants with short stories and long summers ahead of them.', shipsTo: 'SG,GB,DE,FR',
    ranges: [{ name: '{x} seedling', motif: 'plant', category: 'Plants & seeds', price: 1, text: 'Comes in a paper pot. Plant the pot as well.', kinds: 'Balcony tomato,Window basil,Little chilli,Climbing bean,Wild strawberry,Lemon thyme' }],
  },
  { name: 'Not Yet Foods', text: 'Our first product is still in the oven. Follow us and you will smell it first.', ranges: [] },
  {
    name: 'The Very Small Company of Mostly Organic Jams, Jellies, Marmalades and One Chutney from Lower Wallop', text: '', website: 'HTTP://WWW.LOWERWALLOP.EXAMPLE',
    ranges: [{ name: '{x}', motif: 'jar', category: 'Spreads', text: '', kinds: 'Slow-cooked heritage tomato and ancho chilli chutney with black onion seeds and a surprisingly long finish' }],
  },
];
