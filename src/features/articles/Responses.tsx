/*
 * Shows the comments below an article and a bordered box that invites the reader to add one. The
 * box is a button and takes no text: a press reports the event and opens the Comments screen for
 * this article. The comments come with the article, so nothing is fetched here.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { CommentsContainer } from '@/features/comments/public/CommentsContainer';
import { CardContextProvider } from '@/features/reviews/public/cardContext';
import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { entities, screens } from '@/tracking/vocabulary';

import type { ShownArticle } from './useArticle';

const screen = screens.article;

interface Props {
  article: ShownArticle;
  /** The id from the route, for analytics. Links have only the slug of an article, so it may be missing. */
  routeId?: string;
}

/** The comments on an article, and the way to add one. */
export function Responses({ article, routeId }: Props) {
  // `comments` has three cases. If it is missing, neither the list nor the invitation is drawn; if
  // it is empty, the invitation appears; otherwise the list stands alone.
  const { _id, comments } = article;
  const { t } = useTranslation('article');
  // Taken from the hook, as this is a part of a page and gets no `navigation` prop.
  const navigation = useAppNavigation();

  const navigateToComments = () => {
    // `entity_id` is the route's id and may be undefined, while the navigation below uses the
    // loaded article's `_id`. Swapping them would leave the Comments screen without an id after a
    // link.
    const data = { screen_name: screen, entity_type: entities.article, entity_id: routeId, is_reply: false };
    void sendEvent({ event: EVENT_NAMES.comment.tapComments, data });
    // Hands over just the id, not the comments shown here.
    navigation.push('Comments', { sourceScreen: entities.article, type: 'article', item: { _id } });
  };

  return (
    <View style={styles.block}>
      <CustomText accessibilityRole="header" style={styles.heading}>
        {t('comments')}
      </CustomText>
      <Pressable accessibilityRole="button" onPress={navigateToComments} style={styles.add}>
        <CustomText style={styles.hint}>{t('addComment')}</CustomText>
      </Pressable>
      {comments && (
        <CardContextProvider screen={screen}>
          <CommentsContainer item={{ _id, comments }} type="article" />
        </CardContextProvider>
      )}
      {comments?.length === 0 && <CustomText style={styles.invitation}>{t('noResponse')}</CustomText>}
    </View>
  );
}

/**
 * `add` has the border and inner space of a text field, and `hint` plays the part of its
 * placeholder.
 */
const styles = StyleSheet.create({
  block: { marginTop: 40, paddingTop: 24, borderTopWidth: 1, borderTopColor: COLORS.liquorice.p40 },
  heading: { fontFamily: FONTS.Montserrat[600], fontSize: 20, lineHeight: 28, textAlign: 'center' },
  add: {
    minHeight: 48,
    justifyContent: 'center',
    marginVertical: 16,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: COLORS.liquorice.p50,
    borderRadius: 8,
  },
  hint: { color: COLORS.liquorice.p70 },
  invitation: { fontFamily: FONTS.Montserrat[600], lineHeight: 20, textAlign: 'center' },
});
