import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { Loading } from '@/components/Loading';
import { SignUpPrompt } from '@/features/auth/public/SignUpPrompt';

interface Props {
  /** Shown instead of the spinner to visitors, for whom nothing will load. */
  showSignUpPrompt?: boolean;
}

/** The skeleton of a card that is still loading. */
export const LoadingReviewCard = ({ showSignUpPrompt = false }: Props) => (
  <View style={styles.card}>
    <View style={styles.author}>
      <View style={styles.avatar} />
      <View style={styles.name} />
      <View style={styles.follow} />
    </View>
    <LinearGradient colors={[COLORS.liquorice.p30, COLORS.white]} style={styles.picture}>
      {showSignUpPrompt ? <SignUpPrompt screen="feed" /> : <Loading color={COLORS.tangerine.p100} size={36} />}
    </LinearGradient>
  </View>
);

const shape = { backgroundColor: config.colors.lightGrey };

const styles = StyleSheet.create({
  card: { flexGrow: 1, width: '100%', backgroundColor: COLORS.white },
  author: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16, paddingVertical: 8 },
  avatar: { ...shape, width: 36, height: 36, borderRadius: 18 },
  name: { ...shape, width: '40%', height: 12, marginLeft: 8, marginRight: 'auto' },
  follow: { ...shape, width: 80, height: 24, borderRadius: 12 },
  picture: { width: '100%', aspectRatio: 1, justifyContent: 'center' },
});
