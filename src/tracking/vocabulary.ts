/**
 * The words of analytics. An older event's name is composed where it is sent, of a screen, a category
 * and an event part joined by "_"; newer events have their names in `EVENT_NAMES`.
 */
export { events } from './vocabulary/events';
export { options } from './vocabulary/options';
export { screens, type ScreenKey } from './vocabulary/screens';

export const categories = {
  app: 'app',
  action: 'action',
  auth: 'auth',
  data: 'data',
  navigation: 'navigation',
  view: 'view',
  impact: 'impact',
} as const;

/** The kinds of records that an event can be about. */
export const entities = {
  article: 'article',
  brand: 'brand',
  collection: 'collection',
  comment: 'comment',
  dish: 'dish',
  product: 'product',
  recipe: 'recipe',
  restaurant: 'restaurant',
  review: 'review',
  partner: 'partner',
  post: 'post',
  listing: 'listing',
  suggestedUser: 'suggested user',
  user: 'user',
} as const;

/** What a visitor tried to do when they were sent to sign up. */
export const engagementActions = {
  buy: 'buy',
  blockContent: 'block_content',
  chat: 'chat',
  chatWithSeller: 'chat_with_seller',
  deleteReview: 'delete_review',
  editGeneralPost: 'edit_general_post',
  editReview: 'edit_review',
  followBrand: 'follow_brand',
  followCollection: 'follow_collection',
  followHashtag: 'follow_hashtag',
  followRestaurant: 'follow_restaurant',
  followUser: 'follow_user',
  likeArticle: 'like_article',
  likeComment: 'like_comment',
  likeReview: 'like_review',
  navigateToReview: 'navigate_to_review',
  pokeRestaurant: 'poke_restaurant',
  postComment: 'post_comment',
  reportBrand: 'report_brand',
  reportDish: 'report_dish',
  reportProduct: 'report_product',
  reportRestaurant: 'report_restaurant',
  reportReview: 'report_review',
  reportUser: 'report_user',
  saveBrand: 'save_brand',
  saveDish: 'save_dish',
  saveToCollection: 'save_to_collection',
  showOptionals: 'show_optionals',
  loginButton: 'login button',
  signupButton: 'signup_button',
  submitOptionals: 'submit_optionals',
} as const;

/** The policy pages, in analytics and as the names of their links. */
export const policy = {
  communityGuidelines: 'Community Guidelines',
  disclaimer: 'Disclaimer',
  dmca: 'DMCA',
  privacy: 'Privacy',
  termsAndConditions: 'Terms and Conditions',
} as const;

/** The parts of a product's page. */
export const sections = {
  product: { moreFromThisBrand: 'more from this brand', youMightAlsoLike: 'you might also like' },
} as const;
