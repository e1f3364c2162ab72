/*
 * Holds the Chinese texts for listing, redeeming and looking up vouchers, including the terms of a
 * single voucher.
 */
import type { Copy } from '../../copy';

/**
 * `redeemedOn` ends with a colon, so the date follows it. `redeemSuccess.enjoy` takes two values,
 * `restaurant` and `voucher`, and names the restaurant first.
 */
export const vouchers: Copy['vouchers'] = {
  header: '优惠券',
  vouchers: '优惠券',
  history: '使用记录',
  noVouchers: '还没有优惠券',
  noRedemptions: '你兑换过的优惠券会出现在这里',
  notLoggedIn: '注册或登录，查看你的优惠券',
  redeemed: '已兑换',
  redeemedOn: '兑换日期：',
  review: '点评',
  showStaff: '请向店员出示这个页面',
  whichOffer: '你想要哪个优惠？',
  selectOption: '请选择',
  whichLocation: '你在哪家门店？',
  selectLocation: '选择门店',
  valid: '有效期至',
  staffPresent: '请当着店员的面兑换优惠券',
  verified: '已验证',
  swipe: '滑动兑换',
  redeemSuccess: {
    header: '优惠券兑换成功！',
    review: '写点评',
    done: '完成',
    enjoy: '在 {{restaurant}} 好好享用你的 {{voucher}} 吧。',
  },
  redeemFail: {
    header: '优惠券兑换失败',
    done: '完成',
  },
  seeAll: '查看全部',
};

export const voucherTerms: Copy['voucherTerms'] = {
  header: '优惠券',
  fetching: '正在加载优惠券…',
  noVoucher: '找不到这张优惠券',
  expired: '这张优惠券已过期',
  terms: '条款与条件',
  redeem: '兑换',
  signUpToRedeem: '注册后兑换',
};
