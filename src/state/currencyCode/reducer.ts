import { UPDATE_CURRENCY, USE_DEFAULT_CURRENCY } from '@/state/app/actionTypes';

export type CurrencyCodeAction =
  { type: typeof UPDATE_CURRENCY; currencyCode?: string } | { type: typeof USE_DEFAULT_CURRENCY };

interface CurrencyCodeState {
  /** ISO 4217; undefined if the currency of the member's country is unknown. */
  currencyCode?: string;
  fetched: boolean;
}

const initialState: CurrencyCodeState = { currencyCode: 'USD', fetched: false };

/** The currency in which prices are shown. */
export function currencyCodeReducer(state = initialState, action: CurrencyCodeAction): CurrencyCodeState {
  switch (action.type) {
    case UPDATE_CURRENCY:
      return { currencyCode: action.currencyCode, fetched: true };
    case USE_DEFAULT_CURRENCY:
      return { currencyCode: 'USD', fetched: true };
    default:
      return state;
  }
}
