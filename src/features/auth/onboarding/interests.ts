import type { ScreenParams } from '@/navigation/screenParams';
import type { InterestRecord } from '@/state/records/interest';

type TagParams = NonNullable<ScreenParams['OnboardingTags']>;
type ExploreInterest = NonNullable<TagParams['exploreInterests']>[number];

/** Sorted, without duplicates. */
export const hashtagsOf = (interests: readonly InterestRecord[]): string[] =>
  [...new Set(interests.flatMap(({ hashtags }) => hashtags))].sort();

/** The params for the hashtag screen, made from the chosen interests. */
export function paramsForTags(interests: InterestRecord[], selection: string[]): Required<TagParams> {
  const selected = interests.filter(({ normalizedName }) => selection.includes(normalizedName));
  return {
    selectedInterests: selection,
    exploreInterests: selected.map(({ explore, order, normalizedName }) => ({
      explore: { ...explore },
      order,
      normalizedName,
    })),
    uniqueTags: hashtagsOf(interests),
    selectedUniqueTags: hashtagsOf(selected),
  };
}

const noExplore = { sectionKey: '', searchTerm: '', priority: 0 };

/** Where "Explore" opens: the lowest `priority` wins, and among equals the first in the server's order. */
export function getSectionKeyAndSearchTermFromSelectedInterests(
  exploreInterests: ExploreInterest[],
): ExploreInterest['explore'] {
  const priorityOf = ({ explore }: ExploreInterest) => explore.priority ?? Infinity;
  const [best] = [...exploreInterests].sort((a, b) => priorityOf(a) - priorityOf(b));
  return best?.explore ?? noExplore;
}
