/*
 * Shows the businesses that the viewer has asked, in one section for restaurants and one for
 * brands. `Poked` works out the two id lists, from the route or else from the viewer's record, and
 * `AskedBusinesses` pages through them, latest first. Both pagers exist from the start, and the
 * brands are fetched before their section is opened. The count above a list comes from the ids,
 * not from the loaded rows.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';

import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { FetchingData } from '@/components/FetchingData';
import { EmptyList } from '@/components/longList/EmptyList';
import { PagedList } from '@/components/longList/PagedList';
import { byIds } from '@/components/longList/pages';
import { usePages } from '@/components/longList/usePages';
import { HorizontalCard } from '@/features/entities/public/rowCard/HorizontalCard';
import { useTranslation } from '@/i18n/i18n';
import { counted } from '@/i18n/joinWords';
import type { ScreenProps } from '@/navigation/routes';
import { intersection } from '@/platform/intersection';
import { useAppSelector } from '@/state/hooks';
import { selectViewer } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { impressionTypes } from '@/tracking/impressions';
import { categories, events, screens } from '@/tracking/vocabulary';

import { pokedIds } from '../public/pokedIds';
import { HistoryFrame } from './HistoryFrame';
import { getBrands, getRestaurants, POKED_PAGE_SIZE } from './pokedBusinesses';

const sections = ['restaurants', 'brands'] as const;
type Section = (typeof sections)[number];

/** What the viewer would like a business to offer more of. */
const wishes = { restaurants: 'app.dishes', brands: 'app.products' } as const;

const screen = 'poked';

/** How many businesses the viewer has asked, including those that are not loaded yet. */
function CountText({ count, type }: { count: number; type: Section }) {
  const { t } = useTranslation();
  // One restaurant needs the singular, in lower case after the number; other counts use the
  // section's own title as it is.
  const label = count === 1 ? t(`profile.followingSingular.${type}`).toLowerCase() : t(`poked.sections.${type}`);
  return <CustomText style={styles.count}>{counted(count, label)}</CustomText>;
}

function AskedBusinesses({ restaurants, brands }: Record<Section, readonly string[]>) {
  const { t } = useTranslation();
  const [active, setActive] = useState<Section>('restaurants');
  // Called for both sections on each render, as hooks must be, so loaded rows survive a change of
  // section. The ids are reversed in a copy, which leaves the store's arrays as they are.
  const lists = {
    restaurants: usePages(byIds(restaurants.toReversed(), POKED_PAGE_SIZE, getRestaurants)),
    brands: usePages(byIds(brands.toReversed(), POKED_PAGE_SIZE, getBrands)),
  };
  // Loads the brands early. The list in front, with the restaurants, loads by itself.
  const begin = useEffectEvent(() => lists.brands.fetchNext());
  useEffect(() => begin(), []);

  // The complete ids of the active section. With 30 ids and 10 loaded rows the header therefore
  // says 30.
  const askedIds = { restaurants, brands }[active];
  // Shared by both lists and worded for the active one. The header waits for the first row, so no
  // count stands above the loading text or the empty page.
  const listProps = {
    contentContainerStyle: styles.cards,
    empty: (
      <EmptyList
        picture="no_pokes"
        pictureSize={{ width: 245, height: 245 }}
        text={t('poked.noPokes', {
          restaurantOrBrand: t(`profile.followingSingular.${active}`).toLowerCase(),
          dishOrProduct: t(wishes[active]).toLowerCase(),
        })}
        title={t('poked.noPokesTitle')}
      />
    ),
    header: lists[active].rows.length > 0 && <CountText count={askedIds.length} type={active} />,
    rowName: 'HorizontalCard',
    skeleton: <FetchingData text={t('poked.fetching')} />,
  };
  // The two branches differ in their rows, their card type and the impressions that scrolling
  // checks again. The `key` gives each section a list of its own, so the scroll position is not
  // carried over.
  return (
    <HistoryFrame
      active={active}
      capitalize
      display={t('poked.sections', { returnObjects: true })}
      handleSection={setActive}
      screen={screen}
      sections={sections}
      title={t('poked.header')}
    >
      {active === 'restaurants' ? (
        <PagedList
          {...listProps}
          key={active}
          list={lists.restaurants}
          onScroll={() => intersection.recheck(impressionTypes.restaurant)}
          renderRow={(item, index) => <HorizontalCard index={index} item={item} screen={screen} type="restaurants" />}
        />
      ) : (
        <PagedList
          {...listProps}
          key={active}
          list={lists.brands}
          onScroll={() => intersection.recheck(impressionTypes.brand)}
          renderRow={(item, index) => <HorizontalCard index={index} item={item} screen={screen} type="brands" />}
        />
      )}
    </HistoryFrame>
  );
}

/** The restaurants and brands that the viewer asked for more vegan choices, the latest first. */
export function Poked({ route }: Pick<ScreenProps<'Poked'>, 'route'>) {
  const { _id, voted, reviewPoked, pokedBrands, reviewPokedBrands } = useAppSelector(selectViewer);
  // Each default is worked out only if its parameter is undefined. A route that brings just
  // `restaurants` still takes the brands from the viewer's record, and a given empty array stays
  // empty.
  const { restaurants = pokedIds(voted, reviewPoked), brands = pokedIds(pokedBrands, reviewPokedBrands) } =
    route.params ?? {};

  // Reports the visit once per mount. The event name is put together from the screen, the category
  // and the action, joined by underscores.
  useEffect(() => {
    const reached = events.navigation.reached({ screen: screens.poked });
    void sendEvent({ event: `${screens.poked}_${categories.navigation}_${reached}` });
  }, []);
  // A change of viewer remounts the lists through the `key`, so one member's rows are not shown to
  // the next.
  return <AskedBusinesses brands={brands} key={_id} restaurants={restaurants} />;
}

const styles = StyleSheet.create({
  count: { paddingTop: 8, paddingBottom: 4, fontFamily: FONTS.Montserrat[600] },
  cards: { paddingHorizontal: 20, paddingBottom: 16 },
});
