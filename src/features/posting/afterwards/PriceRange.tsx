/*
 * Turns each configured price range into a segment whose value and label are the same string, so
 * what onChoose receives, and the draft stores, is exactly the text the member pressed.
 */
import { config } from '@/app/config';

import { Question } from './Question';
import { Segments } from './Segments';

interface Props {
  question: string;
  price: string | undefined;
  onChoose: (price: string) => void;
  color?: string;
}

/** Asks for a price range, from cheap to expensive. */
export const PriceRange = ({ question, price, onChoose, color = config.colors.omnivore }: Props) => (
  <Question label={question}>
    <Segments
      chosen={price}
      onChoose={onChoose}
      question={question}
      segments={config.lists.priceRange.map((range) => ({ value: range, label: range, color }))}
    />
  </Question>
);
