import { useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { isValidHttpUrl } from '@/app/utils/links';
import { CustomText } from '@/components/CustomText';
import { OptimizedImage } from '@/components/OptimizedImage';
import type { LoadedPicture } from '@/platform/image.types';

import type { MarkdownElement } from './readMarkdown';
import { textStyles } from './textStyles';

/**
 * A picture, or its alternative text until it has loaded. Only then its height is known: below the visible part of the
 * page it takes that height, elsewhere it is fitted into the placeholder, so that the text does not jump.
 */
export function Picture({ element }: { element: MarkdownElement }) {
  const { address, text } = element;
  const { height: screenHeight } = useWindowDimensions();
  const room = useRef<View>(null);
  const [aspectRatio, setAspectRatio] = useState(1);
  const [hasCome, setHasCome] = useState(false);
  if (!address || !isValidHttpUrl(address)) return <CustomText style={textStyles.body}>{text}</CustomText>;

  const show = ({ source: { width, height } }: LoadedPicture) => {
    setHasCome(true);
    room.current?.measureInWindow((_x, top) => {
      if (top > screenHeight && width > 0 && height > 0) setAspectRatio(width / height);
    });
  };

  return (
    <View ref={room} style={[styles.room, { aspectRatio }, !hasCome && styles.empty]}>
      {!hasCome && (
        <CustomText aria-hidden style={styles.words}>
          {text}
        </CustomText>
      )}
      <OptimizedImage
        accessibilityLabel={text}
        onLoad={show}
        path={address}
        resizeMode="contain"
        style={[styles.picture, !hasCome && styles.hidden]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  room: { width: '100%', justifyContent: 'center', overflow: 'hidden', borderRadius: 12 },
  empty: { backgroundColor: COLORS.liquorice.p20 },
  words: { padding: 24, lineHeight: 20, textAlign: 'center', color: COLORS.liquorice.p70 },
  picture: { position: 'absolute', width: '100%', height: '100%' },
  // Hides the icon that browsers draw for a broken picture.
  hidden: { opacity: 0 },
});
