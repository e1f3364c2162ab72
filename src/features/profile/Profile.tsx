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

  /** Members are told that nobody was found, while visitors are asked to sign up. */
  const renderMissing = () => {
    if (isViewerKnown) return <UserNotFound />;
    // Without a visitor's token, the viewer is a member whose record is still loading.
    return isVisitor ? <ProfileLoggedOut /> : <LoadingUser />;
  };
  const renderBody = () => {
    if (status === 'missing') return renderMissing();
    if (status === 'loggedOut') return <ProfileLoggedOut />;
    if (status === 'failed') return <Retry retry={reload} />;
    if (!_id || status !== 'found') return <LoadingUser />;
    return (
      <>
        {/* The latest request has failed, so the profile below may be outdated. */}
        {hasFailed && <Retry retry={reload} />}
        <ProfileBody key={_id} page={{ isLoading, hasFailed, reload }} user={{ ...user, _id }} />
      </>
    );
  };
  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <FocusStatusBar animated backgroundColor="transparent" barStyle="dark-content" hidden={false} />
      <AppBar previousScreen={previousScreen} user={status === 'missing' ? undefined : user} />
      {renderBody()}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: COLORS.white } });
