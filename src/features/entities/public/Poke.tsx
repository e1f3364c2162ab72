import FontAwesome from '@expo/vector-icons/FontAwesome';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { toggleState } from '@/components/toggleState';
import { useTranslation } from '@/i18n/i18n';
import { joinWords } from '@/i18n/joinWords';
import { sendEvent } from '@/tracking/analytics';

interface Props {
  /** Whether the viewer has already asked this business. */
  isPoked: boolean;
  poke: () => void;
  /**
   * "optional" in the forms after a review. There, the button stays after the press: members can still change their
   * mind.
   */
  page?: 'optional';
  business?: { name?: string };
  /** Tells analytics that the explanation was opened. The default does so for the forms. */
  reportExplained?: () => void;
}

const reportFromForm = () => void sendEvent({ event: 'POST-OPTIONALS_action_poke-explained-button-pressed' });

/** Lets members ask a business for more vegan options. */
export function Poke({ isPoked, poke, page, business: { name } = {}, reportExplained = reportFromForm }: Props) {
  const { t } = useTranslation();
  const [isExplained, setIsExplained] = useState(false);
  /** Joins the parts that are not empty. */
  const sentence = (...words: (string | undefined)[]) => joinWords(...words.flatMap((word) => word || []));

  if (isPoked && page !== 'optional') {
    return (
      <View style={styles.box}>
        <CustomText style={styles.sentence}>
          {sentence(t('pokeModal.youPoked'), name, t('pokeModal.alreadyPoked'))}
        </CustomText>
      </View>
    );
  }

  const explain = () => {
    setIsExplained(true);
    reportExplained();
  };
  const color = isPoked ? COLORS.white : COLORS.black;

  return (
    <View style={styles.box}>
      <CustomText style={styles.sentence}>
        {name ? sentence(t('pokeModal.pokeGrammar'), name, t('pokeModal.description')) : t('pokeModal.pokeBusiness')}
      </CustomText>
      <Pressable
        {...toggleState(isPoked)}
        accessibilityRole="button"
        onPress={() => poke()}
        style={[styles.button, isPoked && styles.pokedButton]}
      >
        <FontAwesome aria-hidden color={color} name="leaf" size={20} />
        <CustomText style={[styles.buttonText, { color }]}>{t(isPoked ? 'app.poked' : 'app.poke')}</CustomText>
      </Pressable>
      {isExplained ? (
        <CustomText style={styles.sentence}>{t('pokeModal.explanation')}</CustomText>
      ) : (
        <Pressable accessibilityRole="button" onPress={explain} style={styles.link}>
          <CustomText style={[styles.sentence, styles.linkText]}>{t('pokeModal.whatDoesItDo')}</CustomText>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: 12, padding: 16, backgroundColor: COLORS.veryLightGrey, borderRadius: 8 },
  // Browsers break a long word only where the width is given.
  sentence: { alignSelf: 'stretch', lineHeight: 20, textAlign: 'center' },
  button: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 24,
    paddingVertical: 8,
    backgroundColor: config.colors.lightGrey,
    borderRadius: 24,
  },
  pokedButton: { backgroundColor: config.colors.brand },
  buttonText: { fontFamily: FONTS.Montserrat[600], fontSize: 20 },
  link: { minHeight: 44, justifyContent: 'center', marginVertical: -8 },
  linkText: { color: config.colors.omnivore },
});
