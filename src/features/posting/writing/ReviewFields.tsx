/*
 * Lays out the fields of a review and reveals them in order: a new draft first needs its type,
 * then its source, then its subject before stars and labels appear. An edited review skips the
 * last two conditions. Stars and labels are written to the draft through `setField`, while photos
 * go through the gallery permissions and the picker.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';
import { ROUTE_NAMES } from '@/navigation/routes';
import { device } from '@/platform/device';
import { mediaActions } from '@/services/media/mediaDraft';
import { handleGalleryPermissions } from '@/services/permissions/handleGalleryPermissions';
import type { OutgoingPost } from '@/services/post/outgoingPost';
import { hasSubject, subjectOf } from '@/services/post/subject';
import { useAppDispatch } from '@/state/hooks';
import { screens } from '@/tracking/vocabulary';

import { SelectedMedia } from '../public/SelectedMedia';
import { SustainabilityLabels } from '../public/SustainabilityLabels';
import { PostRatings } from './PostRatings';
import { SelectedItem } from './SelectedItem';
import { SelectedSource } from './SelectedSource';

interface Props {
  draft: OutgoingPost;
  /** The draft's entity type. The dish or product of an edited review cannot be changed. */
  type: 'post' | 'edit';
  /** Called before the photo picker opens. */
  onMediaPress?: () => void;
}

/** The route of each form, and its analytics name. */
const screensOfType = {
  post: { route: ROUTE_NAMES.REVIEW_HUB, screen: screens.createReview },
  edit: { route: ROUTE_NAMES.EDIT_REVIEW_MODAL, screen: screens.editReview },
} as const;

/** All fields of a review except its text. */
export function ReviewFields({ draft, type, onMediaPress }: Props) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  // Both names follow from the entity type, so the form cannot return to one route and be tracked
  // as the other.
  const { route, screen } = screensOfType[type];
  const isEdit = type === 'edit';

  // `mediaActions(type)` directs the change to the new or the edited draft. Ratings arrive here as
  // a finished object, labels as a list that is wrapped below.
  const setField = ({ category, value }: { category: string; value: unknown }) =>
    void dispatch(mediaActions(type).setField(category, value));
  // `onMediaPress` comes first, so the parent can act before the writer leaves the form. The
  // form's own route is passed as `nextScreen`, so that choosing photos leads back here.
  const choosePhotos = () => {
    onMediaPress?.();
    handleGalleryPermissions({ screen, type, nextScreen: route });
  };

  // A new draft with a type but no source shows the photos and the source field only. Handled taps
  // persist, so a star can be tapped while the keyboard is open without a first tap just to close
  // it. Any type other than dish gets the labels of a product.
  return (
    <ScrollView
      contentContainerStyle={styles.fields}
      keyboardDismissMode={device.os === 'ios' ? 'on-drag' : 'none'}
      keyboardShouldPersistTaps="handled"
    >
      <View style={styles.photos}>
        {!isEdit && (
          <CustomText accessibilityRole="header" style={styles.heading}>
            {t('post.photos.addPhotos')}
          </CustomText>
        )}
        <SelectedMedia handlePress={choosePhotos} type={type} />
      </View>
      {Boolean(draft.type) && <SelectedSource isEdit={isEdit} post={draft} />}
      {(isEdit || subjectOf(draft).source) && <SelectedItem isEdit={isEdit} post={draft} />}
      {(isEdit || hasSubject(draft)) && (
        <>
          <PostRatings isEdit={isEdit} post={draft} updatePostField={setField} />
          <SustainabilityLabels
            chosen={draft.sustainabilityLabels}
            onChange={(value) => setField({ category: 'sustainabilityLabels', value })}
            screen={route}
            type={draft.type === 'dish' ? 'dish' : 'product'}
          />
        </>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  fields: { gap: 16, padding: 16 },
  photos: { gap: 8 },
  heading: { fontFamily: FONTS.Montserrat[600], fontSize: 16, lineHeight: 24, color: COLORS.liquorice.p100 },
});
