/*
 * Wraps a screen in layers whose order matters. Outermost are the two that tell the content
 * whether it can be reached and whether the tab bar is below it, so they also hold for the error
 * screen. The error boundary comes next, and the checkout provider is inside it, so that a crash
 * while the provider renders is caught as well.
 */
import { useIsFocused } from '@react-navigation/native';
import { useContext, useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { ErrorBoundary } from '@/components/errors/ErrorBoundary';
import { ErrorScreen } from '@/components/errors/ErrorScreen';
import { AfterCrash } from '@/components/errors/afterCrash';
import { Header } from '@/components/Header';
import { CheckoutProvider } from '@/features/marketplace/public/CheckoutProvider';
import { useTranslation } from '@/i18n/i18n';
import { Reachable } from '@/platform/reachable';
import { TabBarBelow } from '@/platform/tabBarBelow';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppSelector } from '@/state/hooks';

import type { LeavableScreen } from '../leaving';
import { isTab, isTabHome } from '../navigators';
import { hasTabBar } from './TabBar';

interface Props {
  children: ReactNode;
  navigation: LeavableScreen;
  route: { name: string };
}

/** Keeps the keyboard and screen readers out of covered screens and other tabs. */
const ReachableInFront = ({ children }: { children: ReactNode }) => (
  <Reachable when={useIsFocused()}>{children}</Reachable>
);

/** Tells a screen whether the tab bar is below it. */
function AboveTabBar({ children, name }: { children: ReactNode; name: string }) {
  const isInTab = useContext(TabBarBelow);
  // The route of a tab sets this to true for all that is inside it. A screen in the tab's stack
  // inherits the value through the context, and keeps it if `hasTabBar` accepts its name;
  // otherwise false is passed on to its content.
  return <TabBarBelow value={isTab(name) || (isInTab && hasTabBar(name))}>{children}</TabBarBelow>;
}

/** An error boundary around a screen: after a crash, the member can try again or go back. */
function Guarded({ children, navigation, route: { name } }: Props) {
  const language = useAppSelector(selectDeviceLanguage);
  const { t } = useTranslation();
  // Kept outside the boundary, so that the count outlasts a crash of the content. The first retry
  // changes `resetKey` from "try 0" to "try 1", which tells the boundary to render the screen
  // again, and `AfterCrash` then passes true to the new attempt.
  const [tries, setTries] = useState(0);
  // Has a header of its own, because the navigator's header is hidden and the one that the screen
  // draws is lost with the crash. The home of a tab gets no back button.
  const errorScreen = (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <Header canGoBack={!isTabHome(name)} navigation={navigation} screen={name} />
      <ErrorScreen
        details={t('errorBugSection.message').trim()}
        onRetry={() => setTries(tries + 1)}
        title={t('errorBugSection.title')}
      />
    </SafeAreaView>
  );
  return (
    <ErrorBoundary fallback={errorScreen} language={language} resetKey={`try ${tries}`} source={name}>
      <AfterCrash value={tries > 0}>{children}</AfterCrash>
    </ErrorBoundary>
  );
}

/** What every navigator puts around each of its screens. */
export const screenLayout = ({ children, navigation, route }: Props) => (
  <ReachableInFront>
    <AboveTabBar name={route.name}>
      <Guarded navigation={navigation} route={route}>
        <CheckoutProvider>{children}</CheckoutProvider>
      </Guarded>
    </AboveTabBar>
  </ReachableInFront>
);

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: COLORS.white } });
