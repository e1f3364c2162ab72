/*
 * Renders an icon button whose target depends on the viewer in the store. Identity and username
 * are read through selectors, so a press uses the values of the latest render.
 */
import { Pressable, StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { useAppSelector } from '@/state/hooks';
import { selectViewerIdentity, selectViewerUsername } from '@/state/users/selectors';

import { ProfileIcon } from './icons/ProfileIcon';

/** Opens the viewer's own profile, or the choice of a diet identity if they have none yet. */
export function ProfileButton() {
  const navigation = useAppNavigation();
  const identity = useAppSelector(selectViewerIdentity);
  const username = useAppSelector(selectViewerUsername);

  const openProfile = () => {
    // Only an empty string leads to the choice. Without a viewer the button opens the profile,
    // with an undefined username.
    if (identity === '') {
      navigation.navigate('ChooseIdentity', { username, params: { screen: 'ChooseIdentity' } });
    } else {
      // Unlike `navigate`, `push` adds a screen even if a profile is already open, so going back
      // leads to that one.
      navigation.push('Profile', { username });
    }
  };

  return (
    <Pressable
      accessibilityLabel="profile-icon"
      accessibilityRole="button"
      hitSlop={8}
      onPress={openProfile}
      style={styles.button}
    >
      <ProfileIcon color={COLORS.white} size={28} />
    </Pressable>
  );
}

const styles = StyleSheet.create({ button: { paddingTop: 6, marginLeft: 12 } });
