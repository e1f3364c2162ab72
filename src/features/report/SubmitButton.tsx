import { Pressable, StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { containerOf, labelOf } from '@/components/buttonLooks';
import { CustomText } from '@/components/CustomText';
import { Loading } from '@/components/Loading';
import { useTranslation } from '@/i18n/i18n';

interface Props {
  isSending: boolean;
  onPress: () => void;
}

/** Stands in the header of a form. */
export function SubmitButton({ isSending, onPress }: Props) {
  const { t } = useTranslation('app');
  return (
    <Pressable
      accessibilityLabel={t('submit')}
      accessibilityRole="button"
      disabled={isSending}
      hitSlop={8}
      onPress={onPress}
      style={[styles.button, containerOf('primary'), isSending && styles.sending]}
    >
      {isSending ? <Loading size={16} /> : <CustomText style={labelOf('primary')}>{t('submit')}</CustomText>}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    minWidth: 80,
    minHeight: 32,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 16,
  },
  sending: { backgroundColor: COLORS.tangerine.p50 },
});
