/*
 * Supplies the wording for sales posts: a fixed stock of items on offer, plus general remarks that
 * a seller might add. The items are built once, when the module loads, by small builders that each
 * carry one category, so a row in the list holds just what differs from its neighbours. The
 * remarks in `reasons` are kept apart and are not tied to an item or a category, so a new one has
 * to read well beside a jar of jam as well as a raincoat. Nothing here picks or combines; that is
 * left to the importing code.
 */
import type { Motif } from '../../media/drawPicture';

/**
 * One item for sale, without a seller, an id or a date, so the same item can be used for whoever
 * posts it.
 */
export interface Thing {
  title: string;
  motif: Motif;
  /** "food", "homeGarden", "fashion", "booksArt" or "beautyCare". */
  category: string;
  /** In US dollars. */
  price: number;
  /**
   * The seller's own words, in the first person where a person appears. Each text ends with a full
   * stop, so another sentence can follow it directly.
   */
  text: string;
}

/**
 * Takes the category first and returns a builder that remembers it. `thing('food')` called with
 * 'Plum jam, small batch', 'jar', 5 and a text gives an object with category 'food', motif 'jar'
 * and price 5. The category is a plain string, so the compiler does not notice a misspelt one.
 */
const thing = (category: string) => (title: string, motif: Motif, price: number, text: string): Thing => ({ title, motif, category, price, text });
/**
 * Names and categories are paired by position alone. All five builders have the same type, so
 * swapping two on one side only would still compile and put every item of both groups in the wrong
 * category.
 */
const [food, home, fashion, books, care] = [thing('food'), thing('homeGarden'), thing('fashion'), thing('booksArt'), thing('beautyCare')];

/**
 * The motif follows what the item looks like, not its category: 'jar' appears under food, home and
 * care, and the trousers use 'shirt'. Importers share these objects, so changing one changes it
 * for all of them.
 */
export const things: Thing[] = [
  food('Plum jam, small batch', 'jar', 5, 'Eleven jars from one tree and one very long evening.'),
  food('Kimchi without the fish', 'jar', 7, 'Two weeks old and getting wilder every day.'),
  food('Chilli oil, medium brave', 'bottle', 8, 'Crunchy, red and good on everything but ice cream. Maybe on ice cream.'),
  food('Rye sourdough starter', 'jar', 3, 'Nine years old, easy-going, answers to Gunther.'),
  food('Granola for a week', 'bag', 6, 'Oats, pecans, maple, a little sea salt. It rarely lasts a week.'),
  food('Dried apple rings', 'bag', 4, 'From the old tree behind our shed, dried above the stove.'),
  food('Peanut sauce', 'jar', 5, 'My mother’s recipe, my elbow grease.'),
  food('Kombucha with ginger', 'bottle', 4, 'Fizzy enough to greet you when you open it.'),
  food('Cashew fudge', 'bar', 6, 'Cut by hand, so you may get a big piece. Or two small ones.'),
  home('Snake plant, indestructible', 'plant', 12, 'Survived two moves, one toddler and me.'),
  home('Tomato seedlings', 'plant', 2, 'I sowed for six people and I am one.'),
  home('Jade plant in a teapot', 'plant', 9, 'The teapot has lost its lid and found a purpose.'),
  home('Wooden salad bowl', 'salad', 14, 'Olive wood, oiled last week, with one little crack that tells a story.'),
  home('Enamel soup pot', 'curry', 18, 'Big enough for a street party, too big for my new cupboard.'),
  home('Six jam jars with lids', 'jar', 3, 'Clean, dry and ready for whatever you are hoarding.'),
  home('Cake stand', 'cake', 11, 'Makes even a bought muffin look important.'),
  home('Bread box', 'toast', 16, 'Keeps a loaf happy for four days. Longer is not needed here.'),
  home('Hand-thrown noodle bowls', 'noodles', 22, 'A pair of them. Slightly different, like all good couples.'),
  home('Watering can, slightly dented', 'garden', 7, 'Leaks only if you fill it to the top.'),
  home('Macramé plant hanger', 'plant', 10, 'Knotted during a very long series.'),
  fashion('Denim jacket, patched', 'shirt', 24, 'Elbows repaired with a tablecloth. It gets better every year.'),
  fashion('Festival shirt', 'shirt', 9, 'Shrunk by one size, or I have grown by one.'),
  fashion('Knitted vest', 'shirt', 19, 'Made of plant fibres and patience. Fits people who like porches.'),
  fashion('Weekend bag', 'tote', 28, 'Holds two days of clothes or one day of books.'),
  fashion('Tote with pockets', 'tote', 8, 'Somebody finally thought of the keys.'),
  fashion('Raincoat, yellow', 'shirt', 21, 'You will be seen. You will be dry. You will be hugged by children.'),
  fashion('Linen trousers', 'shirt', 17, 'Cool in summer and honest about gravity.'),
  fashion('Upcycled bike-tube belt', 'bag', 13, 'It has been to the sea and back, first under a bicycle, now around a waist.'),
  books('Beans: a love story', 'book', 6, 'Sixty recipes, with stains on the good ones.'),
  books('Field guide to weeds you can eat', 'book', 9, 'I am still alive, so it must be right.'),
  books('Print: the market in the morning', 'market', 15, 'My own drawing, on recycled paper, signed on the back.'),
  books('Print: low tide', 'sea', 15, 'Drawn on a cold beach with warm tea. Comes without a frame.'),
  books('A year of soups', 'book', 7, 'One for each week, and two for the weeks with a cold.'),
  books('Children’s book about a brave leek', 'book', 5, 'We know it by heart. It is time for somebody else to know it by heart.'),
  books('Watercolour set, half used', 'garden', 8, 'All the greens are gone, I paint gardens. The reds are like new.'),
  care('Oat and honeybush soap', 'bar', 4, 'Cold-pressed, four weeks old, no bees involved.'),
  care('Lip balm with cocoa', 'tube', 3, 'Tastes better than it should.'),
  care('Beard oil, pine', 'bottle', 9, 'My beard is gone, the bottle is full.'),
  care('Bath salts with lavender', 'jar', 6, 'From my window box to your bathtub.'),
  care('Rice bran scrub', 'jar', 7, 'Two ingredients, no nonsense, soft knees.'),
];

/** Why somebody sells a thing, and how to get it. */
export const reasons = [
  'Smoke-free home, cat-free box.',
  'Pick-up is easiest, I am in most evenings.',
  'First come, first served.',
  'I would rather see it used than dusty.',
  'A part of it goes to a good cause, you choose which one.',
  'Happy to swap for something that I can eat.',
  'We are moving and it does not want to come along.',
  'Packed in whatever box I find, no new plastic.',
  'Ask me anything.',
  'Please take it before I change my mind.',
  'Can bring it to the market on Sunday.',
  'Good karma included.',
  'The more you take, the happier my flatmates.',
];
