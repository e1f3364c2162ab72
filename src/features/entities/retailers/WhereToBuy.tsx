/*
 * Lists the outlets that `useOutletsNearby` finds for the product in the route. While the list is
 * empty, its place is taken by a loading state, a retry button or a text. Each row has its own
 * error boundary, so one broken record does not take the others down.
 */
import { FlashList } from '@shopify/flash-list';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { ErrorBoundary } from '@/components/errors/ErrorBoundary';
import { FetchingData } from '@/components/FetchingData';
import { Header } from '@/components/Header';
import { Retry } from '@/components/Retry';
import { useTranslation } from '@/i18n/i18n';
import type { ScreenProps } from '@/navigation/routes';

import { RetailerDetails } from './RetailerDetails';
import { shortened } from './shortened';
import { useOutletsNearby } from './useOutletsNearby';

/** The shops around the viewer that have a product, the nearest one first. */
export function WhereToBuy({ navigation, route }: ScreenProps<'WhereToBuy'>) {
  // The name is only used for the title, where it is shortened. The outlets depend on `slugId`
  // alone.
  const { productName = '', slugId } = route.params ?? {};
  const { t } = useTranslation();
  const { outlets, isAwaited, hasFailed, retry } = useOutletsNearby(slugId, 30);

  // The order matters: waiting comes first, then failure. "No results" is claimed only when a
  // search has ended without an error. Outlets already in the list stay visible, since this
  // content is for an empty list.
  const emptyContent = () => {
    if (isAwaited) return <FetchingData />;
    if (hasFailed) return <Retry retry={retry} />;
    return <FetchingData hideLoading text={t('product.retailers.noResults')} />;
  };
  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <Header canGoBack navigation={navigation} title={t('whereToBuy.title', { name: shortened(productName, 20) })} />
      <FlashList
        ListEmptyComponent={emptyContent()}
        contentContainerStyle={styles.rows}
        data={outlets}
        keyExtractor={({ _id }) => _id}
        renderItem={({ item }) => (
          <ErrorBoundary resetKey={item._id} source="RetailerDetails">
            <RetailerDetails retailer={item} />
          </ErrorBoundary>
        )}
        showsVerticalScrollIndicator={false}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  rows: { paddingHorizontal: 20, paddingTop: 4, paddingBottom: 16 },
});
