/** The hashtag or member in whose word the cursor stands. */
export interface TypedTag {
  /** "#", "@" or nothing. */
  tagType: string;
  tagText: string;
  /** Which of the words of the text it is. */
  tagIndex: number;
}

export const noTag: TypedTag = { tagType: '', tagText: '', tagIndex: 0 };
