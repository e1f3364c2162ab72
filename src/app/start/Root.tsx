/*
 * Draws the frame around all screens and runs what lives as long as the app is mounted. The hooks
 * subscribe to the app's state, to links and to changes of the viewer, while `startUp` fills the
 * store that the screens and these hooks read.
 */
import { useEffect, type RefObject } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useAppTheme } from '@/app/theme';
import { SafeAreaFlashMessage } from '@/components/flash/SafeAreaFlashMessage';
import { HEADER_HEIGHT } from '@/components/Header';
import { RootNavigator } from '@/navigation/tree/RootNavigator';
import { PressGuard } from '@/platform/pressGuard';
import { useAppDispatch } from '@/state/hooks';

import { startUp } from './startUp';
import { useUpdateFeatureFlags } from './useUpdateFeatureFlags';
import { useForeground } from './useForeground';
import { useIncomingLinks } from './useIncomingLinks';

/** Starts the session, listens to phone and links, and shows the screens. */
export function Root({ appContainerRefForSentry }: { appContainerRefForSentry: RefObject<unknown> }) {
  const { colors } = useAppTheme();
  const { top } = useSafeAreaInsets();
  const dispatch = useAppDispatch();

  // Effects run in the order of these calls, so the listeners are in place before `startUp`
  // dispatches anything.
  useForeground();
  useIncomingLinks();
  useUpdateFeatureFlags();
  // `dispatch` stays the same between renders, so the start runs once per mount and not at every
  // render.
  useEffect(() => {
    void startUp(dispatch);
  }, [dispatch]);

  return (
    <PressGuard>
      <View style={styles.screen}>
        <StatusBar animated backgroundColor={colors.surface} barStyle="dark-content" />
        <RootNavigator appContainerRefForSentry={appContainerRefForSentry} />
        {/* Below the header, so that a message never covers the back button. */}
        <SafeAreaFlashMessage floating position={{ top: top + HEADER_HEIGHT }} />
      </View>
    </PressGuard>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
