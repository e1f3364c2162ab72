/*
 * Lays out the settings screen from sections that mostly fetch their own state, so little is
 * passed down. Visitors get the preferences, support and about sections; members also get the
 * profile card and their activity above these, and the account section below. Membership is read
 * from the store on every change, so the member parts appear or vanish in place when somebody logs
 * in or out. One back handler serves both the header's arrow and the phone's button.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { Header } from '@/components/Header';
import { HeaderBack } from '@/components/HeaderBack';
import { useAndroidBackButton } from '@/components/useAndroidBackButton';
import { useTapBack } from '@/components/useTapBack';
import { useTexts } from '@/i18n/useTexts';
import type { ScreenProps } from '@/navigation/routes';
import { useAppSelector } from '@/state/hooks';
import { selectViewerId } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

import { AboutSection } from './AboutSection';
import { AccountSection } from './AccountSection';
import { ActivitySection } from './ActivitySection';
import { PreferencesSection } from './PreferencesSection';
import { ProfileCard } from './ProfileCard';
import { SettingsRow } from './SettingsRow';
import { SettingsSection } from './SettingsSection';

/** The account, the app's preferences, and what there is to know about the app. */
export function Settings({ navigation }: Pick<ScreenProps<'Settings'>, 'navigation'>) {
  const texts = useTexts().settings;
  // Either sign is enough: the login flag, or the id of a viewer. The selector returns a plain
  // boolean, so other changes to the store do not render the screen again.
  const isMember = useAppSelector((state) => state.auth.isLoggedIn || Boolean(selectViewerId(state)));

  // The same function goes to the header and to the Android button, so both ways back report the
  // same pair of screens.
  const goBack = useTapBack({ screen: screens.settings, previousScreen: screens.profile });
  useAndroidBackButton(goBack);

  // The event is sent without waiting, after the modal has been pushed.
  const openFeedback = () => {
    navigation.push('FeedbackModal');
    void sendEvent({ event: EVENT_NAMES.profile.viewFeedbackScreen });
  };

  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <Header leftComponent={<HeaderBack onPressHandler={goBack} />} title={texts.header} />
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        {isMember && (
          <>
            <ProfileCard />
            <ActivitySection />
          </>
        )}
        <PreferencesSection />
        <SettingsSection title={texts.support}>
          <SettingsRow hasChevron label={texts.feedback} onPress={openFeedback} />
        </SettingsSection>
        <AboutSection />
        {isMember && <AccountSection />}
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  content: { paddingBottom: 32 },
});
