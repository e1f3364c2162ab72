import type { SharePayload } from '@/components/sharing/sharePayload';
import type { TextKey } from '@/i18n/textKeys';
import type { FollowTap } from '@/services/toggleFollow';
import type { SavedEntityType } from '@/state/records/collection';
import type { AppThunk, FetchResult, RootState } from '@/state/types';

export interface EntityRecord {
  _id: string;
  name: string;
}

/** The record in the params of a page's route. It often has only an id, and a broken link gives null. */
export type RouteRecord<Entity> =
  | ({ [Field in keyof Entity]?: Entity[Field] | undefined } & { id?: string; slugId?: string | number })
  | null
  | undefined;

/** What analytics gets when something is pressed. */
interface TrackedEvent {
  event: string;
  data?: Record<string, unknown>;
}

/** What differs between the pages of restaurants, dishes, products and brands, all of which `EntityPage` draws. */
export interface EntityKind<Entity extends EntityRecord> {
  /** The name of the kind in routes, in lists of the viewer and in analytics. */
  type: SavedEntityType;
  /** Finds the record by its `_id` or its short id. */
  select: (state: RootState, id: string) => Partial<Entity>;
  fetch: (id: string, previousScreen?: string) => AppThunk<Promise<FetchResult<Entity>>>;
  texts: { fetching: TextKey; notFound: TextKey };
  sharing: (record: Entity) => SharePayload;
  /** Whether a record has all that saving and sharing need. Without this function, every record has. */
  canAct?: (record: Entity) => boolean;
  follow?: {
    /** The field of the viewer's record that lists what they follow. */
    list: 'followedBrands' | 'followedRestaurants';
    toggle: (id: string, tap: FollowTap) => AppThunk<unknown>;
    engagement: string;
    event: (id: string, isFollowed: boolean) => TrackedEvent;
  };
  /** What a visitor wanted to do, in the words of analytics. */
  engagement: { save: string; report: string };
  /** The type under which a record is reported, if not `type`. It decides which reasons members can choose. */
  reportType?: string;
  events: {
    /** Sent when the page opens. The page of a product has none here, since `useShops` reports its view. */
    view?: (id: string, routeRecord: RouteRecord<Entity>) => TrackedEvent;
    save: (id: string, isSaved: boolean) => TrackedEvent;
    share: (id: string) => TrackedEvent;
  };
}
