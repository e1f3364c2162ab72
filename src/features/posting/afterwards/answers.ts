import type { CategoryRecord } from '@/state/records/category';

/** The answers about a restaurant or brand after a review. */
export interface Answers {
  feedback: string;
  price: string;
  /** Whether the member asks the business for more vegan options. */
  isPoked: boolean;
  /** The cuisines of a restaurant. */
  tags: CategoryRecord[];
  /** How vegan-friendly a restaurant is, from 0 to 2. */
  friendliness: number;
  /** Where a product was bought. */
  retailer: string;
}

export type Change = { [Field in keyof Answers]: { category: Field; value: Answers[Field] } }[keyof Answers];

/** The given answers in the server's format, or undefined if there are none. */
export function givenAnswers({ feedback, price, isPoked, tags, friendliness, retailer }: Partial<Answers>) {
  const others = {
    ...(price && { price }),
    ...(isPoked && { isPoked }),
    ...(tags?.length && { tags }),
    ...(friendliness !== undefined && { friendliness }),
    ...(retailer && { retailer }),
  };
  if (!feedback?.trim() && Object.keys(others).length === 0) return undefined;
  return { ...(feedback && { feedback: feedback.trim() }), ...others };
}
