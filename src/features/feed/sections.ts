import { config } from '@/app/config';
import type { RootState } from '@/state/types';

const { country, following } = config.feedTypes;

/** What the feed offers beside each other, in the order of its menu. */
export const sections = [country, following] as const;

export type Section = (typeof sections)[number];

export const isSection = (name: unknown): name is Section => sections.includes(name as Section);

/** What somebody stored who knew other sections does not count. */
export const selectSection = ({ reviews }: RootState): Section =>
  isSection(reviews.feedStatus.category) ? reviews.feedStatus.category : country;
