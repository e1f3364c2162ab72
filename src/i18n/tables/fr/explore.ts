import type { Copy } from '../../copy';

export const article: Copy['article'] = {
  comments: 'Comments',
  addComment: 'Add a comment...',
  noResponse: 'Be the first to add a response!',
  noArticle: 'No article found',
  sections: {
    all: 'all',
    recipes: 'recipes',
    destinations: 'destinations',
    colleges: 'colleges',
    lifestyle: 'lifestyle',
    health: 'health',
    innovation: 'innovation',
  },
};

export const explore: Copy['explore'] = {
  search: 'Search',
  sections: {
    nearYou: 'Near you',
    inYourCity: 'In your city',
    donations: 'Donations',
    articles: 'Articles',
    brands: 'Brands',
    recipes: 'Recipes',
    lists: 'Lists',
  },
  donationTitle: '1 Review = $1 Donated',
  donationSubtitle: 'Every review raises money for a cause you care about',
  donationButton: 'Start a review',
  viewAll: 'View all',
  viewMap: 'View map',
  help: 'Help the community discover vegan options',
  addReview: 'Add a review',
  chooseCategory: 'Choose a category',
  filters: {
    dishes: ['empty'],
    products: ['food', 'health & beauty', 'apparel'],
    articles: ['recipes', 'destinations', 'health', 'colleges', 'lifestyle', 'innovation'],
  },
  badgeTitle: 'New',
};

export const search: Copy['search'] = {
  header: 'Search',
  noResults: {
    noResults: 'No results found',
    locationCta: 'Search everywhere',
    locationTitle: "Didn't find what you are looking for in {{country}}?",
    locationQueryTitle: "No results for '{{query}}' in {{country}}",
  },
  homeNoResults: 'No results found',
  searchFor: {
    products: 'Search for products',
    articles: 'Search for articles',
    collections: 'Search for lists',
    users: 'Search for members',
    hashtags: 'Search for hashtags',
  },
  searchPlaceholders: {
    products: 'Products',
    articles: 'Articles',
    collections: 'Lists',
    users: 'Members',
    hashtags: 'Hashtags',
  },
  showingResultsFor: 'Showing results for',
  searchingFor: 'Searching for',
  fetchingMore: 'Fetching more results...',
  findMore: 'Find more results',
  recentSearches: 'Recent searches',
  noRecentSearches: 'No recent searches',
  sections: {
    products: 'Products',
    articles: 'Articles',
    collections: 'Lists',
    users: 'Members',
    hashtags: 'Hashtags',
  },
  filters: {
    header: 'Filters',
    sort: 'Sort by',
    loading: 'Loading...',
    reset: 'Reset',
    apply: 'Apply',
    noResults: 'No results found',
    popularity: 'Popularity',
    distance: 'Distance',
    within: 'Within',
    nearest: 'nearest',
    popular: 'popular',
    sortDisplay: {
      'best rated': 'best rated',
      'most reviewed': 'most reviewed',
    },
    brandCategory: 'Brand category',
    category: 'Category',
    subcategory: 'Subcategory',
    anyCategory: 'Any category',
  },
  seeAll: 'See all',
};

export const tags: Copy['tags'] = {
  noReviews: 'There are no reviews with that hashtag',
  writeOne: 'Write one now!',
  sections: {
    recent: 'recent',
    popular: 'popular',
  },
};
