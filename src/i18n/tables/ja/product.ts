/*
 * Japanese wording for brands, products, their filters and the places that sell them. Each
 * constant is typed by its own section of Copy, so a misspelt key fails type checking instead of
 * showing up as blank text.
 */
import type { Copy } from '../../copy';

/**
 * The category and sort keys, spaces included, are the values looked up, so they must not be
 * translated.
 */
export const brand: Copy['brand'] = {
  fetching: 'ブランドを読み込んでいます…',
  notFound: 'ブランドが見つかりません',
  noProducts: '商品はまだありません。最初のレビューを書いてみませんか？',
  categories: {
    food: '食品',
    'health and beauty': 'ヘルス＆ビューティー',
    apparel: 'ファッション',
  },
  sort: {
    'most reviewed': 'レビューが多い順',
    'best rated': '評価が高い順',
    recent: '新着順',
  },
};

/**
 * Names in double braces are slots filled when the text is shown and must keep their spelling.
 * With km set to 3, kmAway reads ここから3 km, so the value is passed without its unit.
 */
export const product: Copy['product'] = {
  fetching: '商品を読み込んでいます…',
  noProduct: '商品が見つかりません',
  description: '説明',
  allergens: 'アレルゲン',
  ingredients: '原材料',
  moreFromBrand: 'このブランドのほかの商品',
  seeAll: 'すべて見る',
  mightAlsoLike: 'こちらもおすすめ',
  noReviews: 'この商品のレビューはまだありません。最初のレビューを書いてみませんか？',
  new: '新着',
  sponsored: '広告',
  offers: '特典',
  buyFromBrand: 'ブランドから購入',
  retailers: {
    whereToBuy: '買えるお店',
    suggestedByMembers: 'メンバーのおすすめ',
    otherBuyingOptions: 'ほかの購入方法',
    disclaimer: 'コミュニティから寄せられた情報です。お店によっては、取り扱いが終わっていることもあります。',
    inStore: '店頭',
    loading: 'お店を探しています',
    noResults: '見つかりませんでした',
  },
  availableAt: '{{name}}で買えます',
  kmAway: 'ここから{{km}} km',
  seeAllRetailers: '販売店をすべて見る',
  loadMoreReviews: 'レビューをもっと見る',
  byBrand: 'ブランド：{{name}}',
};

export const products: Copy['products'] = {
  categories: {
    noMatch: '当てはまるカテゴリーがありません。一覧から選んでください',
    noResults: 'カテゴリーが見つかりません',
  },
  subcategories: {
    noMatch: '当てはまるサブカテゴリーがありません。一覧から選んでください',
    noResults: 'サブカテゴリーが見つかりません',
  },
};

/**
 * sortDisplay repeats the three labels of brand.sort in another order; change both together to
 * keep the wording alike.
 */
export const productFilters: Copy['productFilters'] = {
  header: '絞り込み',
  allCategories: 'すべてのカテゴリー',
  loading: '読み込み中…',
  brandCat: 'ブランドのカテゴリー',
  category: 'カテゴリー',
  subcat: 'サブカテゴリー',
  apply: '決定',
  sortDisplay: {
    recent: '新着順',
    'most reviewed': 'レビューが多い順',
    'best rated': '評価が高い順',
  },
};

export const rdbp: Copy['rdbp'] = {
  reviewThisProduct: 'この商品をレビュー',
  reviewThisDish: 'この料理をレビュー',
  reviewAProduct: '商品をレビュー',
  reviewADish: '料理をレビュー',
};

export const retailer: Copy['retailer'] = {
  website: 'ウェブサイト',
  directions: '行き方',
};

export const whereToBuy: Copy['whereToBuy'] = {
  title: '{{name}}が買えるお店',
};
