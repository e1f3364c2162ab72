/*
 * Draws the row of buttons in a page's header. The page type picks the buttons from a table, while
 * the flags only decide how they look and the handlers what a press does. The share button stands
 * outside the table: it appears on each type of page unless it is hidden. The order on the screen
 * is fixed by the markup, not by the order in the table.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { AnimatedButton } from '@/components/AnimatedButton';
import { CustomText } from '@/components/CustomText';
import { BookmarkEmptyIcon } from '@/components/icons/BookmarkEmptyIcon';
import { BookmarkSolidIcon } from '@/components/icons/BookmarkSolidIcon';
import { ClapIcon } from '@/components/icons/ClapIcon';
import { ShareIcon } from '@/components/icons/ShareIcon';
import { PageFollowButton } from '@/components/PageFollowButton';
import { toggleState } from '@/components/toggleState';
import { useTranslation } from '@/i18n/i18n';
import { getEntry } from '@/state/getEntry';

/**
 * These keys serve both as handler names and as the entries of the table below, so the compiler
 * rejects a table entry that has no handler here.
 */
interface Actions {
  follow?: () => void;
  edit?: () => void;
  like?: () => void;
  save?: () => void;
  share?: () => void;
}

interface Props extends Actions {
  /** The kind of page, which decides what buttons there are. */
  type: string;
  /**
   * Unlike the two flags below, this one gets no default and reaches the follow button as
   * undefined when it is not given.
   */
  isFollowing?: boolean;
  isLiked?: boolean;
  isSaved?: boolean;
  hideShare?: boolean;
}

/** The buttons for each kind of page. In addition, every page can have a share button. */
const actionsOf: Record<string, (keyof Actions)[]> = {
  restaurant: ['follow', 'save'],
  brand: ['follow', 'save'],
  dish: ['save'],
  product: ['save'],
  hashtag: ['follow'],
  article: ['like', 'save'],
  userCollection: ['follow', 'like'],
  viewerCollection: ['edit'],
};

/**
 * Stands in for handlers that were not passed, so that the buttons can call theirs without a
 * check.
 */
const nothing = () => {};

/** The buttons on the right side of a page's header. */
export function PageActions({
  type,
  isFollowing,
  isLiked = false,
  isSaved = false,
  hideShare = false,
  ...handlers
}: Props) {
  const { t } = useTranslation('app');
  // The handlers do not influence which buttons are shown: a button chosen by the type appears
  // even without its handler, and a press then has no effect.
  const { follow = nothing, edit = nothing, like = nothing, save = nothing, share = nothing } = handlers;
  // A type that is not in the table gets no buttons of its own, only the share button. For
  // "article", the row is like, save and share.
  const actions = getEntry(actionsOf, type) ?? [];
  const Bookmark = isSaved ? BookmarkSolidIcon : BookmarkEmptyIcon;

  return (
    <View style={styles.row}>
      {actions.includes('follow') && (
        <View style={styles.follow}>
          <PageFollowButton follow={follow} isFollowing={isFollowing} />
        </View>
      )}
      {actions.includes('edit') && (
        <Pressable accessibilityRole="button" hitSlop={2} onPress={edit} style={styles.button}>
          <View style={styles.pill}>
            <CustomText style={styles.edit}>{t('edit')}</CustomText>
          </View>
        </Pressable>
      )}
      {actions.includes('like') && (
        <AnimatedButton {...toggleState(isLiked)} accessibilityLabel={t('like')} onPress={like} style={styles.button}>
          <ClapIcon color={isLiked ? COLORS.tangerine.p100 : config.colors.white} height={28} width={28} />
        </AnimatedButton>
      )}
      {actions.includes('save') && (
        <IconButton isSelected={isSaved} label={t('save')} onPress={save} testID="actions-save">
          <Bookmark height={24} width={24} />
        </IconButton>
      )}
      {!hideShare && (
        <IconButton label={t('share')} onPress={share} testID="actions-share">
          <ShareIcon height={24} width={24} />
        </IconButton>
      )}
    </View>
  );
}

interface IconButtonProps {
  label: string;
  /**
   * Leave this undefined for a plain button. False means a toggle that is off, which is announced
   * differently from a button without a state.
   */
  isSelected?: boolean;
  onPress: () => void;
  testID: string;
  children: ReactNode;
}

/**
 * `onPress` and `testID` reach the `Pressable` through the rest props. The explicit props come
 * after the spreads and so cannot be overridden by them. The slop of 2 on each side extends the 40
 * point height of the button to a touch target of 44.
 */
const IconButton = ({ label, isSelected, children, ...pressable }: IconButtonProps) => (
  <Pressable
    {...pressable}
    {...(isSelected !== undefined && toggleState(isSelected))}
    accessibilityLabel={label}
    accessibilityRole="button"
    hitSlop={2}
    style={styles.button}
  >
    {children}
  </Pressable>
);

const styles = StyleSheet.create({
  // Aligns the last icon, not its larger touch target, with the text of the page.
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', marginRight: -8 },
  follow: { marginRight: 4 },
  button: { minWidth: 40, height: 40, alignItems: 'center', justifyContent: 'center', marginLeft: 4 },
  pill: {
    minWidth: 61,
    minHeight: 28,
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingVertical: 4,
    backgroundColor: COLORS.liquorice.p30,
    borderRadius: 20,
  },
  edit: { fontFamily: FONTS.Montserrat[600], textAlign: 'center', color: COLORS.liquorice.p100 },
});
