import type { Translate } from '@/i18n/i18n';

const known = ['delivery.pickup', 'delivery.local', 'delivery.international'] as const;

/** Three titles are stored as i18n keys; any other is the seller's own text. */
export function getDeliveryOptionTitle(t: Translate, title: string): string {
  const key = known.find((one) => one === title);
  return key ? t(`salesPost.${key}`) : title;
}
