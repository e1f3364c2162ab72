import type { StackNavigationOptions } from '@react-navigation/stack';

import type { ScreenName, ScreenParams } from './screenParams';

/** A screen as a stack registers it. */
export type ScreenEntry = {
  [Name in ScreenName]: {
    readonly name: Name;
    /** `navigate` returns to the open screen with this id or, without `getId`, to any open screen of this name. */
    readonly getId?: (route: { params: ScreenParams[Name] | undefined }) => string | undefined;
    readonly options?: StackNavigationOptions;
  };
}[ScreenName];

interface Identified {
  _id?: string | undefined;
  id?: string | undefined;
  slugId?: string | number | undefined;
}

/** An empty text for a record without an id, as from a broken link: it still gets a screen of its own. */
const recordId = (record: Identified | null | undefined): string | undefined =>
  record === undefined ? undefined : String(record?._id ?? record?.id ?? record?.slugId ?? '');

const modal = { animation: 'slide_from_bottom' } as const;

/** For screens from which nobody should return to the previous step. */
const noSwipeBack = { gestureEnabled: false } as const;

export const addMediaScreens = [
  { name: 'AddPhotos' },
  { name: 'CameraImages' },
] as const satisfies readonly ScreenEntry[];

/** On its own, like `review` below, since the impact tab has only these two of the shared screens. */
export const article = {
  name: 'Article',
  getId: ({ params }) => params?.article?.slug ?? recordId(params?.article),
} as const satisfies ScreenEntry;
export const review = {
  name: 'Review',
  getId: ({ params }) => recordId(params?.review),
} as const satisfies ScreenEntry;

/** The pages of restaurants, dishes, brands, products (RDBP) and other records, with the screens that they open. */
export const commonRDBPScreens = [
  article,
  { name: 'Brand', getId: ({ params }) => recordId(params?.brand) },
  { name: 'Collection', getId: ({ params }) => recordId(params?.collection) },
  { name: 'Collections', getId: ({ params }) => params?.username },
  { name: 'Comments' },
  { name: 'Dish', getId: ({ params }) => recordId(params?.dish) },
  { name: 'Followers' },
  { name: 'WhereToBuy' },
  { name: 'Following' },
  { name: 'LikedBy' },
  { name: 'MultipleLocations' },
  { name: 'Product', getId: ({ params }) => recordId(params?.product) },
  { name: 'RedemptionHistory' },
  { name: 'RemoveFromCollection' },
  { name: 'Report' },
  { name: 'ReportDetails' },
  { name: 'ReportDone', options: noSwipeBack },
  { name: 'Restaurant', getId: ({ params }) => recordId(params?.restaurant) },
  { name: 'Retailers' },
  review,
  { name: 'Tags', getId: ({ params }) => params?.tag },
] as const satisfies readonly ScreenEntry[];

/** Screens of the explore tab that the map tab has as well. */
export const exploreScreens = [{ name: 'Cuisines' }] as const satisfies readonly ScreenEntry[];

/** Direct messages. */
export const dmScreens = [{ name: 'Chat' }, { name: 'Conversations' }] as const satisfies readonly ScreenEntry[];

/** Also opened while a review is edited, to explain its labels. */
export const sustainabilityInformation = {
  name: 'SustainabilityInformation',
  options: modal,
} as const satisfies ScreenEntry;

/** Each item has a screen of its own: when saving one takes long, its end must not close the screen of the next one. */
export const savingScreens = [
  { name: 'AddToCollection', getId: ({ params }) => recordId(params?.[params.type ?? 'dish']) },
  { name: 'CreateNewCollection', getId: ({ params }) => recordId(params?.item) },
] as const satisfies readonly ScreenEntry[];

/** A listing is edited in the tab in which it is shown, so that its seller returns to it afterwards. */
export const listingFormScreens = [
  { name: 'SalesPostFormModal' },
  sustainabilityInformation,
] as const satisfies readonly ScreenEntry[];

export const postStackScreens = [
  { name: 'GeneralPostFormModal' },
  ...listingFormScreens,
  { name: 'Step0TypeOrOnboarding' },
  { name: 'Step1SelectSource' },
  { name: 'Step2SelectItem' },
  { name: 'NewDishModal', options: modal },
  { name: 'AddRestaurantModal', options: modal },
  { name: 'NewProductModal', options: modal },
  { name: 'NewBrandModal', options: modal },
  { name: 'ReviewHub' },
  { name: 'RestaurantOptionals', options: noSwipeBack },
  { name: 'BrandOptionals', options: noSwipeBack },
] as const satisfies readonly ScreenEntry[];

export const profileScreens = [
  { name: 'Profile', getId: ({ params }) => params?.username },
  { name: 'ChooseIdentity', options: { gestureEnabled: false } },
  { name: 'AboutUs' },
  { name: 'ChangeLanguage' },
  { name: 'ChangeCurrency' },
  { name: 'ChangePassword' },
  { name: 'BlockedMembers' },
  { name: 'DeleteAccount' },
  { name: 'DeleteAccountDetails' },
  { name: 'DeleteAccountConfirmation' },
  { name: 'EditCollection', getId: ({ params }) => params?.collectionID },
  { name: 'EditStoreForm' },
  { name: 'EditProfile' },
  { name: 'EditProfileField' },
  { name: 'Identity' },
  { name: 'LikedItemsGrid' },
  { name: 'FeedbackModal', options: modal },
  { name: 'ManageCollection', getId: ({ params }) => params?.collectionID },
  { name: 'Poked' },
  { name: 'GiveToPartners' },
  { name: 'Settings' },
  { name: 'StoreFront', getId: ({ params }) => params?.username },
] as const satisfies readonly ScreenEntry[];
