import type { OutgoingPost } from '@/services/post/outgoingPost';

/** Whether the dish or product is chosen. A review that was begun at a restaurant knows only where it was eaten. */
export const hasItem = ({ dish, product }: OutgoingPost): boolean =>
  [dish, product].some((item) => item?._id || item?.name);
