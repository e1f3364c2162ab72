import { useState } from 'react';

import type { TextKey } from '@/i18n/textKeys';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { dialogs } from '@/platform/dialogs';
import { collections } from '@/services/collections';
import { updateFailed } from '@/services/collections/editing';
import { showFailure } from '@/components/flash/showFailure';
import type { CollectionDraft } from '@/state/collections/actions';
import { UPDATE_COLLECTION_FIELD, UPDATE_COLLECTION_ITEM } from '@/state/collections/actionTypes';
import type { CollectionEntry } from '@/state/collections/all';
import { selectCollectionEntries, selectViewerCollections } from '@/state/collections/selectors';
import { useAppDispatch } from '@/state/hooks';
import { ownEntry } from '@/state/ownEntry';
import type { AppThunk } from '@/state/types';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { nameProblem } from '../nameProblem';
import { leaveDeletedList, leaveSavedList } from './leaveForLists';
import { hasRoom, withTags } from './withTags';

/** A name that was there before stays allowed. */
const problemOf =
  ({ _id, name: saved }: CollectionEntry, name = ''): AppThunk<TextKey | undefined> =>
  (_, getState) => {
    const others = selectViewerCollections(getState()).filter((other) => other._id !== _id);
    return nameProblem(name, name === saved ? [] : others);
  };

/** The notes that were changed, as the server takes them: only about what the list still holds. */
const changedNotes =
  (collectionID: string, { updatedItems }: CollectionDraft): AppThunk<{ _id: string; note: string }[] | undefined> =>
  (_, getState) => {
    const { edit } = getState().collectionItems;
    const notes = selectCollectionEntries(getState(), collectionID)
      .filter(({ _id }) => updatedItems.includes(_id))
      .map(({ _id }) => ({ _id, note: ownEntry(edit, _id)?.note ?? '' }));
    return notes.length > 0 ? notes : undefined;
  };

/** Another page of the same list may have begun to change it. */
const isChanged = (draft: CollectionDraft, saved: CollectionEntry): boolean =>
  draft.updatedItems.length > 0 ||
  draft.name !== saved.name ||
  draft.description !== saved.description ||
  String(draft.tags) !== String(saved.tags);

/** Changing a list, saving that, and deleting the list. */
export function useEditing(collection: CollectionEntry, draft: CollectionDraft | undefined) {
  const { _id = '', slugId } = collection;
  const { tags = [], loading: isSaving = false } = draft ?? {};
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const [changesWereMade, setChangesWereMade] = useState(() => draft !== undefined && isChanged(draft, collection));
  const [problem, setProblem] = useState<TextKey>();
  const [typedTag, setTypedTag] = useState('');
  const [exceededTags, setExceededTags] = useState(false);

  /** What is on its way to the server stays as it is. */
  const change = (apply: () => void) => {
    if (isSaving) return;
    apply();
    setChangesWereMade(true);
  };
  const setTags = (value: string[]) => {
    change(() => dispatch({ type: UPDATE_COLLECTION_FIELD, category: 'tags', value }));
    setExceededTags(false);
  };

  /** Answers what has to be put right first. */
  const save = async (): Promise<'name' | 'tags' | undefined> => {
    if ((!changesWereMade && !typedTag.trim()) || isSaving || !draft) return undefined;
    dialogs.dismissKeyboard();
    const found = dispatch(problemOf(collection, draft.name));
    // A tag that was typed and not added is meant as well.
    const allTags = withTags(tags, typedTag);
    setProblem(found);
    setExceededTags(!allTags);
    if (found || !allTags) return found ? 'name' : 'tags';

    void sendEvent({ event: EVENT_NAMES.collection.editCollection, data: { collection_id: _id } });
    const { name = '', description = '' } = draft;
    const isSaved = await dispatch(
      collections.updateCollection({
        collection: { _id, name: name.trim(), description: description.trim(), tags: allTags },
        collectionItems: dispatch(changedNotes(_id, draft)),
      }),
    );
    // Another phone may have taken out what a note is about.
    if (!isSaved) void dispatch(collections.fetchWhole({ _id, isViewerCollection: true }));
    const isInFront = navigation.isFocused();
    if (isSaved && isInFront) leaveSavedList(collection);
    else if (isSaved) setChangesWereMade(false);
    else if (!isInFront) showFailure(updateFailed);
    return undefined;
  };

  const deleteCollection = async () => {
    void sendEvent({ event: EVENT_NAMES.collection.deleteCollection, data: { collection_id: _id } });
    if (await dispatch(collections.deleteOne({ _id, slugId }))) leaveDeletedList(collection);
  };

  return {
    hasChanges: changesWereMade || typedTag.trim() !== '',
    isSaving,
    problem,
    save,
    deleteCollection,
    changeName: (value: string) => change(() => dispatch({ type: UPDATE_COLLECTION_FIELD, category: 'name', value })),
    changeDescription: (value: string) =>
      change(() => dispatch({ type: UPDATE_COLLECTION_FIELD, category: 'description', value })),
    changeNote: (entryId: string, value: string) =>
      change(() => dispatch({ type: UPDATE_COLLECTION_ITEM, _id: entryId, category: 'note', value })),
    tagFields: {
      tags,
      typed: typedTag,
      exceededTags,
      type: setTypedTag,
      addTag() {
        if (!typedTag.trim()) return;
        const allTags = hasRoom(tags) ? withTags(tags, typedTag) : undefined;
        setExceededTags(!allTags);
        if (!allTags || allTags.length === tags.length) return;
        setTags(allTags);
        setTypedTag('');
      },
      removeTag: (tag: string) => setTags(tags.filter((other) => other !== tag)),
    },
  };
}
