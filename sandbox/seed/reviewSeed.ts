type CommentSeed = [by: string, text: string, replies?: [by: string, text: string][]];

export interface ReviewSeed {
  by: string;
  hoursAgo: number;
  text: string;
  /** The translation of a text in another language. */
  english?: string;
  languages?: string[];
  labels?: string[];
  likes?: number;
  comments?: CommentSeed[];
}
