import { settings } from '@/app/settings';

import type { Copy } from '../../copy';

export const blockMember: Copy['blockMember'] = {
  alertTitle: 'Block this member?',
  alertMessage: 'The app will restart and you will not see any of their content.',
  offerToBlockMember: "If you don't want to see {{username}}'s content and comments anymore you can",
  blockMember: 'Block {{username}}',
};

export const followers: Copy['followers'] = {
  header: 'Followers',
  following: 'Following',
  fetchingFollowing: 'Fetching members...',
  fetching: 'Fetching followers...',
  viewerNoFollowersTitle: 'Share your adventure',
  viewerNoFollowers: 'People love hearing stories! The more you share, the more people will follow you.',
  viewerNoFollowing: 'Follow members who inspire you and see what they share',
  userNoFollowersTitle: 'It’s more fun with friends',
  userNoFollowers: 'Be the first to know when they share their vegan choices',
  userNoFollowingTitle: 'Not following anyone yet',
  userNoFollowing: 'Members they follow will appear here',
};

export const likedBy: Copy['likedBy'] = {
  fetching: 'Fetching members...',
  headerFollowed: 'Followed by',
  headerLiked: 'Applauded by',
};

export const likedItems: Copy['likedItems'] = {
  header: 'Applauded',
  liked: 'applauded',
  sections: {
    reviews: 'Reviews',
    articles: 'Articles',
    collections: 'Lists',
  },
  noLikedTitle: 'Like what you see?',
  fetching: 'Fetching your applauded {{type}}',
  noLiked: 'Show some gratitude to the member who inspired you by clapping the {{type}}!',
};

export const likedReviews: Copy['likedReviews'] = {
  header: 'Applauded reviews',
  liked: 'applauded',
  fetching: 'Fetching your applauded reviews',
  noLiked: 'Reviews you applaud will appear here',
};

export const suggestedUsers: Copy['suggestedUsers'] = {
  titleSingular: 'suggested member',
  titlePlural: 'suggested members',
  in: 'in',
  seeAll: 'See all',
  suggestedMembers: 'Suggested members',
};

export const suggestedUserCard: Copy['suggestedUserCard'] = {
  followers: 'followers',
  donated: 'donated',
};

export const profile: Copy['profile'] = {
  viewerNoPostsTitle: 'No posts yet',
  viewerNoPosts: 'Share something with the community!',
  createReview: 'Start a review',
  createPost: 'Start a post',
  viewerNoReviewsTitle: 'Make an impact today',
  viewerNoReviews: 'Everytime you try something vegan you raise funds for impactful causes',
  userNoPostsTitle: 'No posts yet',
  userNoPosts: 'Posts from this member will appear here',
  userNoReviewsTitle: "It's more fun with friends",
  userNoReviews: 'Be the first to know when they share their vegan choices',
  following: {
    people: 'Members',
    hashtags: 'Hashtags',
    brands: 'Brands',
    restaurants: 'Restaurants',
    collections: 'Lists',
  },
  followingSingular: {
    people: 'Member',
    hashtags: 'Hashtag',
    brands: 'Brand',
    restaurants: 'Restaurant',
    collections: 'List',
  },
  notFollowingTitles: {
    people: 'Get Inspired',
    hashtags: 'Follow your interests',
    brands: 'Stay Updated',
    restaurants: 'Stay in the know',
    collections: 'Be in the know',
  },
  notFollowing: {
    people: 'Follow people that inspire you and let your feed fill with inspirations daily!',
    hashtags: 'Personalize your feed to your liking by following hashtags that interest you.',
    brands: 'Follow brands to keep up with the new products or products you may not have heard of!',
    restaurants: 'Follow your favorite restaurants and check out what others are saying about them.',
    collections: 'Follow lists for all the best dishes and products that other members suggested.',
  },
  editProfile: 'Edit profile',
  vouchers: 'Vouchers',
  settings: 'Settings',
  updateAvatar: 'Edit photo',
  updateAvatarError: 'There was a problem updating your photo. Please try again.',
  chooseNewPhoto: 'Choose a new photo',
  setAvatar: 'Set as profile photo',
  notFound: 'No member found',
  share: 'Share profile',
  userReferralTip: 'Gift your friends $1 to donate and earn $1 in zorvela equity. It’s on us 🐣',
  viewerNoListingsTitle: 'Start selling your sustainable items',
  viewerNoListings: 'Items you list on the marketplace will be shown here',
  createListing: 'Create my first listing',
  userNoListingsTitle: 'No listings yet',
  userNoListings: 'Listings from this member will show up here',
  store: {
    sustainabilityStoryTitle: 'Sustainability story',
    listingsGridTitle: 'Listings',
    edit: {
      title: 'Edit Store',
      hint: 'You are viewing your store',
      storyTitle: 'Your story',
      storyPlaceholder: 'Share your sustainability story!\nWhat initiatives are you taking to reduce your environmental impact?',
      photoTitle: 'Your photos',
      error: {
        title: 'There was a problem updating your store',
        body: 'Please try again.',
        footer: `If the problem persists, please contact us at ${settings.contactEmail}`,
      },
      inputs: {
        storeName: 'Store name',
        story: 'Your sustainability and seller story',
        storyHeadline: 'Headline',
        required: '{{field}} is required',
      },
    },
    imagesTitle: 'Photos',
    goToStore: 'Visit shop',
    noName: "{{name}}'s Store",
    story: {
      hide: 'Hide',
      expand: 'See full story',
    },
    addToStore: 'Add to store',
  },
};

export const userBottomSheet: Copy['userBottomSheet'] = {
  share: 'Share this profile',
  report: 'Report this member',
  block: 'Block this member',
  close: 'Cancel',
};
