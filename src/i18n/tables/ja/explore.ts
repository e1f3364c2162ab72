/*
 * Contains the Japanese copy for browsing and searching: articles, the explore page, the search
 * screens and hashtag pages. Category names turn up both as keyed objects and as plain lists, and
 * the lists depend on position. The same content types recur across several search objects with
 * slightly different wording, so a renamed type has to be followed through them.
 */
import type { Copy } from '../../copy';

/**
 * sections holds six article categories plus all. The same six names appear in
 * explore.filters.articles in another order, so a position in one cannot be used as a position in
 * the other.
 */
export const article: Copy['article'] = {
  comments: 'コメント',
  addComment: 'コメントを書く…',
  noResponse: '最初のコメントを書いてみませんか？',
  noArticle: '記事が見つかりません',
  sections: {
    all: 'すべて',
    recipes: 'レシピ',
    destinations: '旅',
    colleges: '大学',
    lifestyle: 'ライフスタイル',
    health: '健康',
    innovation: 'イノベーション',
  },
};

/**
 * The filters lists have no keys: an entry is known by its place, and reordering products, for
 * instance, would attach 食品 to a different category wherever the index is used. dishes holds the
 * single entry なし, meaning none. The 1 dollar per review in donationTitle is fixed text.
 */
export const explore: Copy['explore'] = {
  search: '検索',
  sections: {
    nearYou: '近く',
    inYourCity: 'あなたの街',
    donations: '寄付',
    articles: '記事',
    brands: 'ブランド',
    recipes: 'レシピ',
    lists: 'リスト',
  },
  donationTitle: 'レビュー1件 ＝ $1の寄付',
  donationSubtitle: 'レビューを書くたびに、応援したい支援先への寄付が集まります',
  donationButton: 'レビューを書く',
  viewAll: 'すべて見る',
  viewMap: 'マップを見る',
  help: 'ヴィーガンの選択肢をみんなに教えよう',
  addReview: 'レビューを書く',
  chooseCategory: 'カテゴリーを選ぶ',
  filters: {
    dishes: ['なし'],
    products: ['食品', 'ヘルス＆ビューティー', 'ファッション'],
    articles: ['レシピ', '旅', '健康', '大学', 'ライフスタイル', 'イノベーション'],
  },
  badgeTitle: '新着',
};

/**
 * locationTitle names the country alone, while locationQueryTitle also quotes the search: 日本 and
 * 豆乳 give 日本で「豆乳」は見つかりませんでした. popularity and distance name a criterion, whereas popular and
 * nearest name the resulting order. The sortDisplay keys are sort values and stay in English.
 * showingResultsFor and searchingFor end in a colon and need the query after them.
 */
export const search: Copy['search'] = {
  header: '検索',
  noResults: {
    noResults: '見つかりませんでした',
    locationCta: 'すべての国で検索',
    locationTitle: '{{country}}ではお探しのものが見つかりませんでしたか？',
    locationQueryTitle: '{{country}}で「{{query}}」は見つかりませんでした',
  },
  homeNoResults: '見つかりませんでした',
  searchFor: {
    products: '商品を検索',
    articles: '記事を検索',
    collections: 'リストを検索',
    users: 'メンバーを検索',
    hashtags: 'ハッシュタグを検索',
  },
  searchPlaceholders: {
    products: '商品',
    articles: '記事',
    collections: 'リスト',
    users: 'メンバー',
    hashtags: 'ハッシュタグ',
  },
  showingResultsFor: '検索結果：',
  searchingFor: '検索中：',
  fetchingMore: '検索結果をさらに読み込んでいます…',
  findMore: 'ほかの検索結果を見る',
  recentSearches: '最近の検索',
  noRecentSearches: '最近の検索はありません',
  sections: {
    products: '商品',
    articles: '記事',
    collections: 'リスト',
    users: 'メンバー',
    hashtags: 'ハッシュタグ',
  },
  filters: {
    header: '絞り込み',
    sort: '並べ替え',
    loading: '読み込み中…',
    reset: 'リセット',
    apply: '決定',
    noResults: '見つかりませんでした',
    popularity: '人気',
    distance: '距離',
    within: '範囲',
    nearest: '近い順',
    popular: '人気順',
    sortDisplay: {
      'best rated': '評価が高い順',
      'most reviewed': 'レビューが多い順',
    },
    brandCategory: 'ブランドのカテゴリー',
    category: 'カテゴリー',
    subcategory: 'サブカテゴリー',
    anyCategory: 'すべてのカテゴリー',
  },
  seeAll: 'すべて見る',
};

/**
 * noReviews states that the tag has no reviews and writeOne invites the reader to add the first,
 * so they read as a pair in that order.
 */
export const tags: Copy['tags'] = {
  noReviews: 'このハッシュタグが付いたレビューはまだありません',
  writeOne: '最初のレビューを書いてみませんか？',
  sections: {
    recent: '新着',
    popular: '人気',
  },
};
