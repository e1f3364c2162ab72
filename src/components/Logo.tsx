/*
 * Fits the picture into its parent, which needs a height for the percentages to work; `contain`
 * leaves space free rather than cropping or distorting.
 */
import { Image, StyleSheet, View } from 'react-native';

import logo from '@/assets/logo.png';

/** The app's name, as large as its parent allows. */
export const Logo = () => (
  <View accessibilityLabel="logoContainer" style={styles.container}>
    <Image accessibilityLabel="logoImage" resizeMode="contain" source={logo} style={styles.image} />
  </View>
);

const styles = StyleSheet.create({
  container: { width: '100%', height: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  image: { width: '100%', height: '100%' },
});
