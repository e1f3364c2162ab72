/*
 * Lays out a history page: a header with a back button, the section tabs, and below them the list
 * passed as children. The caller owns the active section and the lists; the frame adds the way
 * back and the member check.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { Header } from '@/components/Header';
import { HeaderBack } from '@/components/HeaderBack';
import { useAndroidBackButton } from '@/components/useAndroidBackButton';
import { useTapBack } from '@/components/useTapBack';
import { MemberOnly } from '@/features/account/public/MemberOnly';
import { MainSections } from '@/features/people/public/MainSections';
import { screens } from '@/tracking/vocabulary';

/**
 * `Name` ties the active section, the section names and the handler to the same set of words.
 * `isUserViewer` is left out because the frame sets it itself.
 */
interface Props<Name extends string> extends Omit<ComponentProps<typeof MainSections<Name>>, 'isUserViewer'> {
  screen: 'likedItemsGrid' | 'poked';
  title: string;
  /** The list of the active section. */
  children: ReactNode;
}

/** The frame of the pages, opened from the settings, that show what the viewer has done so far. */
export function HistoryFrame<Name extends string>({ title, children, ...sections }: Props<Name>) {
  // One handler for both the header's arrow and the Android back button, so that both leave in the
  // same way.
  const goBack = useTapBack({ screen: sections.screen, previousScreen: screens.settings });
  useAndroidBackButton(goBack);
  // Only the list stands inside `MemberOnly`; the header and the tabs stay outside it.
  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <Header leftComponent={<HeaderBack onPressHandler={goBack} />} title={title} />
      <MainSections {...sections} isUserViewer />
      <MemberOnly screen={screens[sections.screen]}>{children}</MemberOnly>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: COLORS.white } });
