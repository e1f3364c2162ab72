interface NearMeFilters {
  /** In metres. */
  radius: number;
  price: string;
  cuisines: string[];
  sort: string;
}

interface NearMeState {
  skip: number;
  limit: number;
  hasMore: boolean;
  count: number;
  currentPage: number;
  /** How much of the map is searched, in degrees. */
  latitudeDelta: number;
  longitudeDelta: number;
  filters: NearMeFilters;
  /** Chosen in the filter form, but not applied yet. */
  tempFilters: NearMeFilters;
  pageToken: string;
}

const noFilters: NearMeFilters = { radius: 5000, price: 'all', cuisines: [], sort: 'popularity' };

const settings: NearMeState = {
  skip: 0,
  limit: 25,
  hasMore: true,
  count: 0,
  currentPage: 1,
  latitudeDelta: 0.009,
  longitudeDelta: 0.0112,
  filters: noFilters,
  tempFilters: noFilters,
  pageToken: '',
};

/** The page size and filters of the search near the viewer. Nothing changes them yet. */
export const nearMeReducer = (state = settings): NearMeState => state;
