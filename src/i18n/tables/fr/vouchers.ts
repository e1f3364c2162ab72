/*
 * Provides the French wording for vouchers: listing them, choosing an offer and a location, using
 * one in front of staff, and reading its terms. vouchers follows the voucher through to success or
 * failure, while voucherTerms covers the page of a single voucher.
 */
import type { Copy } from '../../copy';

/**
 * redeemedOn and valid both end where a date belongs, as in "Valable jusqu’au" followed by the
 * day, so they cannot stand alone. redeemSuccess.enjoy needs both the voucher and the restaurant.
 * Only the success branch offers a review; redeemFail just closes.
 */
export const vouchers: Copy['vouchers'] = {
  header: 'Bons',
  vouchers: 'Bons',
  history: 'Historique',
  noVouchers: 'Pas encore de bons',
  noRedemptions: 'Les bons que tu utilises apparaîtront ici',
  notLoggedIn: 'Inscris-toi ou connecte-toi pour voir tes bons',
  redeemed: 'Utilisé',
  redeemedOn: 'Utilisé le',
  review: 'Avis',
  showStaff: 'Montre cet écran au personnel',
  whichOffer: 'Quelle offre te tente ?',
  selectOption: 'Choisis une option',
  whichLocation: 'Où es-tu ?',
  selectLocation: 'Choisis une adresse',
  valid: 'Valable jusqu’au',
  staffPresent: 'Utilise ton bon uniquement devant le personnel',
  verified: 'Vérifié',
  swipe: 'Glisse pour utiliser',
  redeemSuccess: {
    header: 'Bon utilisé !',
    review: 'Écrire un avis',
    done: 'Terminé',
    enjoy: 'Profite bien : {{voucher}}, chez {{restaurant}}.',
  },
  redeemFail: {
    header: 'Ton bon n’a pas pu être utilisé',
    done: 'Terminé',
  },
  seeAll: 'Tout voir',
};

/**
 * fetching, noVoucher and expired are separate states: still loading, not found, and found but no
 * longer usable. signUpToRedeem replaces the plain redeem wording for someone without an account.
 */
export const voucherTerms: Copy['voucherTerms'] = {
  header: 'Bons',
  fetching: 'Chargement du bon…',
  noVoucher: 'Bon introuvable',
  expired: 'Ce bon a expiré',
  terms: 'Conditions générales',
  redeem: 'Utiliser',
  signUpToRedeem: 'Inscris-toi pour l’utiliser',
};
