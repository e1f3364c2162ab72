/*
 * Turns a function that loads a component into a component that can be put into a navigator right
 * away. What was loaded is kept once per `lazyScreen` call, outside React, while each mounted
 * instance has state of its own: it shows the loading sign, then the screen, or an error with a
 * button that starts the load again.
 */
import { useLayoutEffect, useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { Loading } from '@/components/Loading';
import { useTranslation } from '@/i18n/i18n';

/**
 * A screen whose code is fetched when it is first opened, in the browser as a file of its own. On a
 * phone the code is there already and the screen shows at once.
 */
export function lazyScreen<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  // Shared by all instances from this call: once a load has succeeded, an instance mounted later
  // starts with the component and skips the loading sign.
  let loaded: ComponentType<Props> | undefined;

  function LazyScreen(props: Props) {
    // React calls a function that is given to `useState` or to a setter. The component is
    // therefore wrapped in another function, here and in `setScreen`; otherwise React would run a
    // function component as if it computed the state.
    const [Screen, setScreen] = useState(() => loaded);
    const [hasFailed, setHasFailed] = useState(false);

    // A failure sets `hasFailed`, and the effect then returns early, so a broken connection does
    // not cause an endless loop of loads. "Try again" sets it back to false; as a dependency, that
    // runs the effect and calls `load` anew.
    useLayoutEffect(() => {
      if (Screen || hasFailed) return;
      load().then(
        (component) => {
          loaded = component;
          setScreen(() => component);
        },
        () => setHasFailed(true),
      );
    }, [Screen, hasFailed]);

    if (Screen) return <Screen {...props} />;
    return (
      <View style={styles.screen}>
        {hasFailed ? <LoadError onRetry={() => setHasFailed(false)} /> : <Loading color={COLORS.tangerine.p100} />}
      </View>
    );
  }
  return LazyScreen;
}

function LoadError({ onRetry }: { onRetry: () => void }) {
  const { t } = useTranslation();
  return (
    <>
      <CustomText style={styles.title}>{t('webview.error.message')}</CustomText>
      <CustomText style={styles.details}>{t('webview.error.details')}</CustomText>
      <Button onPress={onRetry} text={t('webview.error.tryAgain')} />
    </>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    backgroundColor: COLORS.white,
  },
  title: { fontFamily: FONTS.Montserrat[600], fontSize: 16 },
  details: { marginTop: 8, marginBottom: 24, textAlign: 'center' },
});
