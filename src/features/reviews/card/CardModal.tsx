import { Modal } from '@/platform/modal';

import { ModalEdit } from '../menu/ModalEdit';
import { RatingsModal } from '../ratings/RatingsModal';
import type { CardReview } from './cardReview';

export type CardModalKind = 'ratings' | 'edit';

interface Props {
  kind: CardModalKind;
  review: CardReview;
  closeModal: () => void;
}

/** The modals of a card: the ratings and the author's menu. Mounted only while one is open. */
export const CardModal = ({ kind, review, closeModal }: Props) => (
  <Modal animationType="fade" onRequestClose={closeModal} statusBarTranslucent transparent visible>
    {kind === 'edit' ? (
      <ModalEdit closeModal={closeModal} review={review} />
    ) : (
      <RatingsModal closeModal={closeModal} review={review} />
    )}
  </Modal>
);
