/*
 * Draws the post that a repost refers to inside a bordered frame, or a notice or nothing when it
 * cannot be shown. `Repost` sorts out the unusable cases first, and `RepostedPost` then draws the
 * original and handles the ways out of it: to its author and to its own page. The media handlers
 * come from the surrounding card and are passed through untouched, so they act on the repost.
 * Tracking and navigation, in contrast, use the id of the original.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { navigateToUser } from '@/features/people/public/navigateToUser';
import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import type { ReviewEntry } from '@/state/reviews/all';
import { sendEvent } from '@/tracking/analytics';
import { entityType } from '@/tracking/entityType';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { entities } from '@/tracking/vocabulary';

import { useCardContext } from '../public/cardContext';
import { LinkPreview } from '../public/LinkPreview';
import { Overall } from '../public/Overall';
import { RDBPInfo } from '../public/RDBPInfo';
import { ReviewMediaSection } from '../public/ReviewMediaSection';
import { TextWithLinks } from '../public/TextWithLinks';
import { Author } from './Author';
import { isCardReview, type CardReview } from './cardReview';

/**
 * These belong to the repost, not to the post drawn here. Building them from the original's id
 * would send likes to the wrong post.
 */
interface MediaHandlers {
  claps: number;
  onDoubleTap: () => void;
  onVideoEnd: (videoId: string, endTime: number) => void;
}

/**
 * Uses the same frame as a shown original, so that the card keeps its look when the original is
 * gone.
 */
const Notice = ({ text }: { text: string }) => (
  <View style={styles.frame}>
    <CustomText style={styles.notice}>{text}</CustomText>
  </View>
);

interface Props extends MediaHandlers {
  /** The original post, as the record of the repost contains it. */
  review: ReviewEntry;
}

/** The original post, framed inside its repost. Likes there count for the repost. */
export function Repost({ review, ...media }: Props) {
  const { t } = useTranslation('repost');
  // This has to come first: the server's record may be as bare as `{}`, and the check also narrows
  // the type for the lines below.
  if (!isCardReview(review)) return <Notice text={t('originalPostUnavailable')} />;
  // Tested before the status, so an original without its author leaves no frame at all, not even
  // the notice about a deletion.
  if (!review.user) return null;
  if (review.status === 'deleted') return <Notice text={t('originalPostDeleted')} />;
  return (
    <View style={styles.frame}>
      <RepostedPost review={review} {...media} />
    </View>
  );
}

function RepostedPost({ review, ...media }: MediaHandlers & { review: CardReview }) {
  const { t } = useTranslation('repost');
  const navigation = useAppNavigation();
  const { screen } = useCardContext();
  // A missing score is shown as 0.
  const { _id, type, user, images, linkPreview, overall = 0, text, taggedEntities } = review;
  const isReview = type === 'dish' || type === 'product';

  const openPost = () => {
    // Only general posts use the post event and `post_id`. A listing therefore goes out as a
    // tapped review with `review_id`, and `entity_type` tells the two apart.
    const isPost = type === 'general';
    void sendEvent({
      event: isPost ? EVENT_NAMES.generalPost.tapPost : EVENT_NAMES.review.tapReview,
      data: {
        ...(isPost ? { post_id: _id } : { review_id: _id }),
        entity_id: _id,
        entity_type: entityType(review),
        screen_name: screen,
      },
    });
    // Pushes a new screen with just the id, even if a `Review` screen is already open, so that
    // going back returns to the repost.
    navigation.push('Review', { review: { _id }, previousScreen: screen });
  };

  // Images win over a link preview, as in the outer card, but here a restaurant post also shows
  // its subject. The stars stand beside the text without opening the detailed ratings.
  return (
    <>
      <View style={styles.author}>
        <Author onPress={() => void navigateToUser({ user, screen, type: 'push' })} user={user} />
      </View>
      {images?.length ? (
        <ReviewMediaSection review={review} {...media} />
      ) : (
        linkPreview?.url && (
          <View style={styles.link}>
            <LinkPreview
              entityId={_id}
              entityType={type === 'general' ? entities.post : entities.review}
              linkPreview={linkPreview}
            />
          </View>
        )
      )}
      {(isReview || type === 'restaurant') && (
        <View style={styles.subject}>
          <RDBPInfo isRepost review={review} />
        </View>
      )}
      <View style={styles.words}>
        {isReview && <Overall score={overall} />}
        {Boolean(text) && <TextWithLinks entityId={_id} taggedEntities={taggedEntities} text={text} />}
      </View>
      <Pressable accessibilityRole="button" onPress={openPost} style={styles.button}>
        <CustomText style={styles.buttonText}>{t(type === 'sales' ? 'seeListing' : 'seeOriginalPost')}</CustomText>
      </Pressable>
    </>
  );
}

const styles = StyleSheet.create({
  frame: {
    marginHorizontal: 16,
    marginBottom: 8,
    backgroundColor: COLORS.white,
    borderColor: config.colors.lightGrey,
    borderRadius: 8,
    borderWidth: 1,
    overflow: 'hidden',
  },
  notice: { padding: 8, fontFamily: FONTS.Montserrat[600] },
  author: { flexDirection: 'row', padding: 8 },
  link: { paddingHorizontal: 8 },
  subject: { padding: 8 },
  words: { gap: 4, paddingHorizontal: 8, paddingTop: 8 },
  button: {
    minHeight: 36,
    justifyContent: 'center',
    marginHorizontal: 8,
    marginTop: 8,
    marginBottom: 12,
    padding: 8,
    borderColor: COLORS.liquorice.p60,
    borderRadius: 20,
    borderWidth: 1,
  },
  buttonText: { fontFamily: FONTS.Montserrat[600], textAlign: 'center' },
});
