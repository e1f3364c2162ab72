import { capitalizeString } from '@/app/utils/text';
import type { DishEntry } from '@/state/dishes/reducer';

import { ItemCard } from './ItemCard';

interface Props {
  dish: DishEntry;
  chooseDish: () => void;
}

/** Capitalises the name until somebody has verified the dish: members write it as they like. */
export const ChooseDishCard = ({ dish: { name = '', isVerified, image }, chooseDish }: Props) => (
  <ItemCard image={image} name={isVerified ? name : capitalizeString(name)} onPress={chooseDish} />
);
