import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/Button';
import { useTranslation } from '@/i18n/i18n';

import { InputError } from '../form/InputError';

/** Says that the fees could not be loaded, with a button to try again. */
export function FeesFailure({ retry }: { retry: () => void }) {
  const { t } = useTranslation();
  return (
    <View style={styles.row}>
      <InputError style={styles.text} text={t('salesPostForm.errorFetchingConfig')} />
      <Button onPress={retry} size="small" text={t('activity.retryButton')} type="secondary" />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flexShrink: 1, paddingTop: 0 },
});
