/*
 * Answers the app's GraphQL requests without a GraphQL engine. The operation's name is cut out of
 * the query text and looked up in a table of functions, which get the world, the variables and the
 * request. The fields selected in the query are not read, so each operation decides the shape of
 * its own answer.
 */
import { Refusal } from '../frame/Refusal';
import { type SandboxApp, type SandboxContext, viewerOf } from '../frame/viewer';
import { reviewRecord } from '../records/reviews';
import { perDollar } from '../world/rates';
import type { World } from '../world/World';

interface Variables {
  id?: string;
  input?: { text?: string; target?: string };
  currencyPair?: { from?: string; to?: string };
}

/** The app's GraphQL operations, by name. */
const operations: Record<string, (world: World, variables: Variables, c: SandboxContext) => unknown> = {
  getTranslation({ translations }, { input }) {
    const { text = '', target = 'en' } = input ?? {};
    // Stored translations are used for English only. Other texts come back marked with the target
    // language in its own words: "Hi" for "de" gives "[Deutsch] Hi".
    const known = target === 'en' ? translations.get(text) : undefined;
    const language = new Intl.DisplayNames([target], { type: 'language' }).of(target);
    return { translation: { text: known ?? `[${language}] ${text}` } };
  },

  getExchangeRates({ clock }, { currencyPair }) {
    const { from = '', to = '' } = currencyPair ?? {};
    const [fromRate, toRate] = [perDollar[from], perDollar[to]];
    if (!fromRate || !toRate) throw new Refusal(400, `No rate is known from ${from} to ${to}`);
    // Both rates count from the dollar, so their quotient leads from one currency to the other:
    // 0.8 and 1.6 give 2.
    const value = toRate / fromRate;
    return {
      exchangeRate: { __typename: 'ExchangeRate', value, values: [{ createdAt: clock.iso(), value }] },
    };
  },

  getReview(world, { id }, c) {
    const review = world.reviews.get(id);
    if (!review) return { review: null };
    const { _id, text, images, comments } = reviewRecord(world, review, viewerOf(c));
    return { review: { __typename: 'Review', id: _id, text, images, comments } };
  },
};

export function register(app: SandboxApp, world: World): void {
  app.post('/api/graphql', async (c) => {
    const { query = '', variables = {} } = await c.req.json();
    // Only a named query matches. A mutation or a query without a name gives '', which is refused
    // as unknown.
    const name = /query\s+(\w+)/.exec(query)?.[1] ?? '';
    // The own-property check keeps a name such as "constructor" from finding something inherited
    // from Object.
    const operation = Object.hasOwn(operations, name) ? operations[name] : undefined;
    try {
      if (!operation) throw new Refusal(400, `Unknown operation "${name}"`);
      // The result is not awaited, so operations have to be synchronous. A promise would also
      // carry its refusal past this catch.
      return c.json({ data: operation(world, variables, c) });
    } catch (error) {
      // GraphQL reports errors with status 200.
      if (error instanceof Refusal) return c.json({ data: null, errors: [{ message: error.message }] });
      throw error;
    }
  });
}
