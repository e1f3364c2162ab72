import { CLEAR_IMPRESSIONS, CREATE_IMPRESSION } from './actionTypes';

/** A piece of content that was on the user's screen, with the ids of the records that it showed. */
export interface Impression {
  recordedAt: string;
  screen: string;
  platform: 'mobile';
  viewerId?: string;
  [entityId: `${string}Id`]: string | undefined;
}

export type ImpressionsAction =
  | { type: typeof CREATE_IMPRESSION; data: Impression }
  /** `data`: the impressions that have been stored. Without it, all are cleared. */
  | { type: typeof CLEAR_IMPRESSIONS; data?: Impression[] };

interface ImpressionsState {
  impressions: Impression[];
}

/** Ten are stored at a time. A longer list means that storing fails, and then it must not grow for ever. */
const limit = 100;

const initialState: ImpressionsState = { impressions: [] };

/** Impressions that have not been stored yet. */
export function buffer(state: ImpressionsState = initialState, action: ImpressionsAction): ImpressionsState {
  switch (action.type) {
    case CREATE_IMPRESSION:
      return state.impressions.length < limit ? { impressions: [...state.impressions, action.data] } : state;
    case CLEAR_IMPRESSIONS: {
      const { data } = action;
      return data ? { impressions: state.impressions.filter((one) => !data.includes(one)) } : initialState;
    }
    default:
      return state;
  }
}
