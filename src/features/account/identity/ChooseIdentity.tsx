import { CommonActions } from '@react-navigation/native';
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { capitalizeString } from '@/app/utils/text';
import { containerStyle, labelStyle } from '@/components/buttonLooks';
import { CustomText } from '@/components/CustomText';
import { showFailure } from '@/components/flash/showFailure';
import { FocusStatusBar } from '@/components/FocusStatusBar';
import { useTexts } from '@/i18n/useTexts';
import type { ScreenProps } from '@/navigation/routes';
import { users } from '@/services/users';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { getEntry } from '@/state/getEntry';
import type { Identity } from '@/state/records/user';
import { selectViewer } from '@/state/users/selectors';

import { IDENTITIES, labelOfIdentity } from '../public/identities';
import { MemberOnly } from '../public/MemberOnly';
import { trackIdentityChange } from './trackIdentityChange';

type Navigation = ScreenProps<'ChooseIdentity'>['navigation'];

/** Takes the chosen identity out of the profile's params: once the save has ended, the profile shows the saved one. */
function dropChosenIdentity(navigation: Navigation): void {
  const profile = navigation
    .getState()
    .routes.find(({ name, params }) => name === 'Profile' && Object(params).selectedIdentity);
  if (!profile) return;
  navigation.dispatch({ ...CommonActions.setParams({ selectedIdentity: undefined }), source: profile.key });
}

interface CardProps {
  identity: Identity;
  isChosen: boolean;
  onPress: () => void;
}

function IdentityCard({ identity, isChosen, onPress }: CardProps) {
  const { identities, identitiesSubText } = useTexts().chooseIdentity;
  return (
    <Pressable
      accessibilityLabel={`${identity}-button`}
      accessibilityRole="radio"
      aria-checked={isChosen}
      onPress={onPress}
      style={[styles.card, isChosen && styles.chosenCard]}
    >
      <CustomText style={styles.label}>{capitalizeString(labelOfIdentity(identity, identities))}</CustomText>
      <CustomText style={styles.description}>{getEntry(identitiesSubText, identity)}</CustomText>
    </Pressable>
  );
}

/** Asks a member on the way to their profile what best describes them. */
export function ChooseIdentity({ navigation }: Pick<ScreenProps<'ChooseIdentity'>, 'navigation'>) {
  const texts = useTexts();
  const dispatch = useAppDispatch();
  const { _id = '', username, identity: original } = useAppSelector(selectViewer);
  const [chosen, setChosen] = useState<Identity>();

  const goOn = async () => {
    if (!chosen || !navigation.isFocused()) return;
    trackIdentityChange(original, chosen);
    const saving = dispatch(users.update({ _id, value: { identity: chosen }, original }));
    // Replaces this screen, so that going back does not repeat the question.
    navigation.replace('Profile', { username, previousScreen: 'ChooseIdentity', selectedIdentity: chosen });
    const isSaved = await saving;
    dropChosenIdentity(navigation);
    if (!isSaved) showFailure(texts.editProfile.errors.updateError);
  };

  return (
    <SafeAreaView style={styles.screen}>
      <FocusStatusBar barStyle="dark-content" />
      <MemberOnly screen="profile">
        <ScrollView contentContainerStyle={styles.page}>
          <View>
            <CustomText accessibilityRole="header" style={styles.title}>
              {texts.chooseIdentity.title}
            </CustomText>
            <CustomText style={styles.title}>{username}</CustomText>
          </View>
          <CustomText style={styles.subtitle}>{texts.chooseIdentity.subtitle}</CustomText>
          <View accessibilityLabel={texts.chooseIdentity.subtitle} accessibilityRole="radiogroup" style={styles.cards}>
            {IDENTITIES.map((identity) => (
              <IdentityCard
                identity={identity}
                isChosen={identity === chosen}
                key={identity}
                onPress={() => setChosen(identity)}
              />
            ))}
          </View>
        </ScrollView>
        <Pressable
          accessibilityRole="button"
          aria-disabled={!chosen}
          onPress={() => void goOn()}
          style={[styles.button, chosen && containerStyle('primary')]}
          testID="choose-identity-button"
        >
          <CustomText style={[styles.buttonLabel, labelStyle('primary')]}>{texts.chooseIdentity.continue}</CustomText>
        </Pressable>
      </MemberOnly>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  page: { gap: 16, padding: 16, paddingTop: 32 },
  title: { fontFamily: FONTS.Montserrat[700], fontSize: 28, lineHeight: 36, color: COLORS.liquorice.p100 },
  subtitle: { fontSize: 18, lineHeight: 24, color: COLORS.liquorice.p100 },
  cards: { gap: 12 },
  card: { gap: 4, padding: 16, borderRadius: 12, backgroundColor: config.colors.lightGrey },
  chosenCard: { backgroundColor: config.colors.lightGreen },
  label: { fontFamily: FONTS.Montserrat[600], fontSize: 16, lineHeight: 22, color: COLORS.liquorice.p100 },
  description: { fontSize: 14, lineHeight: 20, color: COLORS.liquorice.p100 },
  button: {
    minHeight: 48,
    justifyContent: 'center',
    margin: 16,
    borderRadius: 24,
    backgroundColor: config.colors.grey,
  },
  buttonLabel: { fontSize: 16, textAlign: 'center' },
});
