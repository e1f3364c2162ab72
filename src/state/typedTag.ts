/** The hashtag or mention at the cursor. */
export interface TypedTag {
  /** "#" or "@"; empty if there is none. */
  tagType: string;
  tagText: string;
  /** How many words of the text come before the tag. */
  tagIndex: number;
}

export const noTag: TypedTag = { tagType: '', tagText: '', tagIndex: 0 };
