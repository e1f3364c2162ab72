import { createAction, createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { LOG_OUT } from '../auth/actionTypes';

interface StoreFrontFormState {
  backdrop: {
    /** The address of the picture, which is saved together with the form. */
    path: string;
    isUploading: boolean;
    error: boolean;
  };
}

const initialState: StoreFrontFormState = { backdrop: { path: '', isUploading: false, error: false } };

/** The steps of the thunk `uploadBackdrop`, which the state cannot import. */
const uploading = createAction('storefront/uploadBackdrop/pending');
const uploaded = createAction<string>('storefront/uploadBackdrop/fulfilled');
const notUploaded = createAction('storefront/uploadBackdrop/rejected');

const storeFrontFormSlice = createSlice({
  name: 'storefrontForm',
  initialState,
  reducers: {
    setBackdropImage({ backdrop }, { payload }: PayloadAction<string>) {
      backdrop.path = payload;
    },
    setBackdropErrorToInitialState({ backdrop }) {
      backdrop.error = false;
    },
  },
  extraReducers: (builder) => {
    builder
      .addCase(uploading, ({ backdrop }) => {
        backdrop.isUploading = true;
      })
      .addCase(uploaded, ({ backdrop }, { payload }) => {
        backdrop.isUploading = false;
        backdrop.path = payload;
      })
      .addCase(notUploaded, ({ backdrop }) => {
        if (backdrop.isUploading) backdrop.error = true;
        backdrop.isUploading = false;
      })
      .addCase(LOG_OUT, ({ backdrop }) => {
        // A log-out ends the upload. That is no failure, so `notUploaded` then reports none.
        backdrop.isUploading = false;
      });
  },
});

export const { setBackdropImage, setBackdropErrorToInitialState } = storeFrontFormSlice.actions;
export const storeFrontFormReducer = storeFrontFormSlice.reducer;
