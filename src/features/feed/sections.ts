import { config } from '@/app/config';
import type { RootState } from '@/state/types';

const { country, following } = config.feedTypes;

/** The sections of the feed, in the order of its menu. */
export const sections = [country, following] as const;

export type Section = (typeof sections)[number];

export const isSection = (name: unknown): name is Section => sections.includes(name as Section);

/** An older version of the app may have stored a section that is gone. */
export const selectSection = ({ reviews }: RootState): Section =>
  isSection(reviews.feedStatus.category) ? reviews.feedStatus.category : country;
