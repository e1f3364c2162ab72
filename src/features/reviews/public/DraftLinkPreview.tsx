import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { Loading } from '@/components/Loading';
import { useTranslation } from '@/i18n/i18n';
import type { LinkPreviewRecord } from '@/state/records/review';

import { PreviewBox } from '../text/PreviewBox';

interface Props {
  linkPreview?: Partial<LinkPreviewRecord>;
  isLoading: boolean;
}

/** Shows in a form how the link preview will look on the post. It cannot be pressed. */
export function DraftLinkPreview({ linkPreview, isLoading }: Props) {
  const { t } = useTranslation('generalPost');
  if (!linkPreview && !isLoading) return null;
  return (
    <View style={styles.preview}>
      <CustomText style={styles.title}>{t('linkPreviewTitle')}</CustomText>
      {linkPreview ? (
        <PreviewBox linkPreview={linkPreview} />
      ) : (
        <View style={styles.waiting}>
          <Loading color={COLORS.tangerine.p100} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  preview: { gap: 8 },
  title: { fontFamily: FONTS.Montserrat[600] },
  waiting: { height: 95, justifyContent: 'center', backgroundColor: COLORS.liquorice.p20 },
});
