/*
 * Draws one linked piece of a text. A press dispatches `openLink`, which sends the analytics event
 * and then follows the address.
 */
import { StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { CustomText } from '@/components/CustomText';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { useAppDispatch } from '@/state/hooks';

import { openLink } from './openLink';

interface Props {
  /** A web address, or a path of the app such as "/hashtags/vegan". */
  url: string;
  /**
   * Can be shorter than what `url` leads to: `cutText` shortens the text of a piece and leaves its
   * address whole.
   */
  text: string;
}

export function Link({ url, text }: Props) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  return (
    <CustomText accessibilityRole="link" onPress={() => dispatch(openLink(navigation, url))} style={styles.link}>
      {text}
    </CustomText>
  );
}

const styles = StyleSheet.create({ link: { color: COLORS.ocean.p100 } });
