import { NavigationService } from '@/navigation/NavigationService';
import type { RouteName } from '@/navigation/routes';
import * as types from '@/state/reviews/actionTypes';
import type { RootState } from '@/state/types';

import { isInForm } from '../openForms';
import { isInDraft, type Run } from './draft';
import type { DraftName } from './outgoingPost';

interface Form {
  route: RouteName;
  /** The screens that lead to the form. For some members, `CreatePost` shows the listing form itself. */
  steps: readonly RouteName[];
  open: () => void;
  clear: { type: 'CLEAR_POST_STATE' | 'CLEAR_GENERAL_POST' | 'CLEAR_LISTING' | 'CANCEL_EDIT_REVIEW' };
}

/** Where each draft is written, and what empties it. */
export const forms: Record<DraftName, Form> = {
  post: {
    route: 'ReviewHub',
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
    route: 'SalesPostFormModal',
    steps: ['CreatePost'],
    open: () => NavigationService.navigate({ name: 'SalesPostFormModal' }),
    clear: { type: types.CLEAR_LISTING },
  },
  edit: {
    route: 'EditReviewModal',
    steps: [],
    open: () => NavigationService.navigate({ name: 'EditReviewStack' }),
    clear: { type: types.CANCEL_EDIT_REVIEW },
  },
};

/**
 * Whether a post is open in a form, perhaps below other screens, or on one of the screens that lead there. `isInForm`
 * knows the posts in the forms that share a draft, even while the draft holds another one.
 */
export const isOpen = (state: RootState, post: Pick<Run, 'draftName' | 'key'>): boolean => {
  const { route, steps } = forms[post.draftName];
  const isFormOpen = () => [route, ...steps].some(NavigationService.isOpen);
  return isInForm(post.key) || (isInDraft(state, post) && isFormOpen());
};

export const isInFront = (...routes: RouteName[]): boolean =>
  (routes as (string | null)[]).includes(NavigationService.getRouteName());
