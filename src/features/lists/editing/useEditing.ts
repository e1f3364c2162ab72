import { useEffect, useState } from 'react';

import { currentSession } from '@/api/session/session';
import { showFailure } from '@/components/flash/showFailure';
import { i18n } from '@/i18n/i18n';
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
import type { CollectionEntry } from '@/state/collections/all';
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

import { nameProblem } from '../nameProblem';
import { changesOf, isUnchanged } from './changesOf';
import { leaveDeletedList, leaveSavedList } from './leaveForLists';
import { hasRoom, withTags } from './withTags';

/** The message for a changed name that is not allowed. An unchanged one always is. */
const problemOf =
  (collectionID: string, name?: string): AppThunk<TextKey | undefined> =>
  (_, getState) => {
    if (name === undefined) return undefined;
    return nameProblem(
      name,
      selectViewerCollections(getState()).filter(({ _id }) => _id !== collectionID),
    );
  };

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
const forgetChanges =
  (_id: string): AppThunk =>
  (dispatch, getState) => {
    if (!selectCollectionDraft(getState(), _id).loading) dispatch({ type: CANCEL_EDIT_COLLECTION, _id });
  };

/** Shows the failure over whatever screen the member is on by now. */
const tellFailure =
  (_id: string): AppThunk =>
  (_, getState) =>
    showFailure(selectCollection(getState(), _id)._id ? updateFailed : i18n.t('collections.deletedElsewhere'));

/** Changes, saves and deletes a list. */
export function useEditing(collection: CollectionEntry, entries: readonly CollectionItemRecord[]) {
  const { _id = '', slugId } = collection;
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const draft = useAppSelector((state) => selectCollectionDraft(state, _id));
  const { tags = collection.tags ?? [], loading: isSaving = false } = draft;
  const [problem, setProblem] = useState<TextKey>();
  const [typedTag, setTypedTag] = useState('');
  const [exceededTags, setExceededTags] = useState(false);

  useEffect(() => {
    const session = currentSession();
    return () => {
      // If the form closes because the log-in has ended elsewhere, the draft is kept for its writer.
      if (!session.isOver) dispatch(forgetChanges(_id));
    };
  }, [dispatch, _id]);

  const { fields, notes } = changesOf(collection, entries, draft);
  const hasChanges = Object.keys(fields).length > 0 || notes.length > 0 || typedTag.trim() !== '';

  /**
   * Changes a field of the draft, unless that is being saved. A value that is the same as in the record is removed from
   * the draft, so that the field shows the record again.
   */
  const change = <Name extends 'name' | 'description' | 'tags'>(category: Name, written: CollectionEntry[Name]) => {
    const value = isUnchanged(draft, written, collection[category]) ? undefined : written;
    if (!isSaving) dispatch({ type: UPDATE_COLLECTION_FIELD, _id, category, value } as CollectionsAction);
  };
  const setTags = (next: string[]) => {
    change('tags', next);
    setExceededTags(false);
  };

  /** Saves the changes, or answers which field has to be corrected first. */
  const save = async (): Promise<'name' | 'tags' | undefined> => {
    if (!hasChanges || isSaving) return undefined;
    dialogs.dismissKeyboard();
    const nameError = dispatch(problemOf(_id, fields.name));
    // A tag that was typed but not added counts as well.
    const allTags = withTags(tags, typedTag);
    setProblem(nameError);
    setExceededTags(!allTags);
    if (nameError || !allTags) return nameError ? 'name' : 'tags';
    if (typedTag) setTags(allTags);
    setTypedTag('');

    void sendEvent({ event: EVENT_NAMES.collection.editCollection, data: { collection_id: _id } });
    const isSaved = await dispatch(saveChanges(_id));
    const isInFront = navigation.isFocused();
    if (isSaved && isInFront) leaveSavedList(collection);
    if (!isSaved && !isInFront) dispatch(tellFailure(_id));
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
    problem,
    save,
    deleteCollection,
    changeName: (name: string) => change('name', name),
    changeDescription: (description: string) => change('description', description),
    changeNote(entry: CollectionItemRecord, written: string) {
      const note = isUnchanged(draft, written, entry.note ?? '') ? undefined : written;
      if (!isSaving) dispatch({ type: UPDATE_COLLECTION_ITEM, collectionID: _id, _id: entry._id, note });
    },
    tagFields: {
      tags,
      typed: typedTag,
      exceededTags,
      setTyped: setTypedTag,
      addTag() {
        if (!typedTag.trim()) return;
        const allTags = hasRoom(tags) ? withTags(tags, typedTag) : undefined;
        setExceededTags(!allTags);
        if (!allTags || allTags.length === tags.length) return;
        setTags(allTags);
        setTypedTag('');
      },
      removeTag(tag: string) {
        setTags(tags.filter((other) => other !== tag));
      },
    },
  };
}
