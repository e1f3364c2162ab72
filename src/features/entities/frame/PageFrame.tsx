import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { ErrorBoundary } from '@/components/errors/ErrorBoundary';
import { Header } from '@/components/Header';
import { Retry } from '@/components/Retry';
import { useAndroidBackButton } from '@/components/useAndroidBackButton';
import { tapBack } from '@/navigation/leaving';
import { useAppNavigation } from '@/navigation/useAppNavigation';

interface Props {
  /** The analytics name of the page, or the key of that name in `screens`. */
  screen: string;
  /** The analytics name of the screen that led here. */
  previousScreen?: string;
  title?: string;
  /** Buttons on the right side of the header. */
  actions?: ReactNode;
  /** Called when the body could not be drawn and somebody presses "Retry". */
  startOver?: () => void;
  children: ReactNode;
}

/**
 * The frame of the pages of restaurants, dishes, products, brands and hashtags: a header, and a body in an error
 * boundary.
 */
export function PageFrame({ screen, previousScreen, title, actions, startOver, children }: Props) {
  const navigation = useAppNavigation();
  const [tries, setTries] = useState(0);
  const wayBack = { screen, previousScreen };
  useAndroidBackButton(() => tapBack(navigation, wayBack));
  const retry = () => {
    startOver?.();
    setTries(tries + 1);
  };

  return (
    <SafeAreaView edges={['top']} style={styles.page}>
      <Header {...wayBack} canGoBack navigation={navigation} rightComponent={actions} title={title} />
      <View style={styles.body}>
        <ErrorBoundary fallback={<Retry retry={retry} />} resetKey={`try ${tries}`} source={`${screen} page`}>
          {children}
        </ErrorBoundary>
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLORS.white },
  body: { flex: 1 },
});
