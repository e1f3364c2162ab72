/**
 * Holds GraphQL queries as text, with the values left to `$` variables. An exchange rate can be
 * answered in two shapes, a single `value` or a list of `values` with their times, and
 * `__typename` tells which one came.
 */
export const GetExchangeRatesDocument = `
  query getExchangeRates($currencyPair: CurrencyPair!) {
    exchangeRate(currencyPair: $currencyPair) {
      __typename
      ... on ExchangeRate {
        value
      }
      ... on ExchangeRates {
        values {
          createdAt
          value
        }
      }
    }
  }
`;

export const GetReviewDocument = `
  query getReview($id: String!) {
    review(id: $id) {
      __typename
      comments
      id
      images
      text
    }
  }
`;

export const GetTranslationDocument = `
  query getTranslation($input: TranslationInput!) {
    translation(input: $input) {
      text
    }
  }
`;

/** Kept for later: so far, users are read through the REST interface. */
export const GetUserDocument = `
  query getUser($id: String!) {
    user(id: $id) {
      __typename
      id
      username
      email
      avatar
      homeCountryCode
      partner
      streamId
    }
  }
`;
