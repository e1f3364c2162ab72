import { type Body, bodyOf, oneOf, platformIn, recordIn, textIn } from './body';
import { Refusal } from './Refusal';
import type { SandboxContext } from './viewer';

const priceLevels = ['$', '$$', '$$$', '$$$$'] as const;

export type Answers = ReturnType<typeof answersIn>;

/** A member's answers about a business. Unanswered questions are not sent. */
export function answersIn(sent: Body, friendlinessField = 'friendliness') {
  for (const field of ['feedback', 'retailer']) textIn(sent, field);
  const { tags = [] } = sent;
  if (!Array.isArray(tags) || tags.length > 3) throw new Refusal(400, 'There are three cuisines at most');
  return {
    price: 'price' in sent ? oneOf(sent, 'price', priceLevels) : undefined,
    isPoked: 'isPoked' in sent && oneOf(sent, 'isPoked', [true]),
    /** 0 unfriendly, 1 friendly, 2 very friendly. */
    friendliness: friendlinessField in sent ? oneOf(sent, friendlinessField, [0, 1, 2]) : undefined,
    /** Cuisines, by title or as whole records. */
    tags: tags as (string | { title: string })[],
  };
}

/** The answers to the questions after a review. */
export async function providedInfoIn(c: SandboxContext): Promise<Answers> {
  const body = await bodyOf(c);
  platformIn(body);
  oneOf(body, 'source', ['review']);
  const sent = recordIn(body, 'providedInfo') ?? {};
  if (Object.keys(sent).length === 0) throw new Refusal(400, 'Nothing was answered');
  return answersIn(sent);
}
