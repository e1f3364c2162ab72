import type { Translate } from '@/i18n/i18n';

const known = ['delivery.pickup', 'delivery.local', 'delivery.international'] as const;

/** Three titles are stored as keys of texts; everything else is the seller's own word, whatever it says. */
export function getDeliveryOptionTitle(t: Translate, title: string): string {
  const key = known.find((one) => one === title);
  return key ? t(`salesPost.${key}`) : title;
}
