/*
 * Shows an article as a row with its title, its author and its first category. A tap reports the
 * article together with its place in the list, then opens it. Unlike the rows that go through
 * `useOpenPage`, this one sends the event and navigates itself, so it also has to put
 * `screen_name` into the data.
 */
import { StackActions } from '@react-navigation/native';

import { capitalizeString } from '@/app/utils/text';
import { useTexts } from '@/i18n/useTexts';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { getEntry } from '@/state/getEntry';
import type { ArticleRecord } from '@/state/records/article';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { AuthorName } from './AuthorName';
import { Row, RowText, RowTitle } from './Row';
import { RowPicture } from './RowPicture';
import { indexData, type RowContext, sectionData } from './rowTap';

export function ArticleInfo({ article, ...context }: RowContext & { article: ArticleRecord }) {
  const navigation = useAppNavigation();
  const { sections } = useTexts().article;
  const { _id, slug, title, image, author, categories = [] } = article;
  // An article without categories gets an empty section, which is still reported, while the line
  // for it is left out of the row.
  const [section = ''] = categories;
  const { screen } = context;

  const goToArticle = () => {
    const about = { article_id: _id, article_slug: slug, article_category: section };
    const data = { screen_name: screen, ...about, ...sectionData(context), ...indexData(context) };
    // Not awaited, so the page opens without waiting for the tracking.
    void sendEvent({ event: EVENT_NAMES.article.tapArticle, data });
    // `push` adds a new page even when another article is already open, so going back leads to
    // that one.
    navigation.dispatch(StackActions.push('Article', { article, previousScreen: screen }));
  };

  return (
    <Row isSpread onPress={goToArticle} picture={<RowPicture image={image} placeholder="icon_article_white" />}>
      <RowTitle>{title}</RowTitle>
      <AuthorName author={author} />
      {categories.length > 0 && <RowText>{capitalizeString(getEntry(sections, section))}</RowText>}
    </Row>
  );
}
