/*
 * Collects a name and one top category, writes them to the draft review and opens the item
 * selection for the new brand. The name and the errors live in `useNewItem`, the category lives
 * here, and `NewItemForm` draws both.
 */
import { useState } from 'react';

import { useTexts } from '@/i18n/useTexts';
import { ROUTE_NAMES, type ScreenProps } from '@/navigation/routes';
import { dialogs } from '@/platform/dialogs';
import { selectTopCategories } from '@/state/categories/selectors';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { CategoryRecord } from '@/state/records/category';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

import { updatePostBrand } from '../shared/choose';
import { WithCategories } from '../shared/WithCategories';
import { BrandCategories } from './BrandCategories';
import { FormQuestion } from './FormQuestion';
import { NewItemForm } from './NewItemForm';
import { useNewItem } from './useNewItem';

/** The form for a brand that the search does not know. The form for its first product follows. */
export function NewBrandModal({ navigation, route }: ScreenProps<'NewBrandModal'>) {
  const texts = useTexts().post.newBrand;
  const dispatch = useAppDispatch();
  const categories = useAppSelector(selectTopCategories);
  const item = useNewItem(route.params?.query ?? '', EVENT_NAMES.brand.viewAddBrand);
  const [category, setCategory] = useState<CategoryRecord>();

  // Old messages are dropped because they may ask for the very category that has just been chosen.
  const chooseCategory = (chosen: CategoryRecord) => {
    dialogs.dismissKeyboard();
    setCategory(chosen);
    item.forgetErrors();
  };
  const handleSubmit = () => {
    dialogs.dismissKeyboard();
    // A value is `false` once its field is filled in, and otherwise the message for it. With both
    // missing, only the one for the name appears at first.
    const missing = {
      name: !item.isNamed && texts.errors.name,
      categories: !category && texts.errors.categories,
    };
    item.submit(missing, (name) => {
      // The draft is changed before the next screen opens, so that screen already finds the new
      // brand in it.
      dispatch(updatePostBrand({ name, categories: category && [category._id] }));
      // `push` adds a screen even if the same one is already open further down, where `navigate`
      // could go back to it.
      navigation.push(ROUTE_NAMES.STEP_2_SELECT_ITEM);
      void sendEvent({ event: EVENT_NAMES.brand.addBrand, data: { name, category: category?.title } });
    });
  };

  return (
    <NewItemForm
      isReady={item.isNamed && category !== undefined}
      item={item}
      onSubmit={handleSubmit}
      openedFrom={screens.postSelectBrand}
      submitLabel={texts.addBrand}
      texts={texts}
    >
      <FormQuestion isOpen={!category} label={texts.categoryLabel}>
        <WithCategories>
          <BrandCategories categories={categories} chosen={category} onChoose={chooseCategory} />
        </WithCategories>
      </FormQuestion>
    </NewItemForm>
  );
}
