import type { CommentRecord } from './review';
import type { MemberRecord } from './user';

export interface ArticleRecord {
  _id: string;
  /** Its name in links. */
  slug: string;
  title: string;
  /** The path of its picture. */
  image?: string;
  /** The sections in which the article appears, such as "recipes"; cards show the first one. */
  categories?: string[];
  author?: MemberRecord;
  postDate?: string;
  /** The text, in Markdown. */
  tempContent?: string;
  /** Ids of members. */
  likes?: string[];
  comments?: CommentRecord[];
}
