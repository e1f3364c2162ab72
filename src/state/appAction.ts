/*
 * Joins the action types of the state's domains into one union, purely at the type level: the
 * imports are all `import type`, so nothing here is loaded at run time and no import cycle can
 * arise from it. Domains with a hand-written action union are listed by name, while slice modules
 * are imported whole and passed through `MadeBy`, which derives their actions from their exports.
 * The action of `MEMBER_ARRIVED` and the reset of the query cache are added directly, as they come
 * from neither kind. A domain that is missing from the union has its actions refused by code typed
 * with `AppAction`.
 */
import type { queryCache } from '@/api/queryCache';

import type { AppStateAction } from './app/reducer';
import type { ArticlesAction } from './articles/reducer';
import type { AuthAction } from './auth/reducer';
import type * as blockContent from './blockContent/blockContentSlice';
import type { BrandsAction } from './brands/reducer';
import type { CategoriesAction } from './categories/reducer';
import type { CollectionsAction } from './collections/actions';
import type { CurrencyCodeAction } from './currencyCode/reducer';
import type { DeviceInfoAction } from './deviceInfo/reducer';
import type { DiaryEntriesAction } from './diaryEntries/reducer';
import type { DishesAction } from './dishes/reducer';
import type * as exchangeRate from './exchangeRate/exchangeRateSlice';
import type { FollowsAction } from './follows/reducer';
import type { HashtagsAction } from './hashtags/reducer';
import type { ImagesAction } from './images/reducer';
import type { ImpactAction } from './impact/reducer';
import type { ImpressionsAction } from './impressions/reducer';
import type { LocationAction, MapPositionAction } from './location/actions';
import type * as marketplace from './marketplace/marketplaceSlice';
import type { MEMBER_ARRIVED } from './memberChange';
import type { MentionsAction } from './mentions/reducer';
import type { MessagingAction } from './messaging/reducer';
import type { NotificationsAction } from './notifications/reducer';
import type { PartnersAction } from './partners/reducer';
import type { ProductsAction } from './products/actions';
import type * as profile from './profile/profileSlice';
import type { RedemptionsAction } from './redemptions/reducer';
import type { RestaurantsAction } from './restaurants/reducer';
import type { ReviewsAction } from './reviews/actions';
import type { SearchAction } from './search/reducer';
import type * as signup from './signup/signupSlice';
import type * as storeFrontForm from './storeFrontForm/storeFrontFormSlice';
import type * as streamChat from './streamChat/streamChatSlice';
import type * as stripe from './stripe/stripeSlice';
import type * as stripeOnboarding from './stripeOnboarding/stripeOnboardingSlice';
import type { TagsAction } from './tags/reducer';
import type * as tip from './tip/tipSlice';
import type { TokenAction } from './token/reducer';
import type * as ui from './ui/reducer';
import type { UsersAction } from './users/actions';
import type * as webView from './webView/webViewSlice';

/** The actions of a slice, taken from the action creators that its module exports. */
type MadeBy<Module> = {
  /**
   * Each export is tested for two things: it has a `match` member, as the action creators of Redux
   * Toolkit do, and it can be called. `(...args: never)` lets a function with any parameters pass.
   * Whatever fails becomes `never`, which drops out when the mapped type is indexed by its own
   * keys. For `blockContentSlice`, `setBlockedReviews` and `blockReview` give actions with a
   * `string[]` and a `string` payload, and `blockContentReducer` gives nothing. An action creator
   * that its slice module does not export is therefore absent from `AppAction`.
   */
  [Name in keyof Module]: Module[Name] extends { match: unknown; (...args: never): infer Action } ? Action : never;
}[keyof Module];

/** Every action that can be dispatched. Each domain defines the types of its own actions; add new domains here. */
export type AppAction =
  | AppStateAction
  | ArticlesAction
  | AuthAction
  | BrandsAction
  | CategoriesAction
  | CollectionsAction
  | CurrencyCodeAction
  | DeviceInfoAction
  | DiaryEntriesAction
  | DishesAction
  | FollowsAction
  | HashtagsAction
  | ImagesAction
  | ImpactAction
  | ImpressionsAction
  | LocationAction
  | MapPositionAction
  | MentionsAction
  | MessagingAction
  | NotificationsAction
  | PartnersAction
  | ProductsAction
  | RedemptionsAction
  | RestaurantsAction
  | ReviewsAction
  | SearchAction
  | TagsAction
  | TokenAction
  | UsersAction
  | MadeBy<typeof blockContent>
  | MadeBy<typeof exchangeRate>
  | MadeBy<typeof marketplace>
  | MadeBy<typeof profile>
  | MadeBy<typeof signup>
  | MadeBy<typeof storeFrontForm>
  | MadeBy<typeof streamChat>
  | MadeBy<typeof stripe>
  | MadeBy<typeof stripeOnboarding>
  | MadeBy<typeof tip>
  | MadeBy<typeof ui>
  | MadeBy<typeof webView>
  | { type: typeof MEMBER_ARRIVED; _id: string }
  | ReturnType<typeof queryCache.util.resetApiState>;
