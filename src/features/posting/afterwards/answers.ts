import type { CategoryRecord } from '@/state/records/category';

/** What a member may tell of the business after a review. */
export interface Answers {
  feedback: string;
  price: string;
  isPoked: boolean;
  /** The kitchens of a restaurant. */
  tags: CategoryRecord[];
  /** 0 to 2, of a restaurant. */
  friendliness: number;
  /** Where a product was bought. */
  retailer: string;
}

export type Change = { [Field in keyof Answers]: { category: Field; value: Answers[Field] } }[keyof Answers];

/** As the server wants them: only what was answered, and nothing at all where that is nothing. */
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
