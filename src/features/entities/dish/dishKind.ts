import { sharingMeta } from '@/components/sharing/sharingMeta';
import { services } from '@/services/services';
import { selectDish } from '@/state/dishes/selectors';
import type { DishRecord } from '@/state/records/dish';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { engagementActions } from '@/tracking/vocabulary';

import type { EntityKind } from '../frame/entityKind';

const { viewDish, tapSaveDish, shareDish } = EVENT_NAMES.dish;

export const dishKind: EntityKind<DishRecord> = {
  type: 'dish',
  select: selectDish,
  fetch: (id) => services.dishes.fetchOne(id),
  texts: { fetching: 'dish.fetching', notFound: 'dish.noDish' },
  sharing: sharingMeta.dish,
  // The text for sharing a dish names the restaurant.
  canAct: ({ restaurants }) => Boolean(restaurants?.length),
  engagement: { save: engagementActions.saveDish, report: engagementActions.reportDish },
  events: {
    view: (dish_id) => ({ event: viewDish, data: { dish_id } }),
    save: (dish_id) => ({ event: tapSaveDish, data: { screen_name: 'dish', dish_id } }),
    share: (dish_id) => ({ event: shareDish, data: { dish_id } }),
  },
};
