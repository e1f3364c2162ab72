import type { Copy } from '../../copy';

export const vouchers: Copy['vouchers'] = {
  header: 'Vouchers',
  vouchers: 'Vouchers',
  history: 'History',
  noVouchers: 'There are no vouchers yet',
  noRedemptions: 'Vouchers you redeem will appear here',
  notLoggedIn: 'Sign up or log in to see your vouchers',
  redeemed: 'Redeemed',
  redeemedOn: 'Redeemed on',
  review: 'Review',
  showStaff: 'Show this screen to the staff',
  whichOffer: 'Which offer would you like?',
  selectOption: 'Select an option',
  whichLocation: 'Where are you?',
  selectLocation: 'Select a location',
  valid: 'Valid until',
  staffPresent: 'Redeem your voucher only in front of the staff',
  verified: 'Verified',
  swipe: 'Swipe to redeem',
  redeemSuccess: {
    header: 'Voucher redeemed!',
    review: 'Write a review',
    done: 'Done',
    enjoy: 'Enjoy your {{voucher}} at {{restaurant}}.',
  },
  redeemFail: {
    header: 'Your voucher could not be redeemed',
    done: 'Done',
  },
  seeAll: 'See all',
};

export const voucherTerms: Copy['voucherTerms'] = {
  header: 'Vouchers',
  fetching: 'Fetching voucher...',
  noVoucher: 'No voucher found',
  expired: 'This voucher has expired',
  terms: 'Terms and Conditions',
  redeem: 'Redeem',
  signUpToRedeem: 'Sign up to redeem',
};
