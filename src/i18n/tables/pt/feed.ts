/*
 * English wording for the feed and the actions on its items: following, sharing, reposting,
 * clapping and hiding. Entries are short labels, and a few are halves of one sentence that the
 * screen joins.
 */
import type { Copy } from '../../copy';

export const emptyFeed: Copy['emptyFeed'] = {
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
 * followUsers and seeMoreReviews form one sentence, "Follow other members to see more reviews.",
 * so the second half starts in lower case and carries the full stop. header and newHeader have the
 * same keys and differ only in capitals.
 */
export const feed: Copy['feed'] = {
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

export const shareBottomSheet: Copy['shareBottomSheet'] = {
  repost: 'Repost on zorvela',
  share: 'Share it to other channels',
  close: 'Cancel',
};

export const moreActions: Copy['moreActions'] = {
  follow: 'Follow',
  unfollow: 'Unfollow',
  close: 'Close',
  filters: 'Filters',
};

/**
 * like goes with a count of one and likes with other counts, as in "1 clap" and "2 claps".
 */
export const shared: Copy['shared'] = {
  likeButton: {
    like: 'clap',
    likes: 'claps',
  },
};

export const repost: Copy['repost'] = {
  seeOriginalPost: 'See original post',
  originalPostDeleted: 'The original post has been deleted',
  originalPostUnavailable: 'The original post is no longer available',
  seeListing: 'See listing',
};

export const blockContent: Copy['blockContent'] = {
  hide: 'Hide',
  alertTitle: 'Hide this content?',
  alertMessage: 'You will not see this content anymore.',
};

export const personalisedFeed: Copy['personalisedFeed'] = {
  noItems: 'No items to show',
};
