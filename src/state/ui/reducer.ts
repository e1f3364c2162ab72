import { combineReducers, createAction, createReducer } from '@reduxjs/toolkit';

interface DisplayModal {
  show: boolean;
  /** Absent if the screen that shows the message has a text for it. */
  body?: string;
}

export const displayModalAction = createAction<DisplayModal, 'ui/displayModal'>('ui/displayModal');

const hidden: DisplayModal = { show: false, body: '' };

/** The one message that covers the whole app. */
const displayModal = createReducer(hidden, (builder) => {
  builder.addCase(displayModalAction, (_, { payload: { show, body } }) => ({ show, body }));
});

export const uiReducer = combineReducers({ displayModal });
