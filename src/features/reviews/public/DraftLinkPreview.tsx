import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { Loading } from '@/components/Loading';
import { useTranslation } from '@/i18n/i18n';

import { PreviewBox } from '../text/PreviewBox';
import type { useLinkPreview } from './useLinkPreview';

/** In a form: what `useLinkPreview` has found, and how it will look on the post. A press on it does nothing. */
export function DraftLinkPreview({ linkPreview, isLoading }: ReturnType<typeof useLinkPreview>) {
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
