/*
 * Lists the reasons for deleting an account and leads on to the next step. Nothing is saved or
 * deleted here: the chosen reason travels as a route param to the confirmation, which carries out
 * the deletion.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { Header } from '@/components/Header';
import { Heading } from '@/components/Heading';
import { Pill } from '@/components/Pill';
import { useTexts } from '@/i18n/useTexts';
import { ROUTE_NAMES } from '@/navigation/routes';
import type { ScreenProps } from '@/navigation/routes';
import { screens } from '@/tracking/vocabulary';

import { reasons } from './reasons';

/** The first step of deleting an account: asks for a reason. */
export function DeleteAccount({ navigation }: Pick<ScreenProps<'DeleteAccount'>, 'navigation'>) {
  const texts = useTexts().settings.deleteAccountScreen;
  // "other" is pushed without params, because the details screen asks for the words and adds the
  // reason itself. Every other reason skips that screen and goes to the confirmation with no
  // reasonText.
  const choose = (deleteReason: (typeof reasons)[number]) => {
    if (deleteReason === 'other') navigation.push(ROUTE_NAMES.DELETE_ACCOUNT_DETAILS);
    else navigation.push(ROUTE_NAMES.DELETE_ACCOUNT_CONFIRMATION, { deleteReason });
  };
  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <Header canGoBack navigation={navigation} previousScreen={screens.settings} screen={screens.deleteAccount} />
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        <Heading label={texts.title} subtitle={texts.subtitle} />
        {reasons.map((reason) => (
          <Pill chevron={false} key={reason} onPress={() => choose(reason)}>
            {texts.reasons[reason]}
          </Pill>
        ))}
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  content: { padding: 16 },
});
