/*
 * Lays a dark veil over a thumbnail while work on its file goes on. The image's `tempID` links it
 * to both sources of progress: the record of uploads and the one video being compressed. With no
 * match in either, nothing is drawn.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { CustomText } from '@/components/CustomText';
import { Loading } from '@/components/Loading';
import { useTranslation } from '@/i18n/i18n';
import type { DraftImage, Upload } from '@/state/reviews/media';

import { ProgressRing } from './ProgressRing';

interface Props {
  image: DraftImage;
  uploadingImages?: Record<string, Upload>;
  /** The video that is being compressed. */
  compressVideo?: { tempID?: number; progress?: number };
}

/** Shows the progress over a thumbnail whose file is still being compressed or uploaded. */
export function MediaProgressOverlay({ image: { tempID }, uploadingImages = {}, compressVideo = {} }: Props) {
  const upload = uploadingImages[tempID ?? ''];
  // Without the first check, an image with no `tempID` would match the empty default of
  // `compressVideo`, as undefined equals undefined. A missing progress counts as 0 and shows the
  // veil; a negative one, such as -1, hides it.
  const isCompressing = tempID !== undefined && compressVideo.tempID === tempID && (compressVideo.progress ?? 0) >= 0;

  // A ratio of 0.4 shows the ring. At 1 the bytes are sent but the upload is still listed, so the
  // text changes to processing until the entry goes.
  return (
    <>
      {isCompressing && (
        <Veil label="processing-progress">
          <Processing />
        </Veil>
      )}
      {upload && (
        <Veil label="uploading-progress">
          {upload.progressRatio < 1 ? <Uploading ratio={upload.progressRatio} /> : <Processing />}
        </Veil>
      )}
    </>
  );
}

/**
 * Lets touches through to the thumbnail below, and is read out as one element under its label.
 */
const Veil = ({ label, children }: { label: string; children: ReactNode }) => (
  <View accessibilityLabel={label} accessible pointerEvents="none" style={styles.veil}>
    {children}
  </View>
);

function Uploading({ ratio }: { ratio: number }) {
  const { t } = useTranslation();
  return (
    <>
      <ProgressRing ratio={ratio} />
      <CustomText style={styles.text}>{t('media.selectedPhotos.uploading')}</CustomText>
    </>
  );
}

/**
 * Has no ring, because neither of its two uses passes on a ratio.
 */
function Processing() {
  const { t } = useTranslation();
  return (
    <>
      <View style={styles.sign}>
        <Loading />
      </View>
      <CustomText style={styles.text}>{t('media.selectedPhotos.processing')}</CustomText>
    </>
  );
}

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    // Leaves the corner with a video's length free.
    paddingBottom: 20,
    borderRadius: 4,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  sign: { height: 32, justifyContent: 'center' },
  text: { maxWidth: 80, fontSize: 10, lineHeight: 14, color: COLORS.white, textAlign: 'center' },
});
