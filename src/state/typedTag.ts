/** The hashtag or mention at the cursor. */
export interface TypedTag {
  /** "#" or "@"; empty if there is none. */
  tagType: string;
  tagText: string;
  /** The position of its word among the words of the text. */
  tagIndex: number;
}

export const noTag: TypedTag = { tagType: '', tagText: '', tagIndex: 0 };
