/*
 * Draws the page of one article. The route brings an article that may be no more than an id or a
 * slug; `useArticle` turns it into the article to show, a status and a way to retry. From these,
 * `content` chooses between the text, a retry, a notice that there is no such article, and the
 * loading state. The header stays in all of these states, but its buttons need a loaded article.
 */
import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { FetchingData } from '@/components/FetchingData';
import { Header } from '@/components/Header';
import { Retry } from '@/components/Retry';
import { useAndroidBackButton } from '@/components/useAndroidBackButton';
import { useTranslation } from '@/i18n/i18n';
import { tapBack } from '@/navigation/leaving';
import type { ScreenProps } from '@/navigation/routes';
import { sendEvent, trackMoE } from '@/tracking/analytics';
import { EVENT_NAMES, MARKETING_EVENT_NAMES } from '@/tracking/eventNames';
import { entities, screens } from '@/tracking/vocabulary';

import { ArticleActions } from './ArticleActions';
import { ArticleHead } from './ArticleHead';
import { CustomMarkdown } from './CustomMarkdown';
import { MARGIN } from './markdown/textStyles';
import { Responses } from './Responses';
import { useArticle } from './useArticle';

const screen = screens.article;

/** One article of the editors, and what its readers say about it. */
export function Article({ navigation, route }: ScreenProps<'Article'>) {
  // A route without params leaves both values undefined; the page then still draws its header.
  const { article: routeArticle, previousScreen } = route.params ?? {};
  const { t } = useTranslation('article');
  const { article, status, retry } = useArticle(routeArticle);
  // The phone's back button gets the same `screen` and `previousScreen` as the header.
  useAndroidBackButton(() => tapBack(navigation, { screen, previousScreen }));

  // As an effect event it can read the route's article without being a dependency, so the effect
  // below runs on mount and not again when the params change. The view is reported before loading
  // ends, even for an article that is not found. After a link with just a slug, `article_id` is
  // undefined.
  const trackView = useEffectEvent(() => {
    const article_id = routeArticle?._id;
    void sendEvent({ event: EVENT_NAMES.article.viewArticle, data: { article_id } });
    trackMoE(MARKETING_EVENT_NAMES.moEngage.view.article, { article_id, article_title: routeArticle?.slug });
  });
  useEffect(() => trackView(), []);

  const content = () => {
    // Tested before the status, so an article at hand is shown whatever the status says.
    if (article) {
      return (
        <ScrollView contentContainerStyle={styles.content}>
          <ArticleHead article={article} />
          <CustomMarkdown entityId={article._id} entityType={entities.article} screen={screen}>
            {article.tempContent}
          </CustomMarkdown>
          <Responses article={article} routeId={routeArticle?._id} />
        </ScrollView>
      );
    }
    if (status === 'failed') return <Retry retry={retry} />;
    // Unlike a failed load, a missing article offers no retry. Other statuses fall through to the
    // loading text.
    if (status === 'missing') return <FetchingData hideLoading text={t('noArticle')} />;
    return <FetchingData text="Fetching article..." />;
  };

  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <Header
        canGoBack
        navigation={navigation}
        previousScreen={previousScreen}
        rightComponent={article && <ArticleActions article={article} routeId={routeArticle?._id} />}
        screen={screen}
      />
      <View style={styles.body}>{content()}</View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  body: { flex: 1 },
  // Longer lines are hard to read.
  content: {
    width: '100%',
    maxWidth: 600,
    alignSelf: 'center',
    paddingHorizontal: MARGIN,
    paddingTop: 8,
    paddingBottom: 32,
  },
});
