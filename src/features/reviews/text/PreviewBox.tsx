/*
 * Shows a link preview as a row, with the picture on the left and the title above the address
 * beside it. Missing fields are allowed: the picture or title is then left out, while the address
 * line is drawn even when empty.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { removeURLProtocol } from '@/app/utils/links';
import { CustomText } from '@/components/CustomText';
import { OptimizedImage } from '@/components/OptimizedImage';
import type { LinkPreviewRecord } from '@/state/records/review';

interface Props {
  linkPreview: Partial<LinkPreviewRecord>;
  /** Without it the box cannot be pressed. */
  onPress?: () => void;
}

/** The preview of a linked page: its picture, title and address. */
export function PreviewBox({ linkPreview: { url = '', title, imageUrl }, onPress }: Props) {
  // Without `onPress` the link role is dropped too, so that screen readers do not announce a link
  // that does nothing.
  return (
    <Pressable accessibilityRole={onPress && 'link'} disabled={!onPress} onPress={onPress} style={styles.box}>
      {Boolean(imageUrl) && (
        <View aria-hidden style={styles.ground}>
          <OptimizedImage path={imageUrl} recyclingKey={imageUrl} style={styles.picture} />
        </View>
      )}
      <View style={styles.words}>
        {Boolean(title) && <CustomText numberOfLines={2}>{title}</CustomText>}
        <CustomText numberOfLines={1} style={styles.address}>
          {removeURLProtocol(url).replace(/\/$/, '')}
        </CustomText>
      </View>
    </Pressable>
  );
}

/**
 * Both the picture's width and the least height of the box, so the picture's area is a square
 * until longer text makes the box taller.
 */
const SIDE = 95;

/**
 * The picture is positioned absolutely and so adds no height of its own; the words alone can
 * stretch the row.
 */
const styles = StyleSheet.create({
  box: { minHeight: SIDE, flexDirection: 'row', backgroundColor: COLORS.liquorice.p20 },
  // The picture is cropped to the height of the text.
  ground: { width: SIDE, backgroundColor: COLORS.liquorice.p40 },
  picture: { position: 'absolute', top: 0, bottom: 0, width: SIDE },
  words: { flex: 1, justifyContent: 'center', gap: 4, padding: 12 },
  address: { fontSize: 12, color: COLORS.liquorice.p70 },
});
