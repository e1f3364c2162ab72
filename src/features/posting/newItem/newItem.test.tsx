/*
 * Runs the forms for new brands, dishes and products against a sandbox server, starting from a
 * review step with a prepared draft. The tests type and press as a person would, then check the
 * draft, the visible messages and the open routes. `press` waits for the app to settle, whereas a
 * bare `fireEvent` does not, which matters wherever two presses must follow each other directly.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { brandRecord, productRecord } from '@sandbox/records/goods';
import { restaurantRecord } from '@sandbox/records/places';
import { openReviewStep, settle } from '@test/openReviewStep';
import { startSandbox } from '@test/startSandbox';

import { subjectOf } from '@/services/post/subject';
import { getLatestHistory } from '@/tracking/analytics';

import { updatePostProduct } from '../shared/choose';

// Delays in the app then pass without real waiting.
jest.useFakeTimers();

/**
 * A function, because the field has to be looked up again after each change of screen.
 */
const name = () => screen.getByLabelText('What is it called?');
const press = async (label: string | RegExp) => {
  fireEvent.press(screen.getByRole('button', { name: label }));
  await settle();
};
/**
 * Matches by the common ending of the error texts. It uses `queryAllByText`, so no message gives
 * an empty array and not a failure.
 */
const messages = () => screen.queryAllByText(/ is required$/).map(({ props }) => props.children as string);

test('a new dish needs a name, which is stored without the spaces around it', async () => {
  const server = startSandbox();
  const restaurant = restaurantRecord(server.world, server.world.restaurants.named('Green Fork'));
  const { draft, routes } = await openReviewStep({
    name: 'Step2SelectItem',
    server,
    draft: { type: 'dish', restaurant },
  });
  await settle();
  await press('Review a new plant-based dish');
  // Three spaces are no name, as the text is trimmed before it is judged.
  fireEvent.changeText(name(), '   ');
  await press('Add dish');
  expect(messages()).toEqual(['A name is required']);

  // Upper case still finds a dish, since both sides are compared in lower case: "cauli" is part of
  // "charred cauliflower bowl".
  fireEvent.changeText(name(), 'CAULI');
  expect(messages()).toEqual([]);
  expect(screen.getByText('Did you mean:')).toBeOnTheScreen();
  fireEvent.changeText(name(), ' Smoked carrot ');
  expect(screen.queryByText('Did you mean:')).toBeNull();
  const add = screen.getByRole('button', { name: 'Add dish' });
  fireEvent.press(add);
  // The second press comes before the app has settled. It must not add another review hub or
  // another event, which the checks on the routes and the history below confirm.
  fireEvent.press(add);
  await settle();
  expect(draft()).toMatchObject({ restaurant, dish: { name: 'Smoked carrot', vegType: 'vegan' } });
  // An id would mean an existing dish.
  expect(draft().dish).not.toHaveProperty('_id');
  expect(routes()).toEqual(['Step2SelectItem', 'NewDishModal', 'ReviewHub']);
  expect(
    getLatestHistory().filter(({ event }) => event === 'post_new_dish_action_submit-new-dish-button-pressed'),
  ).toHaveLength(1);
});

test('a suggested existing dish can be chosen instead of a new one', async () => {
  const server = startSandbox();
  const restaurant = restaurantRecord(server.world, server.world.restaurants.named('Green Fork'));
  const { draft } = await openReviewStep({ name: 'Step2SelectItem', server, draft: { type: 'dish', restaurant } });
  await settle();
  await press('Review a new plant-based dish');
  fireEvent.changeText(name(), 'cauli');
  const [dish] = server.world.dishes.filter(({ name: known }) => known === 'Charred cauliflower bowl');
  // The selection screen underneath can list the same dish, so the last match is taken.
  fireEvent.press(screen.getAllByRole('button', { name: /Charred cauliflower bowl/i }).at(-1)!);
  expect(draft().dish?._id).toBe(dish!._id);
});

test('a new brand needs a name and a category, and its first product all levels of a category', async () => {
  const { draft, routes, server } = await openReviewStep({
    name: 'NewBrandModal',
    params: { query: 'Bean' },
    draft: { type: 'product' },
  });
  fireEvent.changeText(name(), '');
  await press('Add brand');
  expect(messages()).toEqual(['A name is required']);
  // The space at the end must be gone in the draft, which is compared below.
  fireEvent.changeText(name(), 'Bean There ');
  await press('Add brand');
  expect(messages()).toEqual(['A category is required']);
  // Choosing a category has to clear its message at once, without another submit.
  fireEvent.press(screen.getByRole('radio', { name: 'Fashion' }));
  expect(messages()).toEqual([]);
  await press('Add brand');
  const fashion = server.world.categories.find(
    ({ title, type }) => type === 'brandCategory' && title.toLowerCase() === 'fashion',
  )!;
  expect(draft().brand).toEqual({ name: 'Bean There', categories: [fashion._id] });

  await press('Review a new product');
  fireEvent.changeText(name(), 'Bean bag');
  await press('Add product');
  expect(messages()).toEqual(['A category is required']);
  // Keeps the order of the sandbox's categories, so the first option here need not be the first
  // one on the screen.
  const optionsOf = (parent: string) =>
    server.world.categories.filter(({ _id }) => server.world.categories.get(parent)!.children.includes(_id));
  const [category] = optionsOf(fashion._id);
  const [subcategory] = optionsOf(category!._id);
  // The form capitalizes its labels, so the title is matched without regard to case.
  await press(new RegExp(category!.title, 'i'));
  await press(new RegExp(subcategory!.title, 'i'));
  await press('Add product');
  // The order counts: from the top category, which the form adds itself, down to the subcategory.
  expect(draft().product).toEqual({ name: 'Bean bag', categories: [fashion._id, category!._id, subcategory!._id] });
  expect(routes()).toEqual(['NewBrandModal', 'Step2SelectItem', 'NewProductModal', 'ReviewHub']);
});

test('a new product’s first category is the one under which the others were chosen', async () => {
  const server = startSandbox();
  const { world } = server;
  // The added `category` contradicts the brand's own `categories`, and the path must still start
  // with the latter.
  const brand = { ...brandRecord(world, world.brands.named('Oat & Co')), category: 'fashion' };
  const { draft } = await openReviewStep({ name: 'NewProductModal', server, draft: { type: 'product', brand } });
  fireEvent.changeText(name(), 'Oat cream');
  await press('Drinks');
  await press('Plant Milk');
  await press('Add product');
  expect(draft().product?.categories?.[0]).toBe(brand.categories![0]);
});

test('choosing an existing product also sets its brand, whatever was typed before', async () => {
  const server = startSandbox();
  const product = productRecord(server.world, [...server.world.products][0]!);
  // A brand that was only typed in has no id and must give way to that of the product.
  const draft = { type: 'product', brand: { name: 'Typed in' }, rating: { overall: 3 } } as const;
  const { store, ...step } = await openReviewStep({ name: 'NewProductModal', server, draft });
  // The dispatch comes from outside the components, so `act` lets React finish its updates before
  // the check.
  act(() => store.dispatch(updatePostProduct(product)));
  expect(subjectOf(step.draft())).toMatchObject({ source: product.brand, item: product });
});
