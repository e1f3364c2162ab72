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
 * A picture, or its alternative text until the picture has loaded. Only then is its shape known. A picture that is still
 * below the screen gets its full height; any other is fitted into the square placeholder, so that the text in view does
 * not jump.
 */
export function Picture({ element }: { element: MarkdownElement }) {
  const { address, text } = element;
  const { height: screenHeight } = useWindowDimensions();
  const frame = useRef<View>(null);
  const [aspectRatio, setAspectRatio] = useState(1);
  const [hasLoaded, setHasLoaded] = useState(false);
  if (!address || !isValidHttpUrl(address)) return <CustomText style={textStyles.body}>{text}</CustomText>;

  const show = ({ source: { width, height } }: LoadedPicture) => {
    setHasLoaded(true);
    frame.current?.measureInWindow((_x, top) => {
      if (top > screenHeight && width > 0 && height > 0) setAspectRatio(width / height);
    });
  };

  return (
    <View ref={frame} style={[styles.frame, { aspectRatio }, !hasLoaded && styles.empty]}>
      {!hasLoaded && (
        <CustomText aria-hidden style={styles.words}>
          {text}
        </CustomText>
      )}
      <OptimizedImage
        accessibilityLabel={text}
        onLoad={show}
        path={address}
        resizeMode="contain"
        style={[styles.picture, !hasLoaded && styles.hidden]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { width: '100%', justifyContent: 'center', overflow: 'hidden', borderRadius: 12 },
  empty: { backgroundColor: COLORS.liquorice.p20 },
  words: { padding: 24, lineHeight: 20, textAlign: 'center', color: COLORS.liquorice.p70 },
  picture: { position: 'absolute', width: '100%', height: '100%' },
  // Hides the icon that browsers draw for a broken picture.
  hidden: { opacity: 0 },
});
