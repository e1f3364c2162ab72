/*
 * Shows the store's backdrop in the edit form, with a pen over it, or a spinner during an upload.
 * The picture comes from the parent as `uri`, but the progress and the error of the upload are
 * read from the `storeFrontForm` state.
 */
import { useEffect, useEffectEvent } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { useAppTheme } from '@/app/theme';
import { EditIcon } from '@/components/icons/EditIcon';
import { Loading } from '@/components/Loading';
import { OptimizedImage } from '@/components/OptimizedImage';
import { useTranslation } from '@/i18n/i18n';
import { dialogs } from '@/platform/dialogs';
import { handleGalleryPermissions } from '@/services/permissions/handleGalleryPermissions';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { setBackdropErrorToInitialState } from '@/state/storeFrontForm/storeFrontFormSlice';

/** The backdrop of the store. A press chooses another picture. */
export function StoreFormBackdrop({ uri }: { uri: string }) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const dispatch = useAppDispatch();
  const { isUploading, error } = useAppSelector((state) => state.storeFrontForm.backdrop);

  // Confirming the alert clears the error in the state. This matters because the effect below runs
  // only when `error` changes: if the old value stayed, an equal one from the next upload would go
  // unannounced. As an effect event, it can use the current `t` without a change of language
  // repeating the alert.
  const tellFailure = useEffectEvent(() =>
    dialogs.alert('Error uploading image', '', [
      { text: t('app.ok'), onPress: () => void dispatch(setBackdropErrorToInitialState()) },
    ]),
  );
  useEffect(() => {
    if (error) tellFailure();
  }, [error]);

  // Disabled during an upload, so that no second picture can be chosen meanwhile. With an empty
  // `uri`, only the placeholder colour shows beneath the overlay.
  return (
    <Pressable
      accessibilityLabel={t('profile.updateAvatar')}
      accessibilityRole="button"
      aria-busy={isUploading}
      disabled={isUploading}
      onPress={() => handleGalleryPermissions({ type: 'storeFrontBackdrop' })}
      style={[styles.area, { backgroundColor: colors.imagePlaceholder }]}
      testID="touchable"
    >
      {uri !== '' && <OptimizedImage path={uri} style={StyleSheet.absoluteFill} testID="backdrop-image" />}
      <View style={[styles.overlay, { backgroundColor: colors.imageOverlay }]}>
        {isUploading ? (
          <Loading color={COLORS.white} />
        ) : (
          <EditIcon color={COLORS.white} height={16} testID="icon-pen" width={16} />
        )}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  area: { height: 328 },
  overlay: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
