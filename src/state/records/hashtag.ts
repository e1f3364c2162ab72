import type { PictureReference } from './image';

export interface HashtagRecord {
  id: string;
  /** The tag without "#". */
  name: string;
  /** How many posts carry it. */
  count: number;
  image?: PictureReference;
}
