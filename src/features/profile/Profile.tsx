import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { FocusStatusBar } from '@/components/FocusStatusBar';
import { Retry } from '@/components/Retry';
import type { ScreenProps } from '@/navigation/routes';
import { useAppSelector } from '@/state/hooks';
import { isMemberToken } from '@/state/isMemberToken';
import { selectViewerId } from '@/state/users/selectors';

import { AppBar } from './AppBar';
import { LoadingUser } from './LoadingUser';
import { ProfileBody } from './ProfileBody';
import { ProfileLoggedOut } from './ProfileLoggedOut';
import { UserNotFound } from './public/UserNotFound';
import { useMember } from './useMember';

/** The profile of any member, also the viewer's own. */
export function Profile({ navigation, route }: ScreenProps<'Profile'>) {
  const { username, userId, selectedIdentity, previousScreen } = route.params ?? {};
  const { isOwn, user, status, isLoading, hasFailed, reload } = useMember({ username, userId }, selectedIdentity);
  const isVisitor = useAppSelector(({ token }) => !isMemberToken(token));
  const isViewerKnown = useAppSelector((state) => selectViewerId(state) !== undefined);
  const { _id } = user;

  const newName = isOwn && user.username !== username ? user.username : undefined;
  useEffect(() => {
    // After a rename the route gets the viewer's new name: the old one may soon belong to somebody else.
    if (newName) navigation.setParams({ username: newName, userId: _id });
  }, [navigation, newName, _id]);

  const body = () => {
    if (status === 'missing' && isViewerKnown) return <UserNotFound />;
    if (status === 'loggedOut' || (status === 'missing' && isVisitor)) return <ProfileLoggedOut />;
    if (status === 'failed') return <Retry retry={reload} />;
    // Also for a missing member while the viewer is still loading: only visitors get the sign-up instead of the message.
    if (!_id || status !== 'found') return <LoadingUser />;
    return (
      <>
        {hasFailed && <Retry retry={reload} />}
        <ProfileBody key={_id} page={{ isLoading, hasFailed, reload }} user={{ ...user, _id }} />
      </>
    );
  };
  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <FocusStatusBar animated backgroundColor="transparent" barStyle="dark-content" hidden={false} />
      <AppBar previousScreen={previousScreen} user={status === 'missing' ? undefined : user} />
      {body()}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: COLORS.white } });
