/*
 * Japanese wording for listing vouchers and using one in front of restaurant staff.
 */
import type { Copy } from '../../copy';

/**
 * redeemedOn and valid end in a colon because a date follows. In redeemSuccess.enjoy the
 * restaurant comes before the voucher, which named slots allow whatever order the caller passes
 * them in.
 */
export const vouchers: Copy['vouchers'] = {
  header: 'クーポン',
  vouchers: 'クーポン',
  history: '履歴',
  noVouchers: 'クーポンはまだありません',
  noRedemptions: '使ったクーポンがここに表示されます',
  notLoggedIn: '登録またはログインすると、クーポンを見られます',
  redeemed: '使用済み',
  redeemedOn: '使用日：',
  review: 'レビュー',
  showStaff: 'この画面をお店の人に見せてください',
  whichOffer: 'どの特典を使いますか？',
  selectOption: '特典を選ぶ',
  whichLocation: 'どのお店にいますか？',
  selectLocation: '店舗を選ぶ',
  valid: '有効期限：',
  staffPresent: 'クーポンは必ずお店の人の前で使ってください',
  verified: '確認済み',
  swipe: 'スワイプして使う',
  redeemSuccess: {
    header: 'クーポンを使いました！',
    review: 'レビューを書く',
    done: '完了',
    enjoy: '{{restaurant}}で「{{voucher}}」をお楽しみください。',
  },
  redeemFail: {
    header: 'クーポンを使えませんでした',
    done: '完了',
  },
  seeAll: 'すべて見る',
};

export const voucherTerms: Copy['voucherTerms'] = {
  header: 'クーポン',
  fetching: 'クーポンを読み込んでいます…',
  noVoucher: 'クーポンが見つかりません',
  expired: 'このクーポンは有効期限が切れています',
  terms: '利用規約',
  redeem: '使う',
  signUpToRedeem: '登録して使う',
};
