/*
 * Draws the centred block that stands in for an empty tab: a picture, a title, a text and, for the
 * owner of the page, a button. The `tab` prop is the one key into the tables below, which keeps
 * picture, wording and button label in step. Ownership is read from the store by `userId`; it
 * decides both the wording and whether `navigate` can be reached.
 */
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { FullWidthButton } from '@/components/FullWidthButton';
import { GroupChat } from '@/components/illustrations/GroupChat';
import { ShopBunny } from '@/components/illustrations/ShopBunny';
import { SocialApp } from '@/components/illustrations/SocialApp';
import { useTranslation } from '@/i18n/i18n';
import { useAppSelector } from '@/state/hooks';
import { selectIsViewer } from '@/state/users/selectors';

const illustrations = { reviews: GroupChat, posts: SocialApp, listings: ShopBunny };
/**
 * The values are the ends of translation keys, not texts to show. `EmptyTabName` is derived from
 * this table, so a new tab needs an entry here and in the two tables beside it.
 */
const textKeys = { reviews: 'Reviews', posts: 'Posts', listings: 'Listings' } as const;
const buttons = { reviews: 'createReview', posts: 'createPost', listings: 'createListing' } as const;

type EmptyTabName = keyof typeof textKeys;

interface Props {
  tab: EmptyTabName;
  /** The member whose page this is. */
  userId?: string;
  /** Opens the form for a first review, post or listing. Only the owner of the page gets a button for this. */
  navigate: () => unknown;
}

/** Shown instead of an empty list of reviews, posts or listings. */
export function EmptyTabCTA({ tab, userId, navigate }: Props) {
  const { t } = useTranslation('profile');
  const isOwner = useAppSelector((state) => selectIsViewer(state, userId));
  // With `tab` 'posts' the owner gets 'viewerNoPosts' and everybody else 'userNoPosts'. The title
  // adds 'Title' to the same key, so each combination needs two translations.
  const textKey = `${isOwner ? 'viewer' : 'user'}No${textKeys[tab]}` as const;
  const Illustration = illustrations[tab];
  return (
    <View style={styles.block}>
      <Illustration height={200} width={200} />
      <CustomText accessibilityRole="header" style={styles.title}>
        {t(`${textKey}Title`)}
      </CustomText>
      <CustomText style={styles.text}>{t(textKey)}</CustomText>
      {isOwner && <FullWidthButton onPress={navigate} text={t(buttons[tab])} />}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { minHeight: 400, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 20 },
  title: {
    marginTop: 16,
    fontFamily: FONTS.Montserrat[600],
    fontSize: 18,
    lineHeight: 24,
    textAlign: 'center',
    color: COLORS.liquorice.p100,
  },
  text: {
    marginTop: 8,
    marginBottom: 16,
    fontSize: 15,
    lineHeight: 20,
    textAlign: 'center',
    color: COLORS.liquorice.p80,
  },
});
