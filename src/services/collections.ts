import { deleteOne, updateCollection } from './collections/editing';
import { deleteCollectionItems, reorderCollectionItems } from './collections/entries';
import { fetchExploreLists, fetchExploreListsItemImage, fetchExploreListsItems } from './collections/exploreLists';
import { fetchCollectionItems, fetchCollectionsByUser, fetchOne, fetchWhole } from './collections/reading';
import { createAndSaveToCollection, removeFromCollection, saveToCollection } from './collections/saving';
import { follow, like } from './collections/toggles';

/** Everything about collections, as the services index offers it. */
export const collections = {
  createAndSaveToCollection,
  deleteCollectionItems,
  deleteOne,
  fetchCollectionItems,
  fetchCollectionsByUser,
  fetchExploreLists,
  fetchExploreListsItemImage,
  fetchExploreListsItems,
  fetchOne,
  fetchWhole,
  follow,
  like,
  removeFromCollection,
  reorderCollectionItems,
  saveToCollection,
  updateCollection,
};
