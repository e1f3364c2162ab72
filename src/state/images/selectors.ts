/*
 * Joins the id lists of dishes and products with the shared photo records in `images.all`.
 */
import { entriesOf } from '../records/entityTable';
import type { ImageRecord } from '../records/image';
import { getEntry } from '../getEntry';
import type { Entity } from '../shapes';
import type { RootState } from '../types';
import type { PhotoList } from './photoLists';

/**
 * One shared object for every id without a list, so repeated selections return the same reference.
 */
const noPhotos: PhotoList & { items: string[] } = { isLoading: false, items: [], error: false };

/** The ids of a dish's photos, and how far they have been read. */
export const selectDishPhotoList = ({ images }: RootState, dishId: string): PhotoList =>
  getEntry(images.dish, dishId) ?? noPhotos;

export const selectProductPhotoList = ({ images }: RootState, productId: string): PhotoList =>
  getEntry(images.product, productId) ?? noPhotos;

/**
 * A list whose first page is still on its way has no `items` yet. The default is the shared empty
 * array, not a new `[]`, so `entriesOf` gets the same argument each time.
 */
const photosOf = ({ images }: RootState, { items = noPhotos.items }: PhotoList): Entity<ImageRecord>[] =>
  entriesOf(images.all, items);

export const selectDishPhotos = (state: RootState, dishId: string): Entity<ImageRecord>[] =>
  photosOf(state, selectDishPhotoList(state, dishId));

export const selectProductPhotos = (state: RootState, productId: string): Entity<ImageRecord>[] =>
  photosOf(state, selectProductPhotoList(state, productId));
