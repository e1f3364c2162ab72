/*
 * Builds a new product from a name and two category choices that depend on each other. The brand
 * in the draft determines the top categories, their children are the options of the first choice,
 * and the children of the chosen one are the options of the second. On submit, the ids of all
 * levels go into the draft, and the review hub opens.
 */
import { useState } from 'react';

import { useTexts } from '@/i18n/useTexts';
import { subjectOf } from '@/services/post/subject';
import { selectTopCategories, selectProductCategories } from '@/state/categories/selectors';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { getEntry } from '@/state/getEntry';
import type { BrandRecord } from '@/state/records/brand';
import type { CategoryRecord } from '@/state/records/category';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { categories, events, screens } from '@/tracking/vocabulary';

import { products } from '../item/itemKinds';
import { updatePostProduct } from '../shared/choose';
import { navigateToReviewHub } from '../shared/navigateToReviewHub';
import { WithCategories } from '../shared/WithCategories';
import { CategoryChoice } from './CategoryChoice';
import { DidYouMean } from './DidYouMean';
import { NewItemForm } from './NewItemForm';
import { topCategoriesOf } from './topCategories';
import { useNewItem } from './useNewItem';

const submitted = `${screens.postNewProduct}_${categories.action}_${events.action.specific.post.submitNewProduct}`;

/**
 * Kept outside the component so that a draft without a brand yields the same object on every
 * render.
 */
const noBrand: Partial<BrandRecord> = {};

/** The form for a product that is not in its brand's list. */
export function NewProductModal() {
  const { app, post } = useTexts();
  const texts = post.newProduct;
  const dispatch = useAppDispatch();
  const brand = subjectOf(useAppSelector(({ reviews }) => reviews.post)).brand ?? noBrand;
  const categoriesById = useAppSelector(selectProductCategories);
  const topCategories = topCategoriesOf(brand, useAppSelector(selectTopCategories));
  const item = useNewItem(
    useAppSelector((state) => products.selectSearch(state).query),
    EVENT_NAMES.product.viewAddProduct,
  );
  const [category, setCategory] = useState<CategoryRecord>();
  const [subcategory, setSubcategory] = useState<CategoryRecord>();

  // `children` holds ids, which are looked up one by one. An id without an entry becomes an empty
  // array and vanishes in `flatMap`: parents with children [a, b] and [c], where b is unknown,
  // give the records of a and c.
  const childrenOf = (parents: readonly CategoryRecord[]) =>
    parents.flatMap(({ children = [] }) => children).flatMap((id) => getEntry(categoriesById, id) ?? []);

  // The subcategory has to go too, even when the category is only withdrawn, because it belongs to
  // the previous one and would end up in a path that does not exist.
  const chooseCategory = (chosen?: CategoryRecord) => {
    setCategory(chosen);
    setSubcategory(undefined);
  };
  const handleSubmit = () => {
    // Listed in the order of the form, so that the first message belongs to the first gap.
    const missing = {
      name: !item.isNamed && texts.errors.name,
      category: !category && texts.errors.category,
      subcategory: !subcategory && texts.errors.subcategory,
    };
    item.submit(missing, (name) => {
      // The top category is never asked for, so it is derived: the first one whose children
      // include the chosen category. With Fashion above the choice, the path is [Fashion,
      // category, subcategory]; if no parent is found, that step is left out and two ids remain.
      const top = topCategories.find(({ children }) => category && children?.includes(category._id));
      const categoryPath = [top, category, subcategory].flatMap((step) => step?._id ?? []);
      dispatch(updatePostProduct({ name, categories: categoryPath }));
      navigateToReviewHub();
      void sendEvent({ event: submitted });
    });
  };

  // Until a category is chosen, the second question has no options and shows its hint instead.
  return (
    <NewItemForm
      isReady={item.isNamed && category !== undefined && subcategory !== undefined}
      item={item}
      onSubmit={handleSubmit}
      openedFrom={screens.postSelectItem}
      submitLabel={texts.submit}
      texts={texts}
    >
      <DidYouMean kind={products} label={texts.didYouMean} name={item.name} sourceId={brand._id} />
      <WithCategories>
        <CategoryChoice
          chosen={category}
          onChoose={chooseCategory}
          options={childrenOf(topCategories)}
          question={texts.categoryLabel}
          title={app.category}
        />
        <CategoryChoice
          chosen={subcategory}
          hint={category ? undefined : texts.selectACategory}
          onChoose={setSubcategory}
          options={category ? childrenOf([category]) : []}
          question={texts.subcategoryLabel}
          title={app.subcategory}
        />
      </WithCategories>
    </NewItemForm>
  );
}
