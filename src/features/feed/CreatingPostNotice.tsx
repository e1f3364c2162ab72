import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { LiveText } from '@/components/LiveText';
import { Loading } from '@/components/Loading';
import { useTranslation } from '@/i18n/i18n';
import { useAppSelector } from '@/state/hooks';

/** Shown above the feed while the viewer's own post is being sent. */
export function CreatingPostNotice() {
  const { t } = useTranslation('review');
  const isPosting = useAppSelector(({ reviews }) => reviews.generalPost.loading);
  const { loading, uploading, images, photosUploaded } = useAppSelector(({ reviews }) => reviews.post);
  if (!isPosting && !loading && !uploading) return null;

  const photo = Math.min(photosUploaded + 1, images.length);
  const text = isPosting
    ? t('creatingPost')
    : loading
      ? t('creatingReview')
      : `${t('uploadingPhotos')} (${photo}/${images.length})`;
  return (
    <View style={styles.row}>
      <Loading color={COLORS.tangerine.p100} />
      <LiveText style={styles.text}>{text}</LiveText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 16,
    backgroundColor: COLORS.liquorice.p20,
  },
  text: { flexShrink: 1, fontFamily: FONTS.Montserrat[600] },
});
