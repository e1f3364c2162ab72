/*
 * Shows the current album's name as a button and, if the caller supplies `onAddFiles`, a second
 * button that asks for more files and reports a failure in an alert.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { ChevronDownIcon } from '@/components/icons/ChevronDownIcon';
import { useTranslation } from '@/i18n/i18n';
import { dialogs } from '@/platform/dialogs';

interface Props {
  album: string;
  onPress: () => void;
  /** Asks for more photos, where the app can see only those that were selected for it. */
  onAddFiles?: () => Promise<void>;
}

/** The name of the album that the grid shows; a press opens the list of albums. */
export function AlbumRow({ album, onPress, onAddFiles }: Props) {
  const { t } = useTranslation();
  // Without `onAddFiles` the optional call skips the whole chain, `catch` included. With it, a
  // rejected promise ends in the alert and does not go unhandled; success needs nothing here, as
  // the caller's library owns the result.
  const addFiles = () => onAddFiles?.().catch(() => dialogs.alert(t('media.mediaUploadFailed')));

  return (
    <View style={styles.row}>
      <Pressable accessibilityRole="button" onPress={onPress} style={styles.album}>
        <CustomText numberOfLines={1} style={styles.name}>
          {album}
        </CustomText>
        <ChevronDownIcon height={14} width={14} />
      </Pressable>
      {onAddFiles && (
        <Pressable
          accessibilityLabel={t('post.photos.addMedia')}
          accessibilityRole="button"
          onPress={addFiles}
          style={styles.add}
        >
          <CustomText style={styles.addText}>{`+ ${t('app.add')}`}</CustomText>
        </Pressable>
      )}
    </View>
  );
}

/**
 * Both `album` and `name` may shrink. Without that, a long album name would keep its full width
 * and push the add button out of the row, instead of being cut to one line.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 16 },
  album: { minHeight: 48, flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexShrink: 1, fontFamily: FONTS.Montserrat[600], fontSize: 16, lineHeight: 24 },
  add: { minWidth: 44, minHeight: 48, justifyContent: 'center' },
  addText: { fontFamily: FONTS.Montserrat[600], color: COLORS.tangerine.p100 },
});
