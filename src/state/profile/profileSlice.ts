/*
 * Keeps a single loading flag in a slice, and exports the action that sets it together with the
 * reducer.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

interface ProfileState {
  /** An invitation link is being made. */
  showReferralLinkLoading: boolean;
}

const initialState: ProfileState = { showReferralLinkLoading: false };

const profileSlice = createSlice({
  name: 'profile',
  initialState,
  reducers: {
    setShowReferralLinkLoading(state, { payload }: PayloadAction<boolean>) {
      // Redux Toolkit passes a draft, so this assignment does not mutate the stored state.
      state.showReferralLinkLoading = payload;
    },
  },
});

export const { setShowReferralLinkLoading } = profileSlice.actions;
export const profileReducer = profileSlice.reducer;
