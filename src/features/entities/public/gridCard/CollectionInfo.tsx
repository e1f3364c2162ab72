/*
 * Shows a collection as a raised grid cell whose press depends on the screen: it either opens the
 * collection or hands over to `handlePress`.
 */
import { capitalizeString } from '@/app/utils/text';
import type { CollectionRecord } from '@/state/records/collection';

import { pageOf } from '../rowCard/pageOf';
import { type RowContext, useOpenPage } from '../rowCard/rowTap';
import { Cell, CellName } from './Cell';

interface Props extends RowContext {
  collection: CollectionRecord;
  /** Called on screens where a press chooses a collection instead of opening it. */
  handlePress?: () => void;
}

/**
 * Compared exactly, including upper and lower case, with the screen of the row context.
 */
const choosingScreens = ['AddToCollection', 'removeFromCollection'];

/**
 * Without `handlePress`, a press on one of the choosing screens does nothing; on other screens the
 * handler is ignored.
 */
export function CollectionInfo({ collection, handlePress = () => {}, ...context }: Props) {
  const openPage = useOpenPage(context);
  const { name, image } = collection;

  const goToCollection = () => openPage(pageOf.collection(collection, context));
  return (
    <Cell
      image={image}
      isRaised
      onPress={choosingScreens.includes(context.screen) ? handlePress : goToCollection}
      placeholder="icon_collection_white"
    >
      <CellName>{capitalizeString(name)}</CellName>
    </Cell>
  );
}
