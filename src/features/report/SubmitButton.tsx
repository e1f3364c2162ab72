import { Pressable, StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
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
      style={[styles.button, isSending && styles.sending]}
    >
      {isSending ? <Loading size={16} /> : <CustomText style={styles.label}>{t('submit')}</CustomText>}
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
    backgroundColor: COLORS.tangerine.p100,
  },
  sending: { backgroundColor: COLORS.tangerine.p50 },
  label: { fontFamily: FONTS.Montserrat[600], color: COLORS.white },
});
