import { capitalizeString } from '@/app/utils/text';
import type { DishEntry } from '@/state/dishes/reducer';

import { ItemCard } from './ItemCard';

interface Props {
  dish: DishEntry;
  chooseDish: () => void;
}

/** Members write the names of dishes as they like, so a name is capitalised until somebody has verified the dish. */
export const ChooseDishCard = ({ dish: { name = '', isVerified, image }, chooseDish }: Props) => (
  <ItemCard image={image} name={isVerified ? name : capitalizeString(name)} onPress={chooseDish} />
);
