import type { TextKey } from '@/i18n/textKeys';

/** What could not be added, with what is shown and what is reported of it. */
const steps = {
  dish: { message: 'post.unsent.dish', report: 'Error creating new dish when posting a review' },
  brand: { message: 'post.unsent.brand', report: 'Error creating new brand when posting a review' },
  product: { message: 'post.unsent.product', report: 'Error creating new product when posting a review' },
  continueToPostReview: { message: undefined, report: 'Error posting review' },
} as const satisfies Record<string, { message?: TextKey; report: string }>;

export type Step = keyof typeof steps;

/** A post that did not get out. */
export class PostFailure extends Error {
  constructor(
    readonly step: Step,
    readonly reason: unknown,
  ) {
    super(steps[step].report);
  }

  get text(): TextKey | undefined {
    return steps[this.step].message;
  }
}

/** Names the step at which a post has failed. */
export const atStep = <Result>(step: Step, work: Promise<Result>): Promise<Result> =>
  work.catch((reason: unknown) => {
    throw new PostFailure(step, reason);
  });
