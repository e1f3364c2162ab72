import { NavigationService } from '@/navigation/NavigationService';
import { ROUTE_NAMES, type RouteName } from '@/navigation/routes';
import * as types from '@/state/reviews/actionTypes';
import type { RootState } from '@/state/types';

import { isInForm } from '../openForms';
import { isInDraft, type Run } from './draft';
import type { DraftName } from './outgoingPost';

interface Form {
  route: RouteName;
  /** The screens that lead to the form, or show it in their own place. */
  steps: readonly RouteName[];
  open: () => void;
  clear: { type: 'CLEAR_POST_STATE' | 'CLEAR_GENERAL_POST' | 'CLEAR_LISTING' | 'CANCEL_EDIT_REVIEW' };
}

/** Where each draft is written, and what empties it. */
export const forms: Record<DraftName, Form> = {
  post: {
    route: ROUTE_NAMES.REVIEW_HUB,
    steps: ['AddPhotos', 'Step1SelectSource', 'Step2SelectItem'],
    open: () =>
      NavigationService.navigate({
        name: 'PostStack',
        params: { screen: 'ReviewHub', params: { returnToPreviousScreen: true } },
      }),
    clear: { type: types.CLEAR_POST_STATE },
  },
  general: {
    route: 'GeneralPostFormModal',
    steps: [],
    open: () => NavigationService.navigate({ name: 'GeneralPostStack' }),
    clear: { type: types.CLEAR_GENERAL_POST },
  },
  sales: {
    route: ROUTE_NAMES.LISTING_FORM,
    steps: ['CreatePost'],
    open: () => NavigationService.navigate({ name: ROUTE_NAMES.LISTING_FORM }),
    clear: { type: types.CLEAR_LISTING },
  },
  edit: {
    route: ROUTE_NAMES.EDIT_REVIEW_MODAL,
    steps: [],
    open: () => NavigationService.navigate({ name: 'EditReviewStack' }),
    clear: { type: types.CANCEL_EDIT_REVIEW },
  },
};

/** Whether a post is open in a form, perhaps below other screens, or on one of the screens that lead there. */
export const isOpen = (state: RootState, { draftName, key }: Pick<Run, 'draftName' | 'key'>): boolean => {
  const { route, steps } = forms[draftName];
  return isInForm(key) || (isInDraft(state, { draftName, key }) && [route, ...steps].some(NavigationService.isOpen));
};

export const isInFront = (...routes: RouteName[]): boolean =>
  (routes as (string | null)[]).includes(NavigationService.getRouteName());
