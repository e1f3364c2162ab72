import { StyleSheet, View } from 'react-native';

import { SignUpPrompt } from '@/features/auth/public/SignUpPrompt';
import { screens } from '@/tracking/vocabulary';

import { BigImageGrid } from './tabs/BigImageGrid';
import { ReviewTile } from './tabs/ReviewTile';

/** Shown to visitors instead of a profile of their own: an invitation to sign up. */
export const ProfileLoggedOut = () => (
  <View style={styles.page}>
    <SignUpPrompt screen={screens.profile} />
    <View style={styles.grid}>
      <BigImageGrid renderTile={(index, side) => <ReviewTile key={index} side={side} />} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, gap: 16, paddingTop: 16 },
  grid: { opacity: 0.8, pointerEvents: 'none' },
});
