/** One row of the list that opens while a hashtag or a name is typed. */
export interface MentionSuggestion {
  id: string;
  name: string;
  type: 'hashtag' | 'user' | 'brand';
  image?: string;
  /** Of a hashtag: how many posts carry it. */
  data?: { count: number };
}
