import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { FetchingData } from '@/components/FetchingData';
import { Retry } from '@/components/Retry';
import { SignUpPrompt } from '@/features/auth/public/SignUpPrompt';
import { users } from '@/services/users';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { isMemberToken } from '@/state/isMemberToken';
import { selectIsViewerFetched, selectViewerId } from '@/state/users/selectors';

interface Props {
  /** The analytics name of the screen. */
  screen: string;
  children: ReactNode;
}

/**
 * Shows its children to members only, and the sign-up prompt to visitors. If the app has just been started by a link or
 * a reload, it first waits until the viewer's record has loaded.
 */
export function MemberOnly({ screen, children }: Props) {
  const dispatch = useAppDispatch();
  const isKnown = useAppSelector((state) => selectViewerId(state) !== undefined);
  const isViewerFetched = useAppSelector(selectIsViewerFetched);
  const isVisitor = useAppSelector(({ token }) => !isMemberToken(token));

  if (isKnown) return children;
  if (!isViewerFetched) return <FetchingData />;
  if (!isVisitor) return <Retry retry={() => void dispatch(users.retryFetchViewer())} />;
  return (
    <ScrollView contentContainerStyle={styles.visitor}>
      <SignUpPrompt screen={screen} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ visitor: { padding: 16 } });
