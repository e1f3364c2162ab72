import { NavigationService } from '@/navigation/NavigationService';
import type { AppThunk } from '@/state/types';

/** Leads somebody who has just logged in back to what they wanted to say as a visitor. */
export const openUnsentComment = (): AppThunk => (_, getState) => {
  const { reviews, articles } = getState();
  const review = Object.values(reviews.all).find((entry) => entry?.comment);
  const item = review ?? Object.values(articles.all).find((entry) => entry.comment);
  if (!item?._id) return;
  const params = { item: { _id: item._id }, type: review ? 'review' : 'article' } as const;
  NavigationService.navigate({ name: 'Comments', params });
};
