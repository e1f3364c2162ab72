import type { DishRatingRow } from '@/state/records/restaurant';

/** The stars that a restaurant got for all its dishes, added up; `total / count` is its average. */
export const calculateRestaurantOverallScore = (rows: readonly DishRatingRow[] = []) =>
  rows.reduce(
    ({ total, count }, row) => {
      const { totalTaste, totalPresentation, totalValue, totalNutrition, totalOriginality, reviews } = row;
      const stars = [totalTaste, totalPresentation, totalValue, totalNutrition, totalOriginality];
      // If a row lacks one of them, the total is NaN, and the restaurant has no score.
      return {
        total: total + stars.reduce<number>((sum, one = NaN) => sum + one, 0) / 5,
        count: count + (reviews ?? 0),
      };
    },
    { total: 0, count: 0 },
  );
