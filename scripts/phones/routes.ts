/*
 * Turns the sandbox's world into a list of visits, each of which says how to open one screen and
 * what to press there first. `visitsTo` is the entry: it takes the params from `paramsOf`, gives
 * each set an id, adds the steps that some screens need, and then appends the stacks over the tabs
 * and a checkout. Only then does it narrow the list to the chosen names. `addressOf` works on a
 * single finished visit and writes it as a browser path. Records and button labels are found by
 * their words, so the world's data and the app's labels have to keep these.
 */
import type { RouteName } from '../../src/navigation/routes';
import type { ScreenName, ScreenParams } from '../../src/navigation/screenParams';
import type { rootStacks } from '../../src/navigation/stackScreens';
import type { RestaurantRecord } from '../../src/state/records/restaurant';
import { ownAddress } from '../../sandbox/frame/readRequest';
import { restaurantRecord } from '../../sandbox/records/places';
import type { World } from '../../sandbox/world/World';
import type { Step } from './native/finger';

/** A route with its params. Its id is `Comments`, or `Comments-2` for the second set of params. */
export interface Visit {
  id: string;
  name: RouteName;
  params?: object;
  /** What a person does first, where the route alone shows nothing yet. */
  steps?: Step[];
  /** Where these steps begin, if not at the route itself. */
  from?: { name: RouteName; params: object };
}

/**
 * Mapped over `ScreenName`, so the compiler rejects `paramsOf` if a screen has no entry.
 * `undefined` in a list means opening the screen without params.
 */
type ParamsOf = { [Name in ScreenName]: readonly (ScreenParams[Name] | undefined)[] };

/**
 * One `undefined`, not an empty list: `visitsTo` makes a visit for each element, so an empty list
 * would drop the route without a word.
 */
const noParams = [undefined];

/**
 * Every route, with one set of params for each way in which it looks different. All checks that open every screen use
 * this list: a new route needs a line here.
 */
function paramsOf(world: World, sandbox: string): ParamsOf {
  // Keeps only the id of a record, so a screen opened with it has to get everything else by
  // itself.
  const idIn = (table: { named(name: string): { _id: string } }, name: string) => ({ _id: table.named(name)._id });
  const robin = world.people.named('robin');
  const restaurant = idIn(world.restaurants, 'Green Fork');
  const dish = { ...idIn(world.dishes, 'Midnight shiitake ramen'), name: 'Midnight shiitake ramen' };
  const product = world.products.named('Barista oat drink');
  const { _id: brand, name: brandName } = world.brands.named('Oat & Co');
  const [article] = world.articles;
  // Takes the first review of the ramen chosen above. If the world has none, `_id` is undefined
  // and the visit is still made, just without a record to show. The same holds for `post`,
  // `linked` and `listing`.
  const review = { _id: world.reviews.find((post) => post.dish === dish._id)?._id };
  const post = { _id: world.reviews.find(({ type }) => type === 'general')?._id };
  const linked = { _id: world.reviews.find(({ linkPreview }) => !!linkPreview?.imageUrl)?._id };
  // Must belong to someone other than robin, be on sale and offer several pieces, because the
  // checkout visit presses `buy-button` and then `Quantity: 1` on it.
  const listing = {
    _id: world.reviews.find(
      ({ user, sales }) => user !== robin._id && sales?.status === 'on sale' && !!sales.hasMultipleQuantity,
    )?._id,
  };
  const collection = idIn(world.collections, 'Tempeh, ranked');
  const outlets = ['Green Fork', 'Nasi Hijau', 'Bean Sprout Hawker'].map((name) => world.restaurants.named(name));
  // Replaces the address in the JSON text, which reaches it at any depth of the records. Parsing
  // then gives plain copies, so the world's own records stay as they are.
  const json = JSON.stringify(outlets.map((outlet) => restaurantRecord(world, outlet)));
  const restaurants: RestaurantRecord[] = JSON.parse(json.replaceAll(ownAddress, `${sandbox}/`));
  const ofRobin = { username: 'robin', userId: robin._id };
  // A message with a parent is an answer in a thread. Its channel and parent open the second
  // `Chat`, while the first one opens by seller.
  const answer = world.chat.messages.find(({ parent }) => Boolean(parent));

  // The order within each list matters. The first set gets the plain id and is the one that
  // `overTabs` uses; the next ones are numbered, so `Review` gives `Review`, `Review-2`,
  // `Review-3` and `Review-4`. The listing must stay last there, as the checkout takes the last
  // set.
  return {
    SignUpIntro: noParams,
    UpdateToReview: noParams,
    AuthContainer: [{}, { authType: 'login' }],
    ForgotPasswordModal: noParams,
    WebViewContainer: [{ uri: `${sandbox}/site/policies/terms` }],

    SignUpSingleAuth: noParams,
    LogIn: [{ email: robin.email }],
    SignUpFormNew: [{ email: 'new@example.com' }],
    Onboarding: noParams,
    OnboardingTags: [{ selectedInterests: ['vegan'], uniqueTags: ['tofu', 'tempeh'], selectedUniqueTags: [] }],

    Feed: noParams,
    Map: noParams,
    Explore: noParams,
    Marketplace: noParams,
    Challenge: noParams,

    Activity: noParams,
    ReviewReward: [{ review }],
    CreatePost: [{ type: 'review' }],
    CreateListingComingSoon: noParams,
    Cuisines: noParams,
    Optionals: [{ name: dish.name, entity_type: 'dish', entity_id: dish._id }],
    AddToCollection: [{ dish, type: 'dish' }],
    CreateNewCollection: [{ item: dish, type: 'dish' }],
    EditReviewModal: noParams,

    AddPhotos: [{ entityType: 'general', nextScreen: 'GeneralPost', screen: 'create_post' }],
    CameraImages: [{ entityType: 'general', screen: 'create_post' }],

    Article: [{ article: { _id: article?._id } }],
    Brand: [{ brand: { _id: brand } }],
    Collection: [{ collection }, { collection: idIn(world.collections, 'Soups that fix everything') }],
    Collections: [{ ...ofRobin, isViewer: true }],
    Comments: [
      { type: 'review', item: review },
      { type: 'article', item: { _id: article?._id } },
    ],
    Dish: [{ dish }],
    Followers: [{ userID: robin._id }],
    WhereToBuy: [{ slugId: product.slugId, productName: product.name }],
    Following: [{ userID: robin._id, isUserViewer: true }],
    LikedBy: [{ entityType: 'review', entityId: review._id, users: world.reviews.get(review._id)?.likes }],
    MultipleLocations: [{ restaurants, header: 'Green Fork' }],
    Product: [{ product: { _id: product._id } }],
    RedemptionHistory: [{ user: { _id: robin._id }, username: robin.username, isUserViewer: true }],
    RemoveFromCollection: [{ dish: idIn(world.dishes, 'Tempeh rendang'), type: 'dish' }],
    Report: [{ type: 'review', item: review }],
    ReportDetails: [{ type: 'review', item: review, reportReason: 'spam' }],
    ReportDone: [{ type: 'review', item: review }],
    Restaurant: [{ restaurant }],
    Retailers: [{ productId: product._id, hasPurchaseLink: true }],
    Review: [{ review }, { review: post }, { review: linked }, { review: listing }],
    Tags: [{ tag: 'tempeh' }],

    Chat: [
      { sellerId: world.people.named('mayalim')._id, sellerName: 'mayalim' },
      { channelId: answer?.channel, threadId: answer?.parent },
    ],
    Conversations: noParams,

    GeneralPostFormModal: noParams,
    SalesPostFormModal: [{}, { isDonation: true }],
    Step0TypeOrOnboarding: noParams,
    Step1SelectSource: noParams,
    Step2SelectItem: noParams,
    NewDishModal: noParams,
    AddRestaurantModal: noParams,
    NewProductModal: noParams,
    NewBrandModal: [{ query: brandName }],
    ReviewHub: [{}],
    SustainabilityInformation: [{ type: 'dish' }],
    RestaurantOptionals: noParams,
    BrandOptionals: noParams,

    Profile: [{ username: 'robin' }, { username: 'mayalim' }],
    ChooseIdentity: [{ username: 'robin' }],
    AboutUs: noParams,
    ChangeLanguage: noParams,
    ChangeCurrency: noParams,
    ChangePassword: noParams,
    BlockedMembers: noParams,
    DeleteAccount: noParams,
    DeleteAccountDetails: noParams,
    DeleteAccountConfirmation: [{ deleteReason: 'other', reasonText: 'I have no phone any more.' }],
    EditCollection: [{ collectionID: collection._id }],
    EditStoreForm: [{ userId: robin._id }],
    EditProfile: noParams,
    EditProfileField: ['username', 'description'].map((type) => ({ type })),
    Identity: noParams,
    LikedItemsGrid: [{ likedCollections: robin.likedCollections }],
    FeedbackModal: noParams,
    ManageCollection: [{ collectionID: collection._id }],
    Poked: [{ restaurants: [restaurant._id], brands: [brand] }],
    GiveToPartners: noParams,
    Settings: noParams,
    StoreFront: [ofRobin],
  };
}

/** The address of the same screen in a browser. Params that no address can carry are ignored there. */
export function addressOf({ name, params = {} }: Visit): string {
  // Strings go in as they are, everything else as JSON. `{ tag: 'tempeh' }` for `Tags` gives
  // `/open/Tags?tag=tempeh`, and `{ isDonation: true }` gives `isDonation=true`. `URLSearchParams`
  // escapes the braces and quotes of objects.
  const query = Object.entries(params).map(([key, value]) => [
    key,
    typeof value === 'string' ? value : JSON.stringify(value),
  ]);
  return `/open/${name}?${new URLSearchParams(query)}`;
}

/**
 * The start of a longer path: `toDishes` adds a fifth step to these four, and `ReviewHub` a sixth.
 * A label that changes in the app here therefore breaks all three visits.
 */
const toRestaurants: Step[] = [
  { press: 'Select dish' },
  { press: 'Select 1 photo' },
  { press: 'arrow-forward' },
  { type: 'Green' },
];
const toDishes: Step[] = [...toRestaurants, { press: 'Green Fork' }];

/** The form of a review is opened from its page. */
function fromOwnReview({ people, reviews }: World): Pick<Visit, 'from' | 'steps'> {
  const { _id: robin } = people.named('robin');
  // The review must be robin's own, about a dish and with at least one picture. The visit begins
  // at this review's page, as `from` says, and the two presses lead on to the form.
  const own = reviews.find(({ user, type, images }) => user === robin && type === 'dish' && images.length > 0);
  const from = { name: 'Review', params: { review: { _id: own?._id } } } as const;
  return { from, steps: [{ press: 'edit icon' }, { press: 'edit-post' }] };
}

/**
 * Only for screens that need a push; the others get `steps: undefined`. `EditReviewModal` is not
 * here because its start depends on the world.
 */
const firstSteps: { [Name in ScreenName]?: Step[] } = {
  // Its texts appear one after the other.
  SignUpIntro: [{ wait: 9 }],
  Step1SelectSource: toRestaurants,
  Step2SelectItem: toDishes,
  ReviewHub: [...toDishes, { press: 'Oyster mushroom schnitzel' }],
};

/** Screens that open both inside a tab and, without the tab bar, in a stack over all tabs. */
const overTabs = {
  PostStack: [
    'CreatePost',
    'Chat',
    'GeneralPostFormModal',
    'SalesPostFormModal',
    'NewDishModal',
    'AddRestaurantModal',
    'NewProductModal',
    'NewBrandModal',
    'CameraImages',
  ],
  OptionalsStack: ['Cuisines'],
} satisfies { [Stack in keyof typeof rootStacks]?: ScreenName[] };

/** Every way to open every route, or those with these names; `sandbox` is its address. */
export function visitsTo(world: World, sandbox: string, chosen: string[] = []): Visit[] {
  const known = paramsOf(world, sandbox);
  const all = Object.entries(known) as [ScreenName, (object | undefined)[]][];
  // Makes one visit for each set of params. Index 0 is falsy and leaves the name bare, so the two
  // sets of `Comments` become `Comments` and `Comments-2`.
  const visits: Visit[] = all.flatMap(([name, ways]) =>
    ways.map((params, index) => ({
      id: index ? `${name}-${index + 1}` : name,
      name,
      params,
      ...(name === 'EditReviewModal' ? fromOwnReview(world) : { steps: firstSteps[name] }),
    })),
  );
  // Here the route is the stack, and the screen with its first set of params is nested inside.
  // `PostStack-Chat` opens `PostStack` with `{ screen: 'Chat', params: … }`, where the inner
  // params are those of the seller mayalim. This adds ten visits, none with steps.
  for (const [name, screens] of Object.entries(overTabs) as [keyof typeof overTabs, ScreenName[]][]) {
    visits.push(
      ...screens.map((screen) => ({ id: `${name}-${screen}`, name, params: { screen, params: known[screen][0] } })),
    );
  }
  // The checkout, with a dialog over it.
  visits.push({
    id: 'Review-quantity',
    name: 'Review',
    params: known.Review.at(-1),
    steps: [{ scroll: 300 }, { press: 'buy-button' }, { press: 'Quantity: 1' }],
  });
  // An id picks one visit, a name all visits of that route. `Review-2` gives one, while `Review`
  // gives five: its four sets and `Review-quantity`.
  const isCalled = ({ id, name }: Visit, word: string) => word === id || word === name;
  // Checked against the complete list, so stack ids count as known. One wrong word stops the whole
  // call, even if the others match, so that a typing error cannot pass as a smaller selection.
  const unknown = chosen.filter((word) => !visits.some((visit) => isCalled(visit, word)));
  if (unknown.length > 0)
    throw new Error(
      `No route is called ${unknown.join(' or ')}. The routes are:\n${visits.map(({ id }) => id).join(' ')}`,
    );
  // Filters the visits, not the words. The order stays that of the list, and a visit that two
  // words match, as with `Review` and `Review-2`, appears once.
  return chosen.length === 0 ? visits : visits.filter((visit) => chosen.some((word) => isCalled(visit, word)));
}
