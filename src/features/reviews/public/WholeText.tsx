/*
 * Runs the text through `parseText` with no tagged entities, so only mention markup, web addresses
 * and hashtags in the text itself become links.
 */
import { StyleSheet } from 'react-native';

import { CustomText } from '@/components/CustomText';

import { parseText } from '../text/parseText';
import { Pieces } from '../text/Pieces';

/** A text with its links, never cut. */
export const WholeText = ({ text }: { text: string }) => (
  <CustomText selectable style={styles.text}>
    <Pieces pieces={parseText(text, [])} />
  </CustomText>
);

const styles = StyleSheet.create({ text: { fontSize: 14, lineHeight: 20 } });
