import { Header } from '@/components/Header';
import { useAndroidBackButton } from '@/components/useAndroidBackButton';
import { useTranslation } from '@/i18n/i18n';
import { leaveScreen } from '@/navigation/leaving';
import type { ScreenProps } from '@/navigation/routes';
import { screens } from '@/tracking/vocabulary';

import { CuisinePicker } from './CuisinePicker';

/** The picker as a page of its own, which the form that asked for cuisines opens. */
export function Cuisines({ navigation, route }: ScreenProps<'Cuisines'>) {
  const { t } = useTranslation('cuisines');
  const { cuisines, updateCuisines } = route.params ?? {};
  const leave = () => {
    leaveScreen(navigation);
    return true;
  };
  useAndroidBackButton(leave);

  return (
    <CuisinePicker
      cuisines={cuisines}
      header={
        <Header
          canGoBack
          navigation={navigation}
          previousScreen={screens.optionals}
          screen={screens.cuisines}
          title={t('header')}
        />
      }
      onApply={(chosen) => {
        updateCuisines?.(chosen);
        leave();
      }}
    />
  );
}
