/*
 * Supplies the Japanese texts for finding places to eat: picking cuisines, searching an area,
 * filtering results and asking for the device's location. Empty results and location access are
 * each split into cases, because the way out differs: move the search, clear it, loosen the
 * filters, or grant access.
 */
import type { Copy } from '../../copy';

/**
 * The limit of three is written into both choose and fullySelected ("3 / 3"), so changing it means
 * editing the two together.
 */
export const cuisines: Copy['cuisines'] = {
  header: '料理のジャンル',
  choose: '3つまで選べます',
  apply: '決定',
  noResults: '当てはまるジャンルがありません。一覧から選んでください',
  fullySelected: '3つ選択済み（3 / 3）',
  noSelected: 'ジャンルが選ばれていません',
  filter: 'ジャンルを絞り込む',
};

/**
 * priceDisplay maps the dollar signs to themselves and translates just all, so prices go through
 * the same lookup as the other filters. Under noResults, noQueryUsed offers another location,
 * queryUsed clears the typed words and changeFilters relaxes the conditions. subtitleIOS14 also
 * mentions precise location, a separate switch since iOS 14. resultsNear ends in a colon and needs
 * the place name after it.
 */
export const dining: Copy['dining'] = {
  header: '外食',
  dishes: '料理',
  restaurants: 'レストラン',
  search: '検索',
  restaurantsOrCuisines: 'レストラン、料理のジャンル',
  searchHere: 'このエリアで検索',
  resultsNear: '検索エリア：',
  currentLocation: '現在地',
  yourCurrentLocation: '現在地',
  here: 'このあたり',
  change: '変更',
  searchForALocation: '場所を検索',
  useCurrentLocation: '現在地を使う',
  searchForLocationBy: '市区町村、地域、通りの名前で検索',
  addressLookupError: '場所を検索できませんでした',
  locationDenied: {
    title: '近くのヴィーガンフードを見つけよう',
    subtitle: '設定で位置情報をオンにすると、まわりのお店が見つかります',
    subtitleIOS14: '設定で位置情報と「正確な位置情報」をオンにすると、まわりのお店が見つかります',
    skip: 'あとで',
    settings: '設定を開く',
  },
  locationPermOverlay: {
    title: 'まわりのヴィーガンメニューをチェックしよう',
    cta: '位置情報を許可する',
  },
  seeMoreResults: '検索結果をもっと見る',
  thisPlaceHasNoReviews: 'このお店のレビューはまだありません',
  filters: {
    filters: '絞り込み',
    loading: '読み込み中…',
    reset: 'リセット',
    apply: '決定',
    option: '表示するもの',
    optionDisplay: {
      restaurants: 'レストラン',
      dishes: '料理',
    },
    sort: '並べ替え',
    sortDisplay: {
      recommended: 'おすすめ順',
      distance: '近い順',
    },
    price: '価格帯',
    priceDisplay: {
      all: 'すべて',
      '$': '$',
      '$$': '$$',
      '$$$': '$$$',
      '$$$$': '$$$$',
    },
  },
  addRestaurant: {
    ctaText: 'お探しのレストランが見つかりませんか？',
    ctaSubtext: '追加をお願いする',
  },
  endOfResults: {
    end: '検索結果はここまでです',
  },
  noResults: {
    noQueryUsed: {
      ctaText: 'この近くには見つかりませんでした',
      ctaSubtext: '場所を変えると、ヴィーガンメニューが見つかるかもしれません',
      buttonText: '場所を変更',
    },
    queryUsed: {
      ctaText: '見つかりませんでした',
      ctaSubtext: '入力を確認するか、別の言葉で検索してみてください',
      buttonText: '検索をクリア',
    },
    changeFilters: {
      ctaText: '条件に合うものがありません',
      ctaSubtext: '条件を減らして、もう一度試してみてください',
      buttonText: '条件を変更',
    },
  },
  closed: '閉店',
};

/**
 * This asks for access up front with an allow button, whereas dining.locationDenied sends the user
 * to the settings.
 */
export const locationPermission: Copy['locationPermission'] = {
  title: '近くのヴィーガンメニューを見つけよう',
  subtitle: '位置情報を許可すると、まわりのレストランや料理が見つかります',
  allow: '許可する',
  notNow: 'あとで',
};
