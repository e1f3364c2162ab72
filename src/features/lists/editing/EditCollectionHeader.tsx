import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { SharedTextInput } from '@/components/forms/SharedTextInput';
import { useTranslation } from '@/i18n/i18n';
import type { TextKey } from '@/i18n/textKeys';

import { ListNameField } from '../ListNameField';

interface Props {
  name?: string;
  description?: string;
  /** What is wrong with the name. */
  problem?: TextKey;
  changeName: (name: string) => void;
  changeDescription: (description: string) => void;
}

export function EditCollectionHeader({ name = '', description = '', problem, changeName, changeDescription }: Props) {
  const { t } = useTranslation('collections.editScreen');
  return (
    <View style={styles.fields}>
      <ListNameField
        label={t('name')}
        onChange={changeName}
        placeholder={t('namePlaceholder')}
        problem={problem}
        value={name}
      />
      <CustomText style={styles.label}>{t('description')}</CustomText>
      <SharedTextInput
        accessibilityLabel={t('description')}
        multiline
        onChangeText={changeDescription}
        placeholder={t('descriptionPlaceholder')}
        style={styles.input}
        textAlignVertical="top"
        value={description}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fields: { paddingVertical: 16 },
  label: { marginBottom: 8, fontFamily: FONTS.Montserrat[600] },
  input: { minHeight: 88, padding: 12, borderColor: COLORS.liquorice.p50, borderRadius: 8, borderWidth: 1 },
});
