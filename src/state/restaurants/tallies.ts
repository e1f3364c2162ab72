/*
 * Adds one member's answers to the categories and to the price and friendliness tallies of a
 * restaurant. The exported withAnswers hands each answer to a helper, which returns a new tally,
 * or the old one if the answer matches no level. Nothing is changed in place, so the restaurant
 * that was passed in keeps its values.
 */
import type { CategoryRecord } from '../records/category';
import type { FriendlinessTally, PriceTally, RestaurantRecord } from '../records/restaurant';

/** A member's answers about a place, without the questions that they have skipped. */
export interface RestaurantAnswers {
  /** "$" to "$$$$". */
  price?: string;
  /** Cuisines: one form gives their titles, the other the whole records. */
  tags?: (string | CategoryRecord)[];
  /** 0 unfriendly, 1 friendly, 2 very friendly. */
  friendliness?: number;
}

type Tallies = Pick<RestaurantRecord, 'categories' | 'price' | 'friendliness'>;

const priceLevels = [1, 2, 3, 4] as const;
const noPrices: PriceTally = { 1: 0, 2: 0, 3: 0, 4: 0, count: 0, total: 0 };

function withPrice(tally: PriceTally | undefined, answer: unknown): PriceTally | undefined {
  // The level is the length of the text: "$$$" gives 3, and a text of five characters gives none.
  const voted = typeof answer === 'string' ? priceLevels.find((level) => level === answer.length) : undefined;
  if (!voted) return tally;
  // The copy keeps the increments below out of the old tally and the shared zeros. Spreading an
  // undefined tally adds nothing, so a first vote starts from zero.
  const votes = { ...noPrices, ...tally };
  votes[voted] += 1;
  votes.count += 1;
  votes.total = priceLevels.reduce((sum, level) => sum + level * votes[level], 0);
  return { ...votes, average: votes.total / votes.count };
}

const friendlinessLevels = ['not', 'quite', 'very'] as const;
const noFriendliness: FriendlinessTally = { not: 0, quite: 0, very: 0 };

function withFriendliness(
  tally: FriendlinessTally | undefined,
  answer: number | undefined,
): FriendlinessTally | undefined {
  // An answer of 0 is valid and means the first level, so only a missing one becomes -1, an index
  // without a level.
  const voted = friendlinessLevels[answer ?? -1];
  if (!voted) return tally;
  const votes = { ...noFriendliness, ...tally };
  votes[voted] += 1;
  const { not, quite, very } = votes;
  const total = not + quite + very;
  // The vote just added makes total at least 1, so this does not divide by zero. One "not" and one
  // "very" give (0 + 2) / 2 = 1.
  return { ...votes, total, average: (quite + 2 * very) / total };
}

const titleOf = (cuisine: unknown): unknown =>
  typeof cuisine === 'object' && cuisine && 'title' in cuisine ? cuisine.title : cuisine;

const titlesOf = (cuisines: unknown[]): string[] => cuisines.map(titleOf).filter((title) => typeof title === 'string');

/** Counts a member's answers at once, as the server will. */
export const withAnswers = <Restaurant extends Tallies>(
  restaurant: Restaurant,
  { tags, price, friendliness }: RestaurantAnswers,
): Restaurant => ({
  ...restaurant,
  categories: tags ? [...(restaurant.categories ?? []), ...titlesOf(tags)] : restaurant.categories,
  price: withPrice(restaurant.price, price),
  friendliness: withFriendliness(restaurant.friendliness, friendliness),
});
