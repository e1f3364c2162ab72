import { StyleSheet, View } from 'react-native';

import { PageList } from '@/components/longList/PageList';
import { useStoredPages } from '@/components/longList/useStoredPages';
import { Sections } from '@/components/Sections';
import { LoadingReviewCard } from '@/features/reviews/public/LoadingReviewCard';
import { ReviewCard } from '@/features/reviews/public/ReviewCard';
import { useTranslation } from '@/i18n/i18n';
import { intersection } from '@/platform/intersection';
import { services } from '@/services/services';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectTagReviews } from '@/state/reviews/selectors';
import { selectTagReviewIds } from '@/state/reviews/shownReviewIds';
import { tagListId } from '@/state/reviews/tags';
import { impressionTypes } from '@/tracking/impressions';

import { NoPosts } from './NoPosts';

const sorts = { recent: 'createdAt', popular: 'likesCount' } as const;

export type Section = keyof typeof sorts;

const sections = Object.keys(sorts) as Section[];

const recheckImpressions = () => intersection.recheck(impressionTypes.review);

interface Props {
  tag: string;
  section: Section;
  setSection: (section: Section) => void;
  /** Reads again whether the viewer follows the hashtag. */
  readTag: () => void;
}

/** One section of a hashtag's posts. */
export function HashtagPosts({ tag, section, setSection, readTag }: Props) {
  const { t } = useTranslation('tags');
  const dispatch = useAppDispatch();
  const sort = sorts[section];
  const listId = tagListId(tag, sort);
  const list = useAppSelector((state) => selectTagReviews(state, listId));
  const posts = useStoredPages({
    selectList: (state) => selectTagReviews(state, listId),
    selectIds: (state) => selectTagReviewIds(state, listId),
    fetchFirst: () => dispatch(services.reviews.fetchTags({ tags: tag, newSearch: true, sort })),
    fetchNext: ({ skip }) => dispatch(services.reviews.fetchTags({ tags: tag, skip, sort })),
  });
  const hasPosts = posts.rows.length > 0 || Boolean(list?.items.length);

  return (
    <PageList
      // `NoPosts` asks for a first post. It would be wrong if there are posts, even if all are deleted or hidden.
      empty={hasPosts ? null : <NoPosts />}
      header={
        (hasPosts || list?.error) && (
          <View style={styles.sections}>
            <Sections
              active={section}
              display={t('sections', { returnObjects: true })}
              fromBrand
              handleSection={(_, index) => setSection(sections[index] ?? section)}
              screen="hashtags"
              sections={sections}
            />
          </View>
        )
      }
      list={posts}
      onScroll={recheckImpressions}
      page={{ isLoading: false, hasFailed: false, reload: readTag }}
      renderRow={(reviewId, index) => <ReviewCard index={index} reviewId={reviewId} screen="hashtags" />}
      rowName="ReviewCard"
      skeleton={
        <View accessibilityLabel="loading review cards">
          <LoadingReviewCard />
          <LoadingReviewCard />
        </View>
      }
      testID="tags-flat-list"
    />
  );
}

const styles = StyleSheet.create({ sections: { paddingHorizontal: 16, paddingVertical: 4 } });
