/*
 * Shows a modal page with the albums to choose from. The caller's entries and the asset type go
 * into the albums hook, whose result fills the list once loading is over. A press on a row hands
 * the album's title to the caller, which is also the one to close the modal; nothing here keeps
 * the choice.
 */
import { useEffect, useEffectEvent } from 'react';
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { Loading } from '@/components/Loading';
import { PageModal } from '@/components/PageModal';
import { useTranslation } from '@/i18n/i18n';
import { Image } from '@/platform/image';
import type { LibraryAlbum } from '@/platform/photoLibrary.types';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { isWholeLibrary } from './libraryAlbums';
import { type ShownAlbum, useAlbums } from './useAlbums';

interface Props {
  visible: boolean;
  closeModal: () => void;
  handleAlbumChange: (title: string) => void;
  screen?: string;
  entityType: string;
  /** Shown together with the library's own albums. */
  albumsList: LibraryAlbum[];
}

/** Lets the person choose which album the picker shows. */
export function AlbumListModal({ visible, closeModal, handleAlbumChange, screen, entityType, albumsList }: Props) {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  // The same rule as for the grid in `AddPhotos`: 'general' covers all media, anything else only
  // photos. Change both together, or the list may offer albums that do not fit the grid.
  const { albums, isLoading } = useAlbums(albumsList, entityType === 'general' ? 'All' : 'Photos');

  const trackView = useEffectEvent(
    () => void sendEvent({ event: EVENT_NAMES.media.viewChangeAlbum, data: { screen_name: screen } }),
  );
  // Runs on mount, not when `visible` changes. `AddPhotos` mounts the modal anew for each opening,
  // so each opening is tracked.
  useEffect(() => trackView(), []);

  // The spinner replaces only the list; the page with its title and `onClose` is there from the
  // start, so the person can leave while albums load.
  return (
    <PageModal onClose={closeModal} title={t('app.albums')} visible={visible}>
      {isLoading ? (
        <View style={styles.loading}>
          <Loading color={COLORS.tangerine.p100} />
        </View>
      ) : (
        <FlatList
          contentContainerStyle={[styles.list, { paddingBottom: bottom + 8 }]}
          data={albums}
          // Two albums may have the same title.
          keyExtractor={(_, index) => String(index)}
          renderItem={({ item }) => (
            <AlbumListItem album={item} hidesCount={isWholeLibrary(item.title, t)} onPress={handleAlbumChange} />
          )}
          testID="albums-list"
        />
      )}
    </PageModal>
  );
}

interface RowProps {
  album: ShownAlbum;
  /**
   * True for the entry of the whole library. `AddPhotos` passes a count of 20 for it merely
   * because the type needs one, and this keeps that number off the screen.
   */
  hidesCount: boolean;
  onPress: (title: string) => void;
}

/**
 * Passes on the title alone, which `AddPhotos` compares with the library's title to tell the whole
 * library from an album.
 */
const AlbumListItem = ({ album: { title, count, picture }, hidesCount, onPress }: RowProps) => (
  <Pressable accessibilityRole="button" onPress={() => onPress(title)} style={styles.album}>
    <Image contentFit="cover" source={picture} style={styles.picture} />
    <View style={styles.words}>
      <CustomText numberOfLines={1} style={styles.title}>
        {title}
      </CustomText>
      {!hidesCount && <CustomText style={styles.count}>{count}</CustomText>}
    </View>
  </Pressable>
);

/**
 * `words` takes the width left beside the 64-point picture, so a long title is cut to one line
 * instead of pushing past the edge.
 */
const styles = StyleSheet.create({
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  list: { paddingHorizontal: 16, paddingTop: 8 },
  album: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingVertical: 8 },
  picture: { width: 64, height: 64, borderRadius: 8, backgroundColor: COLORS.liquorice.p40 },
  words: { flex: 1 },
  title: { fontFamily: FONTS.Montserrat[600], fontSize: 16, lineHeight: 24 },
  count: { color: COLORS.liquorice.p70, lineHeight: 20 },
});
