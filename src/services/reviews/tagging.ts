import { sessionTimeout } from '@/api/session/session';
import { device } from '@/platform/device';
import { LOADING_HASHTAGS_COMMENT } from '@/state/hashtags/actionTypes';
import {
  UPDATE_EDIT_FIELD,
  UPDATE_GENERAL_POST_FIELD,
  UPDATE_LISTING_FIELD,
  UPDATE_POST_FIELD,
} from '@/state/reviews/actionTypes';
import type { AppThunk } from '@/state/types';
import { noTag, type TypedTag } from '@/state/typedTag';
import { LOADING_USERS_COMMENT } from '@/state/users/actionTypes';

import { updateField } from '../fetchData';
import { categorySearch, forgetSuggestions } from '../search';

const TAG = /^[#@][a-z\d-]+$/i;

/** The tag that contains the cursor. A cursor right before a tag does not count. */
function tagAt(text: string, start: number, end: number): TypedTag {
  let position = 0;
  const words = text.split(/\s/);
  const tagIndex = words.findIndex((word) => {
    const from = position;
    position += word.length + 1;
    return from < start && end < position && TAG.test(word);
  });
  const [tagType = '', ...letters] = words[tagIndex] ?? '';
  return tagType ? { tagType, tagText: letters.join(''), tagIndex } : noTag;
}

const draftTypes = {
  post: UPDATE_POST_FIELD,
  edit: UPDATE_EDIT_FIELD,
  generalPost: UPDATE_GENERAL_POST_FIELD,
  salesPost: UPDATE_LISTING_FIELD,
} as const;
const recordTypes = { review: 'reviews', article: 'articles' } as const;

interface TagTarget {
  type: keyof typeof draftTypes | keyof typeof recordTypes;
  /** The id of the commented review or article. */
  itemID?: string | null;
}

const storeTag =
  ({ type, itemID }: TagTarget, tag: TypedTag): AppThunk =>
  (dispatch, getState) => {
    if (type === 'review' || type === 'article') {
      if (itemID) dispatch(updateField({ type: recordTypes[type], _id: itemID, value: tag }));
      return;
    }
    // Only what differs: each change clears the form's error messages.
    const draft: Partial<TypedTag> = getState().reviews[type];
    for (const category of ['tagIndex', 'tagText', 'tagType'] as const) {
      const value = tag[category];
      if (draft[category] !== value) dispatch({ type: draftTypes[type], category, value });
    }
  };

/** Searches for hashtags or members that begin with what was typed. */
export const searchTagStuff = ({ tagType, tagText }: Omit<TypedTag, 'tagIndex'>): AppThunk<Promise<void>> => {
  const isHashtag = tagType === '#';
  return categorySearch({
    type: isHashtag ? 'hashtags' : 'users',
    // The state keeps all suggestions under this name, also those for a listing.
    subtype: 'comment',
    query: { query: 'text', text: tagText, limit: 20, platform: device.os },
    filters: isHashtag ? { reviewTypes: 'dish,general,product' } : undefined,
    time: Date.now(),
  });
};

const PAUSE = 300;
/** There is one lookup for the whole app, since nobody types in two fields at once. */
let cancelLookup = () => {};

interface Typing extends TagTarget {
  /** The text of the field. Absent when nobody is typing there any more. */
  text?: string;
  start?: number;
  end?: number;
}

/** Notes the tag under the cursor of a text, and looks for suggestions once the typing pauses. */
export const checkForTag =
  ({ text = '', start = 0, end = start, ...target }: Typing): AppThunk =>
  (dispatch) => {
    const tag = tagAt(text, start, end);
    dispatch(storeTag(target, tag));
    cancelLookup();
    forgetSuggestions();
    if (!tag.tagText) return;
    // Already during the pause, the list of suggestions is empty and loading.
    dispatch({ type: tag.tagType === '#' ? LOADING_HASHTAGS_COMMENT : LOADING_USERS_COMMENT });
    cancelLookup = sessionTimeout(() => void dispatch(searchTagStuff(tag)), PAUSE);
  };
