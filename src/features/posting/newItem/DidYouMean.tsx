import { Fragment } from 'react';
import { View } from 'react-native';

import { useAppNavigation } from '@/navigation/useAppNavigation';
import { useAppDispatch, useAppSelector } from '@/state/hooks';

import type { ItemKind } from '../item/itemKinds';
import { navigateToReviewHub } from '../shared/navigateToReviewHub';
import { FormQuestion } from './FormQuestion';

interface Props<Item> {
  label: string;
  kind: ItemKind<Item>;
  /** The id of the restaurant or brand. */
  sourceId?: string;
  /** The name that has been typed for the new dish or product. */
  name: string;
}

const MAX_SUGGESTIONS = 5;

/** Suggests dishes or products with a similar name, taken from the list on the screen below. */
export function DidYouMean<Item extends { _id?: string; name?: string }>({
  label,
  kind,
  sourceId = '',
  name,
}: Props<Item>) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  /** The list in the store may be that of another restaurant or brand. */
  const isListOfSource = useAppSelector((state) => kind.selectSearch(state)._id === sourceId);
  const items = useAppSelector(kind.selectItems);
  const typed = name.trim().toLowerCase();
  const similar = items.filter((item) => item.name?.toLowerCase().includes(typed)).slice(0, MAX_SUGGESTIONS);
  if (!typed || !isListOfSource || similar.length === 0) return null;

  const choose = (item: Item) => {
    if (!navigation.isFocused()) return;
    dispatch(kind.choose(item));
    navigateToReviewHub();
  };
  return (
    <FormQuestion label={label}>
      <View>
        {similar.map((item) => (
          <Fragment key={item._id}>{kind.renderCard(item, () => choose(item))}</Fragment>
        ))}
      </View>
    </FormQuestion>
  );
}
