import { useTranslation } from '@/i18n/i18n';

import { ShareButton } from './ShareButton';

/** Lets the viewer share that they have donated. */
export function ShareRedemptionButton({ shareRedemption }: { shareRedemption: () => void }) {
  const { t } = useTranslation();
  return <ShareButton label={t('app.share')} onPress={shareRedemption} />;
}
