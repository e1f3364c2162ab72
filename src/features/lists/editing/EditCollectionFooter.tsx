import type { ComponentProps } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { Pill } from '@/components/Pill';
import { useTranslation } from '@/i18n/i18n';

import { TagFields } from './TagFields';

interface Props extends ComponentProps<typeof TagFields> {
  /** Missing for an empty list. */
  manage?: () => void;
  openDeleteModal: () => void;
}

export function EditCollectionFooter({ manage, openDeleteModal, ...tags }: Props) {
  const { t } = useTranslation('collections.editScreen');
  return (
    <View style={styles.foot}>
      <TagFields {...tags} />
      <View>
        {manage && <Pill onPress={manage}>{t('manage')}</Pill>}
        <Pressable accessibilityRole="button" onPress={openDeleteModal} style={styles.delete}>
          <CustomText style={styles.deleteText}>{t('deleteCollection')}</CustomText>
        </Pressable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  foot: { gap: 24, paddingTop: 16, paddingBottom: 32 },
  delete: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 16 },
  deleteText: { fontFamily: FONTS.Montserrat[600], color: config.colors.action },
});
