/*
 * Runs whole flows of choosing a dish or product, from the source step to the finished draft,
 * while requests are made to fail. The helpers clear an offered Retry before they press a button,
 * so the same steps serve with and without a failure. Each flow ends by comparing the draft with
 * what was typed or with the sandbox's records.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { failures, refuseInTurn } from '@sandbox/refuseInTurn';
import type { Sandbox } from '@sandbox/sandbox';
import { openReviewStep, settle } from '@test/openReviewStep';
import { startSandbox } from '@test/startSandbox';

// With fake timers, the 200 ms pause of the search box doesn't elapse by itself. The helpers
// therefore await settle after each action, before the next step looks at the screen.
jest.useFakeTimers();

/**
 * Takes the last match, since screens lower in the stack can stay mounted and come earlier in the
 * tree. Without a match it gives undefined instead of throwing, so it also serves as a condition.
 */
const button = (name: string | RegExp) => screen.queryAllByRole('button', { name }).at(-1);

/** Presses "Retry" as long as it is offered, at most three times. */
async function retry() {
  // The button is looked up afresh in each round, as it may be gone after settling. The limit
  // keeps a lasting failure from looping forever.
  for (let tries = 0; tries < 3 && button('Retry'); tries += 1) {
    fireEvent.press(button('Retry')!);
    await settle();
  }
}

/**
 * Retries first, because a failed load can hide the wanted button: WithCategories, for one, shows
 * Retry in place of its children.
 */
async function press(name: string | RegExp) {
  await retry();
  fireEvent.press(button(name)!);
  await settle();
}

/**
 * Doesn't retry by itself; a search that fails here is taken up by the next press.
 */
async function type(label: string | RegExp, text: string) {
  fireEvent.changeText(screen.getAllByLabelText(label).at(-1)!, text);
  await settle();
}

const open = async (server: Sandbox, kind: 'dish' | 'product') => {
  const step = await openReviewStep({ name: 'Step1SelectSource', server, draft: { type: kind } });
  await settle();
  return step;
};

const flows = {
  async 'a new dish of a restaurant that only the maps service knows'(server: Sandbox) {
    const { draft } = await open(server, 'dish');
    await type('Find a restaurant', 'humble radish');
    while (button('Find more results')) await press('Find more results');
    await press(/The Humble Radish/);
    await press('Review a new plant-based dish');
    await type('What is it called?', 'Radish in a coat');
    await press('Add dish');
    const { _id } = server.world.restaurants.named('The Humble Radish');
    expect(draft()).toMatchObject({ restaurant: { _id }, dish: { name: 'Radish in a coat' } });
  },
  async 'a known product'(server: Sandbox) {
    const { draft } = await open(server, 'product');
    await type('Find a brand', 'oat');
    await press(/Oat & Co/);
    const { _id: brand } = server.world.brands.named('Oat & Co');
    const [product] = server.world.products.filter((one) => one.brand === brand);
    await press(new RegExp(product!.name, 'i'));
    expect(draft()).toMatchObject({ brand: { _id: brand }, product: { _id: product!._id } });
  },
  async 'a product of a new brand'(server: Sandbox) {
    const { draft } = await open(server, 'product');
    await type('Find a brand', 'Bean There');
    await press('Add a new brand');
    // The next control is a radio, which press can't find because it looks for buttons, so an
    // offered Retry has to be cleared by hand.
    await retry();
    fireEvent.press(screen.getByRole('radio', { name: 'Food' }));
    await press('Add brand');
    await press('Review a new product');
    await type('What is it called?', 'Smoked beans');
    await press('Drinks');
    await press('Plant Milk');
    await press('Add product');
    expect(draft()).toMatchObject({ brand: { name: 'Bean There' }, product: { name: 'Smoked beans' } });
    expect(draft().product?.categories).toHaveLength(3);
  },
};

test.each(Object.entries(flows))('%s can be chosen even if any one request fails', async (_, flow) => {
  const path = /\/(search|google|dishes|products|restaurants|categories)/;
  // Nothing is changed on the server, so one kind of failure stands for all.
  const failed = await refuseInTurn({ begin: startSandbox, flow, how: failures['is refused']!, path });
  // Without this check, the test could pass with hardly any failure tried; at least three are
  // required.
  expect(failed.length).toBeGreaterThan(2);
});
