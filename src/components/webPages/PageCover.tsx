import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';

import { Loading } from '../Loading';

/** Hides a page of which nothing can be seen yet. */
export const PageCover = () => (
  <View style={styles.cover}>
    <Loading color={COLORS.tangerine.p100} />
  </View>
);

const styles = StyleSheet.create({
  cover: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: COLORS.white },
});
