/*
 * Covers the Italian wording of discount vouchers, from the list and its history through
 * redemption to the terms page. Redeeming reads as a sequence: choose an offer, choose a place,
 * then swipe in front of the staff, ending in the success or the failure texts.
 */
import type { Copy } from '../../copy';

/**
 * redeemedOn and valid end in "il" and "al", so a date has to come straight after them. With
 * restaurant "Sole" and voucher "un dolce", enjoy reads "Goditi il tuo buono da Sole: un dolce."
 */
export const vouchers: Copy['vouchers'] = {
  header: 'Buoni',
  vouchers: 'Buoni',
  history: 'Cronologia',
  noVouchers: 'Non ci sono ancora buoni',
  noRedemptions: 'Qui trovi i buoni che riscatti',
  notLoggedIn: 'Iscriviti o accedi per vedere i tuoi buoni',
  redeemed: 'Riscattato',
  redeemedOn: 'Riscattato il',
  review: 'Recensione',
  showStaff: 'Mostra questa schermata al personale',
  whichOffer: 'Quale offerta vuoi?',
  selectOption: "Scegli un'opzione",
  whichLocation: 'Dove ti trovi?',
  selectLocation: 'Scegli un luogo',
  valid: 'Valido fino al',
  staffPresent: 'Riscatta il buono solo davanti al personale',
  verified: 'Verificato',
  swipe: 'Scorri per riscattare',
  redeemSuccess: {
    header: 'Buono riscattato!',
    review: 'Scrivi una recensione',
    done: 'Fatto',
    enjoy: 'Goditi il tuo buono da {{restaurant}}: {{voucher}}.',
  },
  redeemFail: {
    header: 'Non siamo riusciti a riscattare il buono',
    done: 'Fatto',
  },
  seeAll: 'Vedi tutti',
};

/**
 * fetching, noVoucher and expired stand for separate states, so a voucher still loading should not
 * be shown as not found. signUpToRedeem replaces redeem for a visitor without an account.
 */
export const voucherTerms: Copy['voucherTerms'] = {
  header: 'Buoni',
  fetching: 'Stiamo caricando il buono...',
  noVoucher: 'Buono non trovato',
  expired: 'Questo buono è scaduto',
  terms: 'Termini e condizioni',
  redeem: 'Riscatta',
  signUpToRedeem: 'Iscriviti per riscattare',
};
