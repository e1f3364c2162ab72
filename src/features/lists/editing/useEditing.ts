import { useEffect, useState } from 'react';

import { currentSession } from '@/api/session/session';
import { showFailure } from '@/components/flash/showFailure';
import type { TextKey } from '@/i18n/textKeys';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { dialogs } from '@/platform/dialogs';
import { collections } from '@/services/collections';
import { updateFailed } from '@/services/collections/editing';
import type { CollectionsAction } from '@/state/collections/actions';
import {
  CANCEL_EDIT_COLLECTION,
  UPDATE_COLLECTION_FIELD,
  UPDATE_COLLECTION_ITEM,
} from '@/state/collections/actionTypes';
import type { StoredCollection } from '@/state/collections/all';
import {
  selectCollection,
  selectCollectionDraft,
  selectCollectionEntries,
  selectViewerCollections,
} from '@/state/collections/selectors';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { CollectionItemRecord } from '@/state/records/collection';
import type { AppThunk } from '@/state/types';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { findNameProblem } from '../findNameProblem';
import { changesOf, isUnchanged } from './changesOf';
import { leaveDeletedList, leaveSavedList } from './leaveForLists';
import { hasRoom, withTags } from './withTags';

/** What is wrong with a new name. If the name has not been changed, `newName` is undefined, and nothing is wrong. */
const problemOfNewName =
  (collectionID: string, newName?: string): AppThunk<TextKey | undefined> =>
  (_, getState) => {
    if (newName === undefined) return undefined;
    const otherLists = selectViewerCollections(getState()).filter(({ _id }) => _id !== collectionID);
    return findNameProblem(newName, otherLists);
  };

/** Sends the changes. This reads them from the store, since the draft may have changed after the last render. */
const saveChanges =
  (_id: string): AppThunk<Promise<boolean>> =>
  (dispatch, getState) => {
    const state = getState();
    const entries = selectCollectionEntries(state, _id);
    const { fields, notes } = changesOf(selectCollection(state, _id), entries, selectCollectionDraft(state, _id));
    const collectionItems = notes.length > 0 ? notes : undefined;
    return dispatch(collections.updateCollection({ collection: { _id, ...fields }, collectionItems }));
  };

/** Drops the draft of a form that closes, unless it is being saved. */
const dropDraft =
  (_id: string): AppThunk =>
  (dispatch, getState) => {
    if (!selectCollectionDraft(getState(), _id).loading) dispatch({ type: CANCEL_EDIT_COLLECTION, _id });
  };

/**
 * Shows a message that a save has failed. If the form is in front, and its list still exists, there is none: the form
 * itself says so.
 */
const showSaveFailure =
  (_id: string, isInFront: boolean): AppThunk =>
  (_, getState) => {
    const isFormShown = isInFront && selectCollection(getState(), _id)._id !== undefined;
    if (!isFormShown) showFailure(updateFailed);
  };

/** What the form for editing a list shows, and the functions that change, save and delete the list. */
export function useEditing(collection: StoredCollection, entries: readonly CollectionItemRecord[]) {
  const { _id = '', slugId } = collection;
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const draft = useAppSelector((state) => selectCollectionDraft(state, _id));
  const { tags = collection.tags ?? [], loading: isSaving = false } = draft;
  const [nameProblem, setNameProblem] = useState<TextKey>();
  /** The text in the field for new tags. */
  const [tagInput, setTagInput] = useState('');
  /** Whether the member has tried to add too many tags. */
  const [exceededTags, setExceededTags] = useState(false);

  useEffect(() => {
    const session = currentSession();
    return () => {
      // If the form closes because the session has ended, its member finds the draft again after the next log-in.
      if (!session.isOver) dispatch(dropDraft(_id));
    };
  }, [dispatch, _id]);

  const { fields, notes } = changesOf(collection, entries, draft);
  const hasChanges = Object.keys(fields).length > 0 || notes.length > 0 || tagInput.trim() !== '';

  /**
   * Changes a field of the draft, unless the draft is being saved. A value that is the same as in the record is removed
   * from the draft, so that the field follows the record again.
   */
  const change = <Field extends 'name' | 'description' | 'tags'>(field: Field, input: StoredCollection[Field]) => {
    if (isSaving) return;
    const value = isUnchanged(draft, input, collection[field]) ? undefined : input;
    dispatch({ type: UPDATE_COLLECTION_FIELD, _id, category: field, value } as CollectionsAction);
  };
  const setTags = (next: string[]) => {
    change('tags', next);
    setExceededTags(false);
  };

  /** Saves the changes, or returns which field has to be corrected first. */
  const save = async (): Promise<'name' | 'tags' | undefined> => {
    if (!hasChanges || isSaving) return undefined;
    dialogs.dismissKeyboard();
    const newNameProblem = dispatch(problemOfNewName(_id, fields.name));
    // Tags that were typed but not added count as well.
    const allTags = withTags(tags, tagInput);
    setNameProblem(newNameProblem);
    setExceededTags(!allTags);
    if (newNameProblem) return 'name';
    if (!allTags) return 'tags';
    if (tagInput) setTags(allTags);
    setTagInput('');

    void sendEvent({ event: EVENT_NAMES.collection.editCollection, data: { collection_id: _id } });
    const isSaved = await dispatch(saveChanges(_id));
    const isInFront = navigation.isFocused();
    if (!isSaved) dispatch(showSaveFailure(_id, isInFront));
    else if (isInFront) leaveSavedList(collection);
    return undefined;
  };

  const deleteCollection = async () => {
    void sendEvent({ event: EVENT_NAMES.collection.deleteCollection, data: { collection_id: _id } });
    if (await dispatch(collections.deleteOne({ _id, slugId }))) leaveDeletedList(collection);
  };

  return {
    name: draft.name ?? collection.name,
    description: draft.description ?? collection.description,
    failure: draft.errors?.updating,
    hasChanges,
    isSaving,
    nameProblem,
    save,
    deleteCollection,
    changeName: (name: string) => change('name', name),
    changeDescription: (description: string) => change('description', description),
    changeNote(entry: CollectionItemRecord, input: string) {
      if (isSaving) return;
      const note = isUnchanged(draft, input, entry.note ?? '') ? undefined : input;
      dispatch({ type: UPDATE_COLLECTION_ITEM, collectionID: _id, _id: entry._id, note });
    },
    tagFields: {
      tags,
      tagInput,
      exceededTags,
      setTagInput,
      addTag() {
        if (!tagInput.trim()) return;
        const allTags = hasRoom(tags) ? withTags(tags, tagInput) : undefined;
        setExceededTags(!allTags);
        // If the list has all of these tags already, they stay in the field.
        if (!allTags || allTags.length === tags.length) return;
        setTags(allTags);
        setTagInput('');
      },
      removeTag(tag: string) {
        setTags(tags.filter((other) => other !== tag));
      },
    },
  };
}
