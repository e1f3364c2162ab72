/*
 * Carries the Spanish text for browsing vouchers, redeeming one in front of staff and reading its
 * terms.
 */
import type { Copy } from '../../copy';

/**
 * redeemedOn and valid end where a date must follow. enjoy needs both voucher and restaurant,
 * since its slots are joined by "en". Success offers a review as well as a way out, while failure
 * offers only the latter.
 */
export const vouchers: Copy['vouchers'] = {
  header: 'Vales',
  vouchers: 'Vales',
  history: 'Historial',
  noVouchers: 'Todavía no hay vales',
  noRedemptions: 'Los vales que canjees aparecerán aquí',
  notLoggedIn: 'Regístrate o inicia sesión para ver tus vales',
  redeemed: 'Canjeado',
  redeemedOn: 'Canjeado el',
  review: 'Reseña',
  showStaff: 'Muestra esta pantalla al personal',
  whichOffer: '¿Qué oferta prefieres?',
  selectOption: 'Elige una opción',
  whichLocation: '¿Dónde estás?',
  selectLocation: 'Elige un local',
  valid: 'Válido hasta el',
  staffPresent: 'Canjea tu vale solo delante del personal',
  verified: 'Verificado',
  swipe: 'Desliza para canjear',
  redeemSuccess: {
    header: '¡Vale canjeado!',
    review: 'Escribir una reseña',
    done: 'Listo',
    enjoy: 'Disfruta de tu {{voucher}} en {{restaurant}}.',
  },
  redeemFail: {
    header: 'No pudimos canjear tu vale',
    done: 'Listo',
  },
  seeAll: 'Ver todo',
};

/**
 * Missing and expired vouchers have separate messages, so an expired one is not reported as not
 * found.
 */
export const voucherTerms: Copy['voucherTerms'] = {
  header: 'Vales',
  fetching: 'Cargando el vale...',
  noVoucher: 'No encontramos este vale',
  expired: 'Este vale caducó',
  terms: 'Términos y condiciones',
  redeem: 'Canjear',
  signUpToRedeem: 'Regístrate para canjearlo',
};
