/*
 * Puts the impact tab together and decides which parts appear. The viewer's id is the main switch:
 * with one, the member's own figures and the diary are shown; without one, dummy progress and a
 * sign-up prompt. The parts read their data from the store, while a single refresh from useImpact
 * serves the pull gesture and both retry buttons. Two effects handle the tracking of visits and
 * the reminder that opens the diary.
 */
import { useIsFocused, useScrollToTop } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { GivingProgress } from '@/components/GivingProgress';
import { Header } from '@/components/Header';
import { PullToRefresh } from '@/components/PullToRefresh';
import { Retry } from '@/components/Retry';
import { SignUpPrompt } from '@/features/auth/public/SignUpPrompt';
import { useTranslation } from '@/i18n/i18n';
import type { ScreenProps } from '@/navigation/routes';
import { useAppSelector } from '@/state/hooks';
import { selectImpactCredits } from '@/state/impact/selectors';
import { selectViewerId } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

import { ImpactDiary } from '../diary/ImpactDiary';
import { AboutPartners } from './AboutPartners';
import { HowItWorks } from './HowItWorks';
import { ImpactCounter } from './ImpactCounter';
import { SectionTitle } from './SectionTitle';
import { useImpact } from './useImpact';
import { WebflowImpactBanner } from './WebflowImpactBanner';
import { YourImpact } from './YourImpact';

/** The fifth tab: what the community and the member have given, and the member's diary. */
export function Impact({ navigation, route }: ScreenProps<'Challenge'>) {
  // The params are missing when the tab is opened without a reminder.
  const { openTodaysDiaryEntry = false } = route.params ?? {};
  const { t } = useTranslation();
  const viewerId = useAppSelector(selectViewerId);
  // Keeps the sign-up prompt away while the viewer is still loading, so that a member does not see
  // it flash up.
  const isViewerLoading = useAppSelector(({ users }) => users.viewer.isLoading);
  const impactCredits = useAppSelector(selectImpactCredits);
  const isFocused = useIsFocused();
  const { refresh, isRefreshing, hasFailed } = useImpact();
  const scroll = useRef<ScrollView>(null);
  // Pressing the tab while it is already open scrolls this view back to the top.
  useScrollToTop(scroll);

  // Follows the focus and not the mount, because a tab screen stays mounted when another one is
  // opened. The effect also runs when the focus is lost, hence the condition.
  useEffect(() => {
    if (isFocused) void sendEvent({ event: EVENT_NAMES.impact.viewImpact });
  }, [isFocused]);

  // Without a viewer the diary is not mounted. The param is then left as it is, so the reminder
  // still works once the viewer's id arrives.
  const isReminded = openTodaysDiaryEntry && Boolean(viewerId);
  useEffect(() => {
    // The diary has opened its editor by now. The param is reset, so that the next reminder opens it again.
    if (!isReminded) return;
    void sendEvent({ event: EVENT_NAMES.impactDiary.openDiaryReminder });
    // This makes isReminded false, so the effect runs once more and returns at once: one event per
    // reminder.
    navigation.setParams({ openTodaysDiaryEntry: false });
  }, [isReminded, navigation]);

  // The path is appended without a slash, so policiesURL has to end with one.
  const openGuidelines = () => {
    navigation.navigate('WebViewContainer', { uri: `${config.app.policiesURL}community` });
    const data = { screen: screens.impact, policy: 'Community Guidelines' };
    void sendEvent({ event: EVENT_NAMES.policy.view, data });
  };

  // A member with no credits left gets no progress block, whereas a visitor gets it even at 0. If
  // everything fails, a member sees two retry buttons, one in the counter and one below their own
  // figures. The key on the diary gives each account a fresh one.
  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <Header canGoBack navigation={navigation} screen="challenge" title={t('app.impact')} />
      <ScrollView
        contentContainerStyle={styles.content}
        ref={scroll}
        refreshControl={<PullToRefresh onRefresh={refresh} refreshing={isRefreshing} />}
        showsVerticalScrollIndicator={false}
      >
        <ImpactCounter retry={refresh} />
        <WebflowImpactBanner />
        <SectionTitle>{t('challenge.partners.redemptionHistoryTitle')}</SectionTitle>
        {viewerId && <YourImpact />}
        {viewerId && hasFailed && <Retry retry={refresh} />}
        {(impactCredits > 0 || !viewerId) && (
          <View style={styles.next}>
            <GivingProgress
              impactCredits={impactCredits}
              isChallenge
              navigation={navigation}
              showDummyData={!viewerId}
            />
          </View>
        )}
        {!viewerId && !isViewerLoading && (
          <View style={styles.next}>
            <SignUpPrompt screen={screens.impact} />
          </View>
        )}
        <HowItWorks pressCommGuide={openGuidelines} showDummyData={!viewerId} />
        <AboutPartners />
        {viewerId && (
          <ImpactDiary isRefreshing={isRefreshing} key={viewerId} openTodaysDiaryEntry={openTodaysDiaryEntry} />
        )}
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  content: { paddingBottom: 32 },
  next: { marginTop: 12 },
});
