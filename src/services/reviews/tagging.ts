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
import { LOADING_USERS_COMMENT } from '@/state/users/actionTypes';

import { updateField } from '../fetchData';
import { categorySearch } from '../search';

/** The hashtag or mention in which the cursor stands. */
interface Tag {
  /** "#", "@" or nothing. */
  tagType: string;
  tagText: string;
  /** Which of the words of the text it is. */
  tagIndex: number;
}

const noTag: Tag = { tagType: '', tagText: '', tagIndex: 0 };

function tagAt(text: string, start: number, end: number): Tag {
  let tag = noTag;
  let position = 0;
  text.split(' ').forEach((word, tagIndex) => {
    const isSelected = start >= position && end <= position + word.length;
    if (isSelected && /^[#@][a-z\d-]+$/i.test(word)) {
      tag = { tagType: word.charAt(0), tagText: word.slice(1), tagIndex };
    }
    position += word.length + 1;
  });
  return tag;
}

const draftTypes = {
  post: UPDATE_POST_FIELD,
  edit: UPDATE_EDIT_FIELD,
  generalPost: UPDATE_GENERAL_POST_FIELD,
  salesPost: UPDATE_LISTING_FIELD,
} as const;
const recordTypes = { review: 'reviews', article: 'articles' } as const;

interface TagPlace {
  type: keyof typeof draftTypes | keyof typeof recordTypes;
  /** Of the commented review or article. */
  itemID?: string | null;
}

const storeTag =
  ({ type, itemID }: TagPlace, tag: Tag): AppThunk =>
  (dispatch) => {
    if (type === 'review' || type === 'article') {
      if (itemID) dispatch(updateField({ type: recordTypes[type], _id: itemID, value: tag }));
      return;
    }
    for (const category of ['tagIndex', 'tagText', 'tagType'] as const) {
      dispatch({ type: draftTypes[type], category, value: tag[category] });
    }
  };

/** Looks up what begins like the tag. */
export const searchTagStuff = ({ tagType, tagText }: Omit<Tag, 'tagIndex'>): AppThunk<Promise<void>> => {
  const isHashtag = tagType === '#';
  return categorySearch({
    type: isHashtag ? 'hashtags' : 'users',
    subtype: 'comment',
    query: { query: 'text', text: tagText, limit: 20, platform: device.os },
    filters: isHashtag ? { reviewTypes: 'dish,general,product' } : undefined,
    time: Date.now(),
  });
};

const pause = 300;
/** There is one lookup for the whole app: nobody types in two places. */
let cancelLookup = () => {};

/** Notes the tag under the cursor of a text, and looks for suggestions once the typing pauses. */
export const checkForTag =
  ({ text, start, end, ...place }: TagPlace & { text?: string; start: number; end: number }): AppThunk =>
  (dispatch) => {
    const tag = text ? tagAt(text, start, end) : noTag;
    dispatch(storeTag(place, tag));
    if (!text) return;

    cancelLookup();
    if (!tag.tagText) return;
    dispatch({ type: tag.tagType === '#' ? LOADING_HASHTAGS_COMMENT : LOADING_USERS_COMMENT });
    cancelLookup = sessionTimeout(() => void dispatch(searchTagStuff(tag)), pause);
  };
