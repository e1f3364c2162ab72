/*
 * Shows the head of a brand and its products as one scrolling list. For each brand the store keeps
 * a list of product ids together with its order; `useStoredPages` reads that list and asks for its
 * pages, and each cell looks up its own product by id. The order last chosen has to be restored
 * before the first page is requested, or that page would come in another order. A choice made in
 * the head goes through the store as well and starts the list again from its first page.
 */
import { useLayoutEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { FetchingData } from '@/components/FetchingData';
import { PageList } from '@/components/longList/PageList';
import { useStoredPages } from '@/components/longList/useStoredPages';
import { useTranslation } from '@/i18n/i18n';
import { intersection } from '@/platform/intersection';
import { services } from '@/services/services';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectBrandProductList, selectProduct } from '@/state/products/selectors';
import type { BrandRecord } from '@/state/records/brand';
import type { ProductRecord } from '@/state/records/product';
import { impressionTypes } from '@/tracking/impressions';

import type { OpenPage } from '../frame/EntityPage';
import { ProductTile } from '../ProductTile';
import { BrandHead } from './BrandHead';
import { fetchFirstProducts, switchSort, restoreLastSort } from './productOrder';

/**
 * Defined outside the component, so the list receives the same function at every render.
 */
const recheckImpressions = () => intersection.recheck(impressionTypes.product);

interface Props {
  brand: BrandRecord;
  page: OpenPage;
}

/** The brand itself, and below it its products in two columns. */
export function BrandProducts({ brand, page }: Props) {
  const { _id } = brand;
  const { t } = useTranslation('brand');
  const dispatch = useAppDispatch();
  const { height } = useWindowDimensions();
  // Belongs to this brand's own list, so stacked brand pages can differ in their order.
  const sort = useAppSelector((state) => selectBrandProductList(state, _id).sort);

  // A layout effect runs before the list below asks for its first page.
  useLayoutEffect(() => dispatch(restoreLastSort(_id)), [dispatch, _id]);
  // The two fetches get the order from different places. `fetchFirstProducts` reads it from the
  // store when it runs, so it sees what the layout effect has just restored, while `fetchNext`
  // uses the `sort` of the latest render.
  const products = useStoredPages({
    selectList: (state) => selectBrandProductList(state, _id),
    selectIds: (state) => selectBrandProductList(state, _id).items,
    fetchFirst: () => dispatch(fetchFirstProducts(_id)),
    fetchNext: ({ skip, limit }) => dispatch(services.products.fetchBrandProducts({ brandID: _id, sort, skip, limit })),
  });

  return (
    <PageList
      empty={<FetchingData hideLoading text={t('noProducts')} />}
      header={
        <BrandHead brand={brand} page={page} sort={sort} switchSort={(next) => dispatch(switchSort(_id, next))} />
      }
      list={products}
      numColumns={2}
      onScroll={recheckImpressions}
      page={page}
      renderRow={(productId, index) => <Cell index={index} productId={productId} />}
      rowName="ProductTile"
      // As high as the screen, so that the page does not jump when another order is chosen.
      skeleton={
        <View style={{ minHeight: height }}>
          <FetchingData />
        </View>
      }
    />
  );
}

/**
 * Even indexes go left and odd ones right, so 0 and 1 form the first row. The cast relies on a
 * record being stored for each listed id, as the tile reads its fields without a check.
 */
function Cell({ productId, index }: { productId: string; index: number }) {
  const product = useAppSelector((state) => selectProduct(state, productId));
  return (
    <View style={[styles.cell, index % 2 ? styles.right : styles.left]}>
      <ProductTile index={index} product={product as ProductRecord} screen="brand" />
    </View>
  );
}

/**
 * Only the outer margins are set; the gap in the middle is what remains. In a window 400 wide that
 * is 400 − 2 × 180 − 2 × 12 = 16.
 */
const styles = StyleSheet.create({
  cell: { flexGrow: 1, flexDirection: 'row', marginBottom: 12 },
  left: { marginLeft: 12 },
  right: { justifyContent: 'flex-end', marginRight: 12 },
});
