import { useLayoutEffect, useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { ErrorScreen } from './errors/ErrorScreen';
import { Loading } from './Loading';

/**
 * A screen whose code is fetched when it is first opened, in the browser as a file of its own. On a
 * phone the code is there already and the screen shows at once.
 */
export function lazyScreen<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  let loaded: ComponentType<Props> | undefined;

  function LazyScreen(props: Props) {
    const [Screen, setScreen] = useState(() => loaded);
    const [hasFailed, setHasFailed] = useState(false);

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
    if (hasFailed) return <ErrorScreen onRetry={() => setHasFailed(false)} />;
    return (
      <View style={styles.screen}>
        <Loading color={COLORS.tangerine.p100} />
      </View>
    );
  }
  return LazyScreen;
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: COLORS.white },
});
