import { StackActions } from '@react-navigation/native';

import { capitalizeString } from '@/app/utils/text';
import { useTexts } from '@/i18n/useTexts';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { ownEntry } from '@/state/ownEntry';
import type { ArticleRecord } from '@/state/records/article';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { AuthorName } from './AuthorName';
import { Row, RowText, RowTitle } from './Row';
import { RowPicture } from './RowPicture';
import { indexData, type RowPlace, sectionData } from './rowTap';

export function ArticleInfo({ article, ...place }: RowPlace & { article: ArticleRecord }) {
  const navigation = useAppNavigation();
  const { sections } = useTexts().article;
  const { _id, slug, title, image, author, categories = [] } = article;
  const [section = ''] = categories;
  const { screen } = place;

  const goToArticle = () => {
    const about = { article_id: _id, article_slug: slug, article_category: section };
    const data = { screen_name: screen, ...about, ...sectionData(place), ...indexData(place) };
    void sendEvent({ event: EVENT_NAMES.article.tapArticle, data });
    navigation.dispatch(StackActions.push('Article', { article, previousScreen: screen }));
  };

  return (
    <Row isSpread onPress={goToArticle} picture={<RowPicture image={image} placeholder="icon_article_white" />}>
      <RowTitle>{title}</RowTitle>
      <AuthorName author={author} />
      {categories.length > 0 && <RowText>{capitalizeString(ownEntry(sections, section))}</RowText>}
    </Row>
  );
}
