/*
 * Opens a member's store by id or username and draws its frame: the floating bar, the backdrop,
 * the name and the content. The exported screen looks the member up in the state and asks the
 * server only if they are not known there. `Store` then follows the scroll position and turns it
 * into the opacity of the bar. A store without a backdrop gets an opaque bar and starts below it.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { ScrollView, StyleSheet, View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context';

import { isDenied } from '@/api/doubt';
import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { useAppTheme } from '@/app/theme';
import { CustomText } from '@/components/CustomText';
import { FetchingData } from '@/components/FetchingData';
import { Header } from '@/components/Header';
import { OptimizedImage } from '@/components/OptimizedImage';
import { Retry } from '@/components/Retry';
import { useAndroidBackButton } from '@/components/useAndroidBackButton';
import { UserNotFound } from '@/features/profile/public/UserNotFound';
import { leaveScreen } from '@/navigation/leaving';
import type { ScreenProps } from '@/navigation/routes';
import { useGetUserQuery } from '@/services/queries';
import { useAppSelector } from '@/state/hooks';
import {
  selectStoreBackdrop,
  selectStoreName,
  selectSustainabilityStory,
  selectUser,
  selectUserByUsername,
} from '@/state/users/selectors';

import { StoreContent } from './StoreContent';
import { StorefrontAppbar } from './StorefrontAppbar';

/**
 * The edit form shows the backdrop at the same height, as `area` in `StoreFormBackdrop`.
 */
const BACKDROP_HEIGHT = 328;
/**
 * Has to match the 48 of the buttons in `StorefrontAppbar`, since a store without a backdrop
 * leaves this much room for the bar.
 */
const BAR_HEIGHT = 48;
/** How far the page has scrolled when the bar is opaque. */
const FADE_DISTANCE = 100;

/**
 * Dark at the top and bottom and clear in the middle, so that the white text and icons stand out
 * against a bright picture. `map` returns a plain `string[]`, while the gradient wants at least
 * two colours, hence the cast.
 */
const shades = [0.5, 0.3, 0, 0.3, 0.5].map((alpha) => `rgba(33,33,33,${alpha})`) as [string, string, ...string[]];

const Backdrop = ({ uri }: { uri: string }) => (
  <View style={styles.backdrop}>
    {uri !== '' && <OptimizedImage path={uri} style={StyleSheet.absoluteFill} />}
    <LinearGradient colors={shades} style={StyleSheet.absoluteFill} />
  </View>
);

function Store({ userId }: { userId: string }) {
  const { colors } = useAppTheme();
  const { top } = useSafeAreaInsets();
  const backdrop = useAppSelector((state) => selectStoreBackdrop(state, userId));
  const name = useAppSelector((state) => selectStoreName(state, userId));
  const story = useAppSelector((state) => selectSustainabilityStory(state, userId));
  /** From 0 to 1: how far the bar has become opaque. */
  const [fadeProgress, setFadeProgress] = useState(0);
  // A name or a story is enough. Without a picture, the shades then lie on the plain grey of
  // `styles.backdrop`, which the white name needs behind it.
  const hasBackdrop = Boolean(backdrop || name || story);
  const opacity = hasBackdrop ? fadeProgress : 1;

  // An offset of 50 gives 0.5 and one of 250 gives 1. On iOS the page can be pulled below its top,
  // and the lower bound turns an offset of -20 into 0.
  const updateFade = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    setFadeProgress(Math.max(0, Math.min(1, nativeEvent.contentOffset.y / FADE_DISTANCE)));
  return (
    <View style={styles.screen}>
      <StorefrontAppbar opacity={opacity} userId={userId} />
      <ScrollView
        onScroll={updateFade}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        style={{ backgroundColor: colors.surface }}
      >
        {hasBackdrop && <Backdrop uri={backdrop} />}
        <View style={hasBackdrop ? styles.overBackdrop : { paddingTop: top + BAR_HEIGHT }}>
          {name !== '' && (
            <CustomText accessibilityRole="header" numberOfLines={2} style={styles.name}>
              {name}
            </CustomText>
          )}
          <StoreContent key={userId} userId={userId} />
        </View>
      </ScrollView>
    </View>
  );
}

/** The store of a member: what they sell, and what they say about it. */
export function StoreFront({ navigation, route }: ScreenProps<'StoreFront'>) {
  const { userId, username } = route.params ?? {};
  const user = useAppSelector((state) =>
    userId ? selectUser(state, userId) : selectUserByUsername(state, username ?? ''),
  );
  // Both fields are required, so a user entry that lacks one of them still leads to a request.
  const isKnown = user._id !== undefined && user.username !== undefined;
  const idOrUsername = userId || username;
  // The answer itself is not read here. The store appears once the selectors above find the member
  // in the state, which also ends the need for the query. The empty id is never sent, because
  // `skip` covers that case.
  const query = useGetUserQuery({ id: idOrUsername ?? '' }, { skip: isKnown || !idOrUsername });

  useAndroidBackButton(() => {
    leaveScreen(navigation);
    return true;
  });

  if (isKnown && user._id) return <Store userId={user._id} />;
  // If the server refuses the request, there is no such member.
  const isMissing = !idOrUsername || isDenied(query.error);
  // The order matters: a refusal is an error too, and would offer a pointless retry if `isError`
  // came first.
  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <Header canGoBack navigation={navigation} />
      {isMissing ? <UserNotFound /> : query.isError ? <Retry retry={() => void query.refetch()} /> : <FetchingData />}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  backdrop: { height: BACKDROP_HEIGHT, backgroundColor: COLORS.liquorice.p50 },
  // Lifts the name of the store onto the backdrop.
  overBackdrop: { marginTop: -93 },
  name: {
    marginHorizontal: 16,
    marginBottom: 12,
    fontFamily: FONTS.Montserrat[700],
    fontSize: 24,
    lineHeight: 30,
    color: COLORS.white,
    textShadowColor: 'rgba(0,0,0,0.4)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 6,
  },
});
