/**
 * Holds English texts for the feed and the actions around it, in one constant per group. Key names
 * do not always match the wording, so look at the text before reusing a key.
 */
export const emptyFeed = {
  welcome: 'Welcome to zorvela',
  explain: 'Your feed fills up as you follow members, brands and restaurants',
  explore: 'Explore zorvela',
  country: 'See reviews from your country',
  discover: 'Discover',
  products: 'Products',
  dishes: 'Dishes',
  articles: 'Articles',
};

/**
 * `followUsers` and `seeMoreReviews` read on as one sentence, hence the lower-case start of the
 * second. The two headers differ only in capitals.
 */
export const feed = {
  header: {
    following: 'your feed',
    country: 'by country',
  },
  title: 'Feed',
  endOfFeed: "You've reached the end of your feed!",
  followUsers: 'Follow other members',
  seeMoreReviews: 'to see more reviews.',
  noCountryReviews: 'There are no reviews in this country yet',
  newHeader: {
    following: 'Your feed',
    country: 'By country',
  },
};

export const shareBottomSheet = {
  repost: 'Repost on zorvela',
  share: 'Share it to other channels',
  close: 'Cancel',
};

export const moreActions = {
  follow: 'Follow',
  unfollow: 'Unfollow',
  close: 'Close',
  filters: 'Filters',
};

/**
 * Singular and plural need separate keys, because the lookup does not choose a form by number.
 */
export const shared = {
  likeButton: {
    like: 'clap',
    likes: 'claps',
  },
};

export const repost = {
  seeOriginalPost: 'See original post',
  originalPostDeleted: 'The original post has been deleted',
  originalPostUnavailable: 'The original post is no longer available',
  seeListing: 'See listing',
};

export const blockContent = {
  hide: 'Hide',
  alertTitle: 'Hide this content?',
  alertMessage: 'You will not see this content anymore.',
};

export const personalisedFeed = {
  noItems: 'No items to show',
};
