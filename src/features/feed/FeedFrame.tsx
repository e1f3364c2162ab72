import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { FocusStatusBar } from '@/components/FocusStatusBar';
import { Header } from '@/components/Header';

import { CreatePostFAB } from './CreatePostFAB';
import { NotificationsChatAndProfileButtons } from './NotificationsChatAndProfileButtons';

interface Props {
  /** On the left of the header. */
  left: ReactNode;
  children: ReactNode;
}

/** The frame of every feed on the home screen. The tab bar takes care of the bottom edge. */
export const FeedFrame = ({ left, children }: Props) => (
  <SafeAreaView edges={['top']} style={styles.screen}>
    <FocusStatusBar animated backgroundColor="transparent" barStyle="dark-content" hidden={false} />
    <Header leftComponent={left} rightComponent={<NotificationsChatAndProfileButtons />} screen="feed" />
    {children}
    <CreatePostFAB />
  </SafeAreaView>
);

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: COLORS.white } });
