import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

interface BlockContentState {
  /** Ids of the reviews and posts that are hidden on this phone. */
  blockedReviews: string[];
}

const initialState: BlockContentState = { blockedReviews: [] };

const blockContentSlice = createSlice({
  name: 'blockContent',
  initialState,
  reducers: {
    /** The payload comes from the phone's storage, where it may have been damaged. */
    setBlockedReviews(state, { payload }: PayloadAction<string[]>) {
      state.blockedReviews = Array.isArray(payload) ? payload : [];
    },
    blockReview(state, { payload }: PayloadAction<string>) {
      state.blockedReviews.push(payload);
    },
  },
});

export const { setBlockedReviews, blockReview } = blockContentSlice.actions;
export const blockContentReducer = blockContentSlice.reducer;
