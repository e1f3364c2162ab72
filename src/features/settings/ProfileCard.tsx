/*
 * Shows the viewer from the store inside a card: background picture, avatar in a white ring,
 * greeting and edit button. The greeting and the name sit in one text element, so they wrap as a
 * single line of text while the name keeps its own font. The button pushes the edit screen and
 * then reports the opening to analytics. The settings screen mounts this card for members, yet the
 * user name may still be missing, and the greeting then stands alone.
 */
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { Avatar } from '@/components/Avatar';
import { CustomText } from '@/components/CustomText';
import { Picture } from '@/components/Picture';
import { RoundButton } from '@/components/RoundButton';
import { gapBetween } from '@/i18n/joinWords';
import { useTexts } from '@/i18n/useTexts';
import { ROUTE_NAMES } from '@/navigation/routes';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { useAppSelector } from '@/state/hooks';
import { selectViewer } from '@/state/users/selectors';
import { screens } from '@/tracking/vocabulary';

import { trackOpening } from './trackOpening';

/** The viewer's picture and name, with a button that edits their profile. */
export function ProfileCard() {
  const navigation = useAppNavigation();
  const viewer = useAppSelector(selectViewer);
  const texts = useTexts().settings;

  // Navigation comes first and the report is not waited for, so a slow analytics call cannot hold
  // up the screen.
  const editProfile = () => {
    navigation.push(ROUTE_NAMES.EDIT_PROFILE);
    trackOpening(screens.editProfile);
  };

  return (
    <View style={styles.card}>
      <Picture name="edit_profile_background" resizeMode="cover" style={styles.background} />
      <View style={styles.ring}>
        <Avatar user={viewer} w={80} />
      </View>
      <CustomText style={styles.welcome}>
        {texts.welcome + gapBetween(texts.welcome, viewer.username ?? '')}
        <CustomText style={styles.username}>{viewer.username}</CustomText>
      </CustomText>
      <RoundButton
        contentStyle={styles.buttonContent}
        onPress={editProfile}
        text={texts.editProfile}
        type="secondary"
      />
    </View>
  );
}

/**
 * The ring adds 4 of padding on both sides of the avatar of 80, which makes 88, and a radius of 44
 * is half of that, so it is round. Change the avatar's width and the radius has to follow.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 24, overflow: 'hidden' },
  // Otherwise the background has the size of its file.
  background: { ...StyleSheet.absoluteFill, width: 'auto', height: 'auto' },
  ring: { padding: 4, borderRadius: 44, backgroundColor: COLORS.white },
  welcome: { fontSize: 18, lineHeight: 24, textAlign: 'center', color: COLORS.liquorice.p100 },
  username: { fontFamily: FONTS.Montserrat[700], fontSize: 18, lineHeight: 24, color: COLORS.liquorice.p100 },
  buttonContent: { paddingHorizontal: 12 },
});
