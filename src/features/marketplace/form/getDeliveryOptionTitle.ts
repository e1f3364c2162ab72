import type { Translate } from '@/i18n/i18n';

const standardTitles = ['delivery.pickup', 'delivery.local', 'delivery.international'] as const;

/** The title may be one of three text keys, which are translated. Any other is shown as it is. */
export function getDeliveryOptionTitle(t: Translate, title: string): string {
  const key = standardTitles.find((one) => one === title);
  return key ? t(`salesPost.${key}`) : title;
}
