/*
 * Shows what the viewer has applauded in three sections, each with its own paged list.
 * `LikedItemsGrid` picks the ids from the viewer's record or the route and hands them to
 * `ApplaudedItems`, which holds the active section and all three pagers. Reviews come from their
 * own hook and are regrouped into rows of three, while lists and articles are loaded page by page
 * from their ids. Only the active section's list is mounted.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { FetchingData } from '@/components/FetchingData';
import { EmptyList } from '@/components/longList/EmptyList';
import { PagedList } from '@/components/longList/PagedList';
import { byIds } from '@/components/longList/pages';
import { usePages } from '@/components/longList/usePages';
import { HorizontalCard } from '@/features/entities/public/rowCard/HorizontalCard';
import { useTranslation } from '@/i18n/i18n';
import type { ScreenProps } from '@/navigation/routes';
import type { ScreenParams } from '@/navigation/screenParams';
import { intersection } from '@/platform/intersection';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppSelector } from '@/state/hooks';
import { selectViewer } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { impressionTypes } from '@/tracking/impressions';

import { HistoryFrame } from './HistoryFrame';
import { getArticles, getLists, lacksOwnerName, LIKED_PAGE_SIZE } from './likedItems';
import { LikedReviewRow, rowsOfThree } from './LikedReviewRow';
import { typeWord } from './typeWord';
import { useLikedReviews } from './useLikedReviews';

const sections = ['reviews', 'collections', 'articles'] as const;
/**
 * Derived from the array, so the type and the tabs cannot drift apart.
 */
type Section = (typeof sections)[number];

const pictures = {
  reviews: 'no_liked_reviews',
  collections: 'no_collections',
  articles: 'no_liked_articles',
} as const;

const screen = 'likedItemsGrid';
/**
 * Passed as the scroll handler of the reviews, whose tiles are impression targets; scrolling
 * changes which of them are in view.
 */
const recheckImpressions = () => intersection.recheck(impressionTypes.review);

function ApplaudedItems({ likedArticles = [], likedCollections = [] }: ScreenParams['LikedItemsGrid']) {
  const { t } = useTranslation();
  const language = useAppSelector(selectDeviceLanguage);
  const [active, setActive] = useState<Section>('reviews');
  // All three pagers live here, above the lists, so changing the section does not throw away the
  // rows already loaded.
  const reviews = useLikedReviews();
  // Turns ids a, b, c into c, b, a, so the one added last comes first. `toReversed` makes a copy;
  // the array may belong to the store and must not be reversed in place.
  const collections = usePages(byIds(likedCollections.toReversed(), LIKED_PAGE_SIZE, getLists));
  const articles = usePages(byIds(likedArticles.toReversed(), LIKED_PAGE_SIZE, getArticles));
  // Going to a section whose loading failed also tries it again. The list is looked up by
  // `section`, because `active` still holds the old value until the next render.
  const showSection = (section: Section) => {
    setActive(section);
    const list = { reviews, collections, articles }[section];
    if (list.status === 'failed') list.fetchNext();
  };

  // Both texts and the picture follow the active section, so they are right only for the list that
  // is on screen.
  const commonProps = {
    waiting: <FetchingData text={t('likedItems.fetching', { type: t(`app.${active}`).toLowerCase() })} />,
    empty: (
      <EmptyList
        picture={pictures[active]}
        text={t('likedItems.noLiked', { type: typeWord(t, active, language) })}
        title={t('likedItems.noLikedTitle')}
      />
    ),
  };
  const cardListProps = { ...commonProps, contentContainerStyle: styles.cards, rowName: 'HorizontalCard' };
  // All three elements are created on each render, but only `lists[active]` is returned. They
  // share a type and a place in the tree, so the `key` is what makes React mount a new list for
  // another section instead of reusing the old one with its scroll position.
  const lists = {
    reviews: (
      <PagedList
        {...commonProps}
        key={active}
        list={{ ...reviews, rows: rowsOfThree(reviews.rows) }}
        onScroll={recheckImpressions}
        renderRow={({ reviews: inRow }) => <LikedReviewRow reviews={inRow} />}
        rowName="LikedReviewRow"
      />
    ),
    collections: (
      <PagedList
        {...cardListProps}
        key={active}
        // Offers to try again also when only the names of the owners are missing.
        list={{
          ...collections,
          hasRefreshFailed: collections.hasRefreshFailed || collections.rows.some(lacksOwnerName),
        }}
        renderRow={(item, index) => <HorizontalCard index={index} item={item} screen={screen} type="collections" />}
      />
    ),
    articles: (
      <PagedList
        {...cardListProps}
        key={active}
        list={articles}
        renderRow={(item, index) => <HorizontalCard index={index} item={item} screen={screen} type="articles" />}
      />
    ),
  };

  return (
    <HistoryFrame
      active={active}
      display={t('likedItems.sections', { returnObjects: true })}
      handleSection={showSection}
      screen={screen}
      sections={sections}
      title={t('likedItems.header')}
    >
      {lists[active]}
    </HistoryFrame>
  );
}

/** The reviews, lists and articles that the viewer applauded, the latest first. */
export function LikedItemsGrid({ route }: Pick<ScreenProps<'LikedItemsGrid'>, 'route'>) {
  const { _id, likedArticles, likedCollections } = useAppSelector(selectViewer);
  // Sent once per mount, not on each change of section.
  useEffect(() => void sendEvent({ event: EVENT_NAMES.liked.viewLiked }), []);
  // Route parameters are spread last and so win over the viewer's own ids; without parameters the
  // spread adds nothing. The `key` starts afresh, with the first section and new pagers, when
  // another viewer logs in.
  return <ApplaudedItems key={_id} {...{ likedArticles, likedCollections, ...route.params }} />;
}

const styles = StyleSheet.create({ cards: { paddingHorizontal: 20, paddingBottom: 16 } });
