import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { Loading } from '@/components/Loading';
import { useTranslation } from '@/i18n/i18n';

interface Props {
  /** Changes the look only: a press always counts. */
  canGive?: boolean;
  isGiving?: boolean;
  handleGive: () => void;
}

export function GiveToPartnersButton({ canGive = false, isGiving = false, handleGive }: Props) {
  const { t } = useTranslation('challenge.redemptionInfo');
  return (
    <Pressable
      accessibilityLabel={`give-disabled-${!canGive}`}
      accessibilityRole="button"
      aria-busy={isGiving}
      onPress={handleGive}
      style={styles.touchable}
    >
      <View style={[styles.pill, canGive && styles.active]}>
        {isGiving ? <Loading size={16} /> : <CustomText style={[styles.label, canGive && styles.activeLabel]}>{t('give')}</CustomText>}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  touchable: { height: 48, justifyContent: 'center' },
  pill: {
    minWidth: 72,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    backgroundColor: COLORS.liquorice.p30,
    borderRadius: 16,
  },
  active: { backgroundColor: COLORS.tangerine.p100 },
  label: { fontFamily: FONTS.Montserrat[600], color: COLORS.liquorice.p70 },
  activeLabel: { color: COLORS.white },
});
