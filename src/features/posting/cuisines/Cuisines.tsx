import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { Header } from '@/components/Header';
import { useAndroidBackButton } from '@/components/useAndroidBackButton';
import { useTranslation } from '@/i18n/i18n';
import { leaveScreen } from '@/navigation/leaving';
import type { ScreenProps } from '@/navigation/routes';
import { screens } from '@/tracking/vocabulary';

import { CuisinePicker } from './CuisinePicker';

/** The cuisine picker as a screen, opened by the form that asks for cuisines. */
export function Cuisines({ navigation, route }: ScreenProps<'Cuisines'>) {
  const { t } = useTranslation('cuisines');
  const { cuisines, updateCuisines } = route.params ?? {};
  const leave = () => {
    leaveScreen(navigation);
    return true;
  };
  useAndroidBackButton(leave);

  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <Header
        canGoBack
        navigation={navigation}
        previousScreen={screens.optionals}
        screen={screens.cuisines}
        title={t('header')}
      />
      <CuisinePicker
        cuisines={cuisines}
        onApply={(chosen) => {
          updateCuisines?.(chosen);
          leave();
        }}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: COLORS.white } });
