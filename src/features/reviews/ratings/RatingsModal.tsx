/*
 * Chooses one of two lists of criteria from the config and draws a `Rating` row for each entry
 * inside a `ModalBody`.
 */
import { StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { capitalizeString } from '@/app/utils/text';

import type { CardReview } from '../card/cardReview';
import { ModalBody } from './ModalBody';
import { Rating } from './Rating';

interface Props {
  review: CardReview;
  closeModal: () => void;
}

const { food, other } = config.reviews;

/** The ratings of a review for each criterion, such as taste or value. */
export function RatingsModal({ review, closeModal }: Props) {
  // A review without ratings still gets all rows, each with an undefined rating.
  const { type, dish, product, brand, rating = {} } = review;
  // A product counts as food only through its brand, so one without a brand gets the other list.
  const isFood = type === 'dish' || (type === 'product' && brand?.category === 'food');
  const title = dish ? capitalizeString(dish.name) : product?.name;
  return (
    <ModalBody closeModal={closeModal} title={title}>
      <View style={styles.ratings}>
        {(isFood ? food : other).map((category) => (
          <Rating category={category} key={category} rating={rating[category]} />
        ))}
      </View>
    </ModalBody>
  );
}

const styles = StyleSheet.create({ ratings: { padding: 12 } });
