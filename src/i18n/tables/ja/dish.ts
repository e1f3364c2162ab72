/*
 * Holds the Japanese wording for a dish's page, for lists of dishes and for the filters on them.
 */
import type { Copy } from '../../copy';

/**
 * noDish means the dish was not found, while notAvailable means it exists but is not being served
 * at present; swapping them would mislead the reader.
 */
export const dish: Copy['dish'] = {
  description: '説明',
  allergens: 'アレルゲン',
  ingredients: '原材料',
  noReviews: 'この料理のレビューはまだありません。最初のレビューを書いてみませんか？',
  noDish: '料理が見つかりません',
  notAvailable: 'この料理は現在提供されていません',
  fetching: '料理を読み込んでいます…',
  seeAllLocations: 'すべての店舗を見る',
  multipleLocations: '複数の店舗で提供',
  sponsored: '広告',
};

/**
 * noFiltered says that the conditions exclude everything, so it suits a list that is empty because
 * of filters; noDishes makes no mention of them.
 */
export const dishes: Copy['dishes'] = {
  noDishes: '料理が見つかりません',
  noFiltered: '条件に合う料理がありません',
};

/**
 * The sortDisplay keys contain spaces, as in 'most reviewed', and have to match the sort value
 * exactly, so translate the right-hand side alone.
 */
export const dishFilters: Copy['dishFilters'] = {
  sort: '並べ替え',
  cuisines: '料理のジャンル',
  price: '価格帯',
  anyPrice: 'すべての価格帯',
  apply: '決定',
  loading: '読み込み中…',
  allCuisines: 'すべてのジャンル',
  sortDisplay: {
    recent: '新着順',
    'most reviewed': 'レビューが多い順',
    'best rated': '評価が高い順',
  },
  priceDisplay: {
    all: 'すべて',
    '$': '$',
    '$$': '$$',
    '$$$': '$$$',
    '$$$$': '$$$$',
  },
};
