/*
 * Describes brands to the shared entity page: how a record is selected and fetched, which texts
 * belong to it, and what is tracked.
 */
import { brandSharingMeta } from '@/components/sharing/sharingMeta';
import { services } from '@/services/services';
import { selectBrand } from '@/state/brands/selectors';
import type { BrandRecord } from '@/state/records/brand';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { engagementActions } from '@/tracking/vocabulary';

import type { EntityKind } from '../frame/entityKind';

const { viewBrand, followBrand, unfollowBrand, tapSaveBrand, shareBrand } = EVENT_NAMES.brand;

export const brandKind: EntityKind<BrandRecord> = {
  type: 'brand',
  select: selectBrand,
  // The id can also be a slug, as the tests open the page by either.
  fetch: (id) => services.brands.fetchOne(id),
  texts: { fetching: 'brand.fetching', notFound: 'brand.notFound' },
  sharing: brandSharingMeta,
  follow: {
    list: 'followedBrands',
    toggle: (brandID, { viewerID, isFollowing }) => services.brands.follow({ brandID, viewerID, isFollowing }),
    engagement: engagementActions.followBrand,
    // The flag selects the event: true sends `followBrand`, false `unfollowBrand`. The parameter
    // is named like the field of the event, so the shorthand fills `data`.
    event: (brand_id, isFollowed) => ({ event: isFollowed ? followBrand : unfollowBrand, data: { brand_id } }),
  },
  engagement: { save: engagementActions.saveBrand, report: engagementActions.reportBrand },
  events: {
    // The name comes from the record in the route, not from the loaded one, so it is undefined if
    // the page was opened with an id alone.
    view: (brand_id, routeRecord) => ({ event: viewBrand, data: { brand_id, brand_name: routeRecord?.name } }),
    save: (brand_id) => ({ event: tapSaveBrand, data: { screen_name: 'brand', brand_id } }),
    share: (brand_id) => ({ event: shareBrand, data: { brand_id } }),
  },
};
