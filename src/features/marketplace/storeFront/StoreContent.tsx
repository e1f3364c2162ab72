/*
 * Shows what lies below the name of a store: the story, the owner's button for adding a listing,
 * and the grid of listings. The query for the listings decides which of these appear, with
 * loading, retry and empty states coming before the full content. Both ways to create a listing
 * lead to the "coming soon" screen if the member cannot sell, but each asks a different rule from
 * `sellingRules`.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Pressable, StyleSheet } from 'react-native';

import { useAppTheme } from '@/app/theme';
import { CustomText } from '@/components/CustomText';
import { FetchingData } from '@/components/FetchingData';
import { Retry } from '@/components/Retry';
import { EmptyTabCTA } from '@/features/profile/public/EmptyTabCTA';
import { useTranslation } from '@/i18n/i18n';
import { navigateFromURL } from '@/navigation/navigateFromURL';
import { ROUTE_NAMES } from '@/navigation/routes';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { trackCreate } from '@/services/post/events';
import { useListingsOf } from '@/services/useListingsOf';
import { useAppSelector } from '@/state/hooks';
import { selectIsViewer } from '@/state/users/selectors';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { ListingGrid } from './ListingGrid';
import { useCanAddToStore, useIsSupportedByStripe } from './sellingRules';
import { SustainabilityStory } from './SustainabilityStory';

function Empty({ userId }: { userId: string }) {
  const navigation = useAppNavigation();
  const isSupported = useIsSupportedByStripe();
  // The event is tracked before the choice of screen, so it also counts members who only get to
  // see that listings are coming soon.
  const create = () => {
    trackCreate(EVENT_NAMES.salesPost.createPost);
    navigation.navigate(isSupported ? ROUTE_NAMES.LISTING_FORM : ROUTE_NAMES.LISTING_COMING_SOON);
  };
  return <EmptyTabCTA navigate={create} tab="listings" userId={userId} />;
}

function AddToStoreButton() {
  const { t } = useTranslation('profile.store');
  const { colors } = useAppTheme();
  const navigation = useAppNavigation();
  const canAdd = useCanAddToStore();
  const add = () => {
    if (canAdd) navigateFromURL(navigation, '/create/listing');
    else navigation.navigate(ROUTE_NAMES.LISTING_COMING_SOON);
  };
  return (
    <Pressable
      accessibilityRole="button"
      onPress={add}
      // Without a story above it, the button lies on the backdrop and needs its own background.
      style={[styles.add, { backgroundColor: colors.surface }]}
      testID="add-to-store-button"
    >
      <FontAwesome aria-hidden color={colors.primary} name="plus" size={18} />
      <CustomText style={{ color: colors.primary }}>{t('addToStore')}</CustomText>
    </Pressable>
  );
}

/** A member's sustainability story and their listings. */
export function StoreContent({ userId }: { userId: string }) {
  const isOwn = useAppSelector((state) => selectIsViewer(state, userId));
  // A count of zero is taken to mean that the flags have not arrived yet. Only the owner waits for
  // them; visitors see the listings without this delay.
  const areFlagsKnown = useAppSelector(({ app }) => app.featureFlag.reloginCount > 0);
  const { data, fulfilledTimeStamp, isLoading, isError, refetch } = useListingsOf(userId);
  // The feature flags decide whether the owner may sell.
  if (isLoading || (isOwn && !areFlagsKnown)) return <FetchingData />;
  // An error counts only if there is no list to show. When a refetch fails but `data` is still
  // there, the listings stay on the screen.
  if (isError && !data) return <Retry retry={() => void refetch()} />;
  // From here on the list has at least one entry, so the grid is never given a count of zero.
  if (!data?.length) return <Empty userId={userId} />;
  return (
    <>
      <SustainabilityStory userId={userId} />
      {isOwn && <AddToStoreButton />}
      {/* The key reloads the web page with the list: an open page does not update itself. */}
      <ListingGrid key={fulfilledTimeStamp} nListings={data.length} userId={userId} />
    </>
  );
}

const styles = StyleSheet.create({
  add: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16 },
});
