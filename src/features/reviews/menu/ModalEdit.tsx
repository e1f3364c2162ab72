/*
 * Lays out the menu over a dimmed page and decides by the type of the post which rows appear.
 * Editing, deleting and the extra rows for sales posts are handed to their own modules, while this
 * component closes the menu around them. Deleting takes two steps: the row opens a dialog, and
 * only its yes button reaches the deletion.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { capitalizeString } from '@/app/utils/text';
import { Backdrop } from '@/components/Backdrop';
import { CustomText } from '@/components/CustomText';
import { DeleteIcon } from '@/components/icons/DeleteIcon';
import { EditIcon } from '@/components/icons/EditIcon';
import { useTranslation, type Translate } from '@/i18n/i18n';
import { joinWords } from '@/i18n/joinWords';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { dialogs } from '@/platform/dialogs';
import { useAppDispatch } from '@/state/hooks';

import type { CardReview } from '../card/cardReview';
import { useCardContext } from '../public/cardContext';
import { MenuItem } from './MenuItem';
import { canBeDeleted, deletePost } from './deletePost';
import { editPost, isDonation } from './editPost';
import { ImpactStatusContextMenu } from './ImpactStatusContextMenu';
import { SalesPostContextMenu } from './SalesPostContextMenu';

interface Props {
  review: CardReview;
  closeModal: () => void;
}

function titleOf(review: CardReview, t: Translate): string {
  const { type, dish, product, restaurant } = review;
  if (type === 'general') return t('reviewModal.generalPost');
  if (type === 'sales') return t(isDonation(review) ? 'app.donation' : 'reviewModal.salesPost');
  // Types other than restaurant and dish read the product here. When no name is found, the title
  // falls back to the plain word for a review.
  const name = type === 'restaurant' ? restaurant?.name : capitalizeString((type === 'dish' ? dish : product)?.name);
  return name ? joinWords(t('reviewModal.reviewOf'), name) : t('app.review');
}

/** What authors can do with their own post. */
export function ModalEdit({ review, closeModal }: Props) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const { screen } = useCardContext();
  const { _id, type } = review;
  // A restaurant review is neither a review nor a post by these two flags, so it gets no impact
  // row and no delete row.
  const isReview = type === 'dish' || type === 'product';
  const isPost = type === 'general' || type === 'sales';
  // A general post that carries another review counts as a repost, whether or not it has text of
  // its own.
  const isRepost = type === 'general' && Boolean(review.review);

  const edit = () => {
    closeModal();
    dispatch(editPost({ review, screen, navigation }));
  };
  const confirm = () => {
    // Asked when the viewer confirms, not when the dialog opens, so the answer fits the state at
    // that moment. On a refusal the menu stays open.
    if (!dispatch(canBeDeleted(_id))) return;
    closeModal();
    void dispatch(deletePost(review, screen));
  };
  // Cancelling closes the menu too, not just the dialog.
  const askToDelete = () =>
    dialogs.alert(
      t('reviewModal.confirmDelete1'),
      t(isPost ? 'reviewModal.confirmDeleteGeneralPost' : 'reviewModal.confirmDeleteReview'),
      [
        { text: t('app.cancel'), style: 'cancel', onPress: closeModal },
        { text: t('app.yes'), onPress: confirm },
      ],
    );

  // For example, a dish review shows impact, edit and delete, a sales post shows edit, delete and
  // the sales rows, and a repost shows delete alone. The backdrop comes before the box so that the
  // box lies on top and receives its own presses.
  return (
    <View style={styles.page}>
      <Backdrop onClose={closeModal} testID="beside-menu" />
      <View style={styles.box}>
        <Pressable accessible={false} tabIndex={-1} onPress={closeModal}>
          <CustomText style={styles.title}>{titleOf(review, t)}</CustomText>
        </Pressable>
        {isReview && <ImpactStatusContextMenu closeModal={closeModal} reviewId={_id} />}
        {!isRepost && (
          <MenuItem onPress={edit} testID="edit-post" text={t('reviewModal.edit')}>
            <EditIcon color={COLORS.black} />
          </MenuItem>
        )}
        {(isReview || isPost) && (
          <MenuItem onPress={askToDelete} text={t('reviewModal.delete')}>
            <DeleteIcon color={COLORS.black} />
          </MenuItem>
        )}
        {type === 'sales' && <SalesPostContextMenu closeModal={closeModal} review={review} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.5)' },
  box: { width: '75%', backgroundColor: COLORS.white, borderRadius: 4, overflow: 'hidden' },
  title: {
    paddingHorizontal: 12,
    paddingVertical: 8,
    backgroundColor: config.colors.lightGrey,
    fontFamily: FONTS.Montserrat[600],
  },
});
