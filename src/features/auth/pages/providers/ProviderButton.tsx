import type { ReactNode } from 'react';

import { useTranslation } from '@/i18n/i18n';

import { Button } from '../form/Button';

export interface ProviderProps {
  disabled?: boolean;
  loading?: boolean;
}

interface Props extends ProviderProps {
  source: 'Apple' | 'Google';
  icon: ReactNode;
  onPress: () => void;
}

export function ProviderButton({ source, icon, ...props }: Props) {
  const { t } = useTranslation();
  return (
    <Button icon={icon} mode="outlined" style={{ marginBottom: 12 }} {...props}>
      {t('simpleSignUp.button.continuePlatform', { source })}
    </Button>
  );
}
