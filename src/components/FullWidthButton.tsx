import { StyleSheet, View } from 'react-native';

import { Button, type ButtonProps } from './Button';

/** A button that fills a row. It always has the normal size. */
export const FullWidthButton = ({
  type,
  text,
  onPress,
  style,
}: Pick<ButtonProps, 'type' | 'text' | 'onPress' | 'style'>) => (
  <View style={styles.row}>
    <Button onPress={onPress} style={style} text={text} type={type} />
  </View>
);

const styles = StyleSheet.create({
  row: { width: '100%', paddingHorizontal: 12, marginTop: 4, marginBottom: 8 },
});
