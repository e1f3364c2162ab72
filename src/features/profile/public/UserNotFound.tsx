import { StyleSheet, View } from 'react-native';

import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';

/** Takes the place of a page whose member is not there, or not any more. */
export function UserNotFound() {
  const { t } = useTranslation('profile');
  return (
    <View style={styles.page}>
      <CustomText style={styles.text}>{t('notFound')}</CustomText>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  text: { textAlign: 'center' },
});
