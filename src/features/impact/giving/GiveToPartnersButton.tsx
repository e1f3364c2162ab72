/*
 * Draws the header's give button, whose look tells whether the amounts can be given while every
 * press goes to `handleGive`.
 */
import { HeaderPill } from '@/components/HeaderPill';
import { useTranslation } from '@/i18n/i18n';

interface Props {
  /** Changes only the look: the button can be pressed either way. */
  canGive?: boolean;
  isGiving?: boolean;
  handleGive: () => void;
}

export function GiveToPartnersButton({ canGive = false, isGiving = false, handleGive }: Props) {
  const { t } = useTranslation('challenge.redemptionInfo');
  // The label carries the inverse of `canGive`: "give-disabled-true" stands for an unready look,
  // not for a blocked press.
  return (
    <HeaderPill
      accessibilityLabel={`give-disabled-${!canGive}`}
      isBusy={isGiving}
      label={t('give')}
      look={canGive ? 'primary' : 'unreadyInHeader'}
      onPress={handleGive}
    />
  );
}
