/*
 * Holds the Spanish texts for notifications and for the requests to allow them. The `Copy` types
 * make a lacking or surplus key a compile error, but not a different order of keys, which
 * `translationFaults` does report. Names inside double braces are filled in at lookup and must
 * stay as in English.
 */
import type { Copy } from '../../copy';

/**
 * `error` also serves as the general failure message: `failureKey` falls back on it when the
 * connection is up and no other key was given.
 */
export const activity: Copy['activity'] = {
  header: 'Actividad',
  error: 'Se produjo un error inesperado.',
  noActivity: 'Aquí verás tus notificaciones cuando otros miembros te sigan, te etiqueten o te respondan',
  fetchingProfile: 'Cargando tu perfil...',
  fetchingActivity: 'Buscando tu actividad...',
  retryButton: 'Reintentar',
};

/**
 * Many of these are fragments without a subject, and those ending in "de" or a colon need
 * something after them. A dollar sign before double braces is plain text, so these strings must
 * not become template literals: with an `amount` of 5, `US${{amount}}` reads "US$5".
 * `partnerCountText` follows the partner's name directly, so its value must bring any space it
 * needs.
 */
export const notificationCard: Copy['notificationCard'] = {
  commentPostSuccess: {
    general: 'comentó en tu publicación',
    sales: 'comentó en tu anuncio',
    review: 'comentó en tu reseña de',
  },
  replyPostSuccess: {
    general: 'respondió a tu comentario en la publicación',
    sales: 'respondió a tu comentario en el anuncio',
    review: 'respondió a tu comentario en la reseña de',
  },
  followCollectionSuccess: 'empezó a seguir tu lista:',
  followSuccess: 'empezó a seguirte',
  likePhotoSuccess: 'aplaudió una foto tuya',
  likeCollectionSuccess: 'aplaudió tu lista:',
  likePostSuccess: 'aplaudió tu publicación',
  likeReviewSuccess: 'te aplaude por elegir algo vegano 🥑',
  repostReviewSuccess: 'republicó tu reseña de',
  repostPostSuccess: 'republicó tu publicación',
  commentPostTag: 'te etiquetó en un comentario de una publicación',
  commentReviewTag: 'te etiquetó en un comentario de una reseña de',
  newPostTag: 'te etiquetó en una publicación',
  newReviewTag: 'te etiquetó en una reseña de',
  likeArticleSuccess: 'aplaudió tu artículo',
  commentArticleSuccess: 'comentó en tu artículo',
  replyArticleSuccess: 'respondió a tu comentario en el artículo',
  commentArticleTag: 'te etiquetó en un comentario del artículo',
  challenge: 'Donaciones',
  redeemCardSuccess: '¡Canjeaste una tarjeta regalo de $10 de una tienda en línea! Tu recompensa ya va camino a tu correo.',
  redeemAnimalSuccess: '¡Tu donación ya está ayudando a una buena causa!',
  likeCommentSuccess: 'aplaudió tu comentario:',
  likeListingSuccess: 'te aplaudió por vender',
  paymentSuccess: 'te vendió {{product}}',
  redeemFailure: '¡Uy! Tu donación no salió adelante: tu reseña de {{text}} no cumple nuestros criterios. ¡Actualízala y vuelve a donar!',
  redeemAnimalSuccessGrouped: 'Donaste ${{totalAmount}} a {{partnerName}}{{partnerCountText}}',
  repostListingSuccess: 'republicó tu anuncio',
  userReferralSuccess: 'aceptó tu invitación',
  rewardReviewSuccess: 'Recibiste una recompensa de US${{amount}} por tu reseña de {{productDishName}}',
  reviewFlagged: 'Estamos revisando tu reseña de {{productDishName}}. ¡Te avisaremos muy pronto!',
  donationSuccess: 'recibió tu donación a través de {{product}}',
};

/**
 * The unchanged "OK" is no fault, because the check exempts paths ending in `.ok`.
 */
export const permissionsNotification: Copy['permissionsNotification'] = {
  title: 'No pierdas el contacto',
  subtitle: 'Permite las notificaciones para saber cuándo otros miembros te siguen, te etiquetan o te responden',
  allow: 'Permitir',
  skip: 'Ahora no',
  batteryOptimization: {
    title: 'No te pierdas ninguna notificación',
    desc: 'Puede que tu dispositivo limite las notificaciones para ahorrar batería. Para recibirlas a tiempo, permite en los ajustes que zorvela ignore esos límites.',
    ok: 'OK',
  },
};

/**
 * The text sits one level down: looking up 'permissions.enableNotifications' without `title` names
 * a group and gives back the key itself.
 */
export const permissions: Copy['permissions'] = {
  enableNotifications: {
    title: 'Activar las notificaciones',
  },
};
