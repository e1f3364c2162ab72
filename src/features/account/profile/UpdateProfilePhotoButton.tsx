/*
 * Draws the photo and its caption as one button, with a spinner over the photo during an upload
 * and an error line below after a failure. It holds no state: the status comes from the store
 * through the parent, which also decides what a press does.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { Avatar } from '@/components/Avatar';
import { CustomText } from '@/components/CustomText';
import { ErrorLine } from '@/components/forms/ErrorLine';
import { Loading } from '@/components/Loading';
import { useTranslation } from '@/i18n/i18n';
import type { RootState } from '@/state/types';
import type { UserEntry } from '@/state/users/all';

interface Props {
  viewer: UserEntry;
  avatarStatus: RootState['users']['avatarStatus'];
  /**
   * Called on every press, even during an upload, so the caller has to ignore presses that come
   * too early.
   */
  goToUploadAvatar: () => void;
}

/** The viewer's photo; a press chooses another one. */
export function UpdateProfilePhotoButton({ viewer, avatarStatus, goToUploadAvatar }: Props) {
  const { t } = useTranslation('profile');
  return (
    <Pressable
      accessibilityLabel={t('updateAvatar')}
      accessibilityRole="button"
      onPress={goToUploadAvatar}
      style={styles.block}
      testID="avatar-image"
    >
      <View>
        <Avatar user={viewer} w={SIZE} />
        {avatarStatus.isLoading && (
          <View style={styles.cover} testID="avatar-is-loading">
            <Loading />
          </View>
        )}
      </View>
      <CustomText style={styles.label}>{t('updateAvatar')}</CustomText>
      {avatarStatus.error && <ErrorLine style={styles.error}>{t('updateAvatarError')}</ErrorLine>}
    </Pressable>
  );
}

/**
 * Sets both the avatar's width and the cover's corner radius, 80 / 2 = 40, which makes the cover a
 * circle.
 */
const SIZE = 80;

/**
 * Has to stay below `SIZE`, which is read as soon as the module loads.
 */
const styles = StyleSheet.create({
  block: { alignSelf: 'center', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingVertical: 24 },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    backgroundColor: 'rgba(0,0,0,0.4)',
  },
  label: { fontFamily: FONTS.Montserrat[600], color: COLORS.tangerine.p100 },
  error: { textAlign: 'center' },
});
