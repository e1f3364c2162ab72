/*
 * Draws the right side of the picker's header: nothing to press for avatars and store backdrops, a
 * spinner while media is pending, otherwise a check button that either finishes or asks for a
 * photo.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { CheckIcon } from '@/components/icons/CheckIcon';
import { Loading } from '@/components/Loading';
import { useTranslation } from '@/i18n/i18n';
import { ROUTE_NAMES } from '@/navigation/routes';
import { dialogs } from '@/platform/dialogs';
import { hasPendingMedia } from '@/services/media/mediaDraft';
import type { MediaDraft } from '@/state/reviews/media';

interface Props {
  entityType: string;
  postData: MediaDraft;
  nextScreen?: string;
  handleNextPress: () => void;
}

/** The done button of the picker; it waits for the uploads, unless the next screen does that itself. */
export function AddPhotosRightHeader({ entityType, postData, nextScreen, handleNextPress }: Props) {
  // Stays above the early return, because React needs the same hooks in the same order on every
  // render.
  const { t } = useTranslation();
  if (entityType === 'avatar' || entityType === 'storeFrontBackdrop') return <View />;

  // Has two effects: the spinner is skipped even with uploads pending, and an empty draft may go
  // on.
  const nextScreenWaits = nextScreen === ROUTE_NAMES.GENERAL_POST;
  // A post needs a photo, a store does not.
  const mayBeEmpty = nextScreenWaits || entityType === 'storePhotos';
  // For a 'post' with no images, `length` is 0 or undefined, so the alert appears and the picker
  // stays open. With one image, `handleNextPress` runs.
  const finish = () => {
    if (mayBeEmpty || postData.images?.length) handleNextPress();
    else dialogs.alert(t('media.minImagesAlert'));
  };

  return (
    <View testID="NextButton">
      {!nextScreenWaits && hasPendingMedia(postData) ? (
        <View style={styles.button}>
          <Loading color={COLORS.tangerine.p100} />
        </View>
      ) : (
        <Pressable accessibilityLabel="arrow-forward" accessibilityRole="button" onPress={finish} style={styles.button}>
          <View accessibilityLabel="done">
            <CheckIcon height={30} width={30} />
          </View>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  button: { width: 48, height: 48, alignItems: 'flex-end', justifyContent: 'center' },
});
