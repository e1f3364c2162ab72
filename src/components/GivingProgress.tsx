import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { useTranslation } from '@/i18n/i18n';
import { dollarText } from '@/state/exchangeRate/amountText';
import { useAppDispatch } from '@/state/hooks';
import { RESET_GIVE_TO_PARTNERS } from '@/state/redemptions/actionTypes';

import { Button } from './Button';
import { CustomText } from './CustomText';
import { useAnnouncement } from './useAnnouncement';

interface Props {
  /** In US dollars. */
  impactCredits?: number;
  /** True on the impact tab, where the button opens the list of partners; false in a flash message. */
  isChallenge?: boolean;
  /** Shows a pale placeholder, for visitors. */
  showDummyData?: boolean;
  /** The navigation of the screen, for the button. */
  navigation?: { navigate(screen: 'GiveToPartners'): void };
}

/** How much the viewer has left to give. */
export function GivingProgress({ impactCredits = 0, isChallenge = false, showDummyData = false, navigation }: Props) {
  const { t, i18n } = useTranslation('challenge.givingProgress');
  const dispatch = useAppDispatch();
  // On the impact tab, all amounts are written like this: "0.50", not "0.5".
  const amount = isChallenge ? dollarText(impactCredits, i18n.language) : impactCredits;
  const canGive = isChallenge && !showDummyData;
  const left = t('amountToDonate', { amount });
  useAnnouncement(isChallenge ? null : left);

  const choosePartners = () => {
    dispatch({ type: RESET_GIVE_TO_PARTNERS });
    navigation?.navigate('GiveToPartners');
  };

  return (
    <View style={[styles.card, isChallenge && styles.inset]}>
      <CustomText style={[styles.amount, showDummyData && styles.dummy]}>{left}</CustomText>
      {/* A flash message is pressed as a whole: its button only says what a press anywhere on the message does. */}
      <View pointerEvents={canGive ? 'auto' : 'none'}>
        <Button
          onPress={canGive ? choosePartners : undefined}
          style={styles.button}
          text={showDummyData ? '' : t('donateButton')}
          type={showDummyData ? 'disabled' : 'primary'}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: 12,
    padding: 16,
    backgroundColor: COLORS.white,
    borderColor: COLORS.liquorice.p40,
    borderRadius: 5,
    borderWidth: 1,
  },
  inset: { marginHorizontal: 16 },
  amount: { fontFamily: FONTS.Montserrat[600], fontSize: 16, textAlign: 'center' },
  dummy: { color: COLORS.liquorice.p40 },
  button: { minWidth: 160, paddingHorizontal: 8, borderRadius: 20 },
});
