/*
 * Sets up a test of one posting step: robin is logged in, the store gets a country, the categories
 * and a draft, and the step is rendered over "Home". The store is filled first, so that the step
 * finds its data on the first render. The returned functions read the store and the navigation at
 * the time of the call. `settle` needs Jest's fake timers.
 */
import { StackActions } from '@react-navigation/native';
import { act } from '@testing-library/react-native';

import { Cuisines } from '@/features/posting/cuisines/Cuisines';
import { AddRestaurantModal } from '@/features/posting/askForRestaurant/AddRestaurantModal';
import { Step2SelectItem } from '@/features/posting/item/Step2SelectItem';
import { NewBrandModal } from '@/features/posting/newItem/NewBrandModal';
import { NewDishModal } from '@/features/posting/newItem/NewDishModal';
import { NewProductModal } from '@/features/posting/newItem/NewProductModal';
import { Step1SelectSource } from '@/features/posting/source/Step1SelectSource';
import { services } from '@/services/services';
import type { ReviewDraft } from '@/state/reviews/post';
import { makeStore } from '@/state/store';

import { logIn } from './logIn';
import { renderOverHome } from './renderOverHome';
import { startSandbox } from './startSandbox';

const screens = {
  AddRestaurantModal,
  Cuisines,
  NewBrandModal,
  NewDishModal,
  NewProductModal,
  Step1SelectSource,
  Step2SelectItem,
};

/** Moves the time on in small steps, so that components can render one answer and send their next request. */
export async function settle(milliseconds = 600): Promise<void> {
  // Rounds up to a multiple of 50: for 120 it takes three steps, which is 150 ms.
  for (let passed = 0; passed < milliseconds; passed += 50) await act(() => jest.advanceTimersByTimeAsync(50));
}

interface Step {
  name: keyof typeof screens;
  params?: object;
  draft?: Partial<Omit<ReviewDraft, 'type'>> & { type?: 'dish' | 'product' };
  server?: ReturnType<typeof startSandbox>;
}

/**
 * Opens one of the steps in which robin chooses what a review is about. The screen after them, `ReviewHub`, stays
 * empty.
 */
export async function openReviewStep({ name, params, draft = {}, server = startSandbox() }: Step) {
  const store = makeStore();
  logIn(server, store);
  store.dispatch({ type: 'CHANGE_COUNTRY_CODE', countryCode: 'SG', key: 'postReview' });
  await store.dispatch(services.categories.fetchCategories());
  // Each field of the draft is dispatched by itself, with its key as the `category`; an empty
  // draft changes nothing.
  for (const [category, value] of Object.entries(draft)) store.dispatch({ type: 'UPDATE_POST_FIELD', category, value });
  const navigation = renderOverHome({ name, params, screens, others: ['ReviewHub', 'Step0TypeOrOnboarding'], store });
  return {
    server,
    store,
    draft: () => store.getState().reviews.post,
    // Leaves out "Home", the bottom route: just after `Cuisines` was opened this gives
    // ["Cuisines"].
    routes: () =>
      navigation
        .getRootState()
        ?.routes.map((route) => route.name)
        .slice(1),
    // This `act` is synchronous, so work that waits for a timer or an answer still needs a
    // `settle` afterwards.
    goBack: () => act(() => navigation.goBack()),
    push: (step: Step['name']) => act(() => navigation.dispatch(StackActions.push(step))),
  };
}
