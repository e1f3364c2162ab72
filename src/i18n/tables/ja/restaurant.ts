/*
 * Japanese wording for restaurant pages, for asking that a restaurant be added, and for sending
 * requests to businesses. Some entries are fragments joined to a name on screen, so their order
 * and edge punctuation matter.
 */
import type { Copy } from '../../copy';

/**
 * submitSuccessFoot ends in a full-width colon because the email address is meant to come after
 * it. The errors entries each name one empty or malformed field.
 */
export const addRestaurant: Copy['addRestaurant'] = {
  closeActionButton: '閉じる',
  title: 'レストランを追加',
  emailLabel: 'メールアドレス',
  nameLabel: 'お名前',
  remarksLabel: '補足',
  remarksPlaceholder: 'ほかに伝えておきたいことはありますか？',
  restaurantNameLabel: 'レストランの名前',
  restaurantNamePlaceholder: 'レストランの名前を入力',
  restaurantAddressLabel: 'レストランの住所',
  restaurantAddressPlaceholder: '番地まで入力',
  restaurantCityLabel: 'レストランのある市区町村',
  restaurantCityPlaceholder: '市区町村',
  restaurantCountryLabel: 'レストランのある国',
  restaurantCountryPlaceholder: '国',
  submitLabel: '送信',
  submitSuccessHead: '教えてくれてありがとうございます！',
  submitSuccessBody: 'レストランが増えると、コミュニティのみんなが近くのヴィーガンメニューを見つけやすくなります。',
  submitSuccessFoot: '追加できたらメールでお知らせします：',
  submitError: '送信できませんでした。もう一度お試しください。',
  request: '追加をお願いする',
  didNotFind: 'お探しのレストランが見つかりませんか？',
  errors: {
    noName: 'お名前を入力してください',
    noEmail: 'メールアドレスを入力してください',
    invalidEmail: 'メールアドレスが正しくありません',
    noRestaurantName: 'レストランの名前を入力してください',
    noAddress: '住所を入力してください',
    noCity: '市区町村を入力してください',
    noCountry: '国を入力してください',
  },
};

export const multipleLocations: Copy['multipleLocations'] = {
  allOutlets: 'すべての店舗',
  availableAt: '提供している店舗',
};

export const poked: Copy['poked'] = {
  header: 'リクエスト先',
  fetching: 'リクエスト先を読み込んでいます',
  noPokesTitle: 'リクエストとは？',
  sections: {
    restaurants: 'レストラン',
    brands: 'ブランド',
  },
  poked: 'リクエスト済み',
  noPokes: '「リクエスト」をタップすると、ヴィーガンの料理や商品を増やしてほしいという声を、レストランやブランドに届けます。',
};

/**
 * The business name goes between pokeGrammar and description, which is why description opens with
 * the particle に. With the name カフェ the pieces read リクエストを送って、カフェに、… as one sentence. pokeBusiness
 * is the complete sentence for use without a name, and youPoked ends in a colon so that the name
 * can follow.
 */
export const pokeModal: Copy['pokeModal'] = {
  pokeGrammar: 'リクエストを送って、',
  description: 'に、サステナブルなヴィーガンの選択肢を増やしてもらいましょう',
  drivechange: '変化を起こそう',
  explanation: 'サステナブルなヴィーガンの選択肢を増やしてほしいという声が、オーナーや責任者にメールで届きます',
  whatDoesItDo: 'リクエストするとどうなりますか？',
  youPoked: 'リクエストしました：',
  alreadyPoked: '「サステナブルなヴィーガンの選択肢を増やしてください」',
  pokeBusiness: 'リクエストを送って、サステナブルなヴィーガンの選択肢を増やしてもらいましょう',
};

export const restaurant: Copy['restaurant'] = {
  call: '電話',
  map: 'マップ',
  menu: 'メニュー',
  website: 'ウェブサイト',
  closed: '閉店',
  noReviews: 'レビューはまだありません',
  dishes: '料理',
  seeAllOutlets: 'すべての店舗を見る',
  today: '今日',
  fetching: 'レストランを読み込んでいます…',
  notFound: 'レストランが見つかりません',
  openingHours: '営業時間',
  tellUsMore: 'このお店について、もう少し教えてください',
  noDishes: '料理はまだありません。最初のレビューを書いてみませんか？',
  moreOutlets: 'ほかの店舗',
};
