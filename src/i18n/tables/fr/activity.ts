/*
 * Contains the French text for the activity feed and for asking permission to send notifications.
 * Most feed entries are fragments, completed on screen by a name in front and sometimes by a title
 * behind. The typographic apostrophe ’ is used throughout, so it never closes the single-quoted
 * strings and needs no escape.
 */
import type { Copy } from '../../copy';

export const activity: Copy['activity'] = {
  header: 'Activité',
  error: 'Une erreur inattendue s’est produite.',
  noActivity: 'Ici, tu sauras quand d’autres membres te suivent, t’identifient ou te répondent',
  fetchingProfile: 'Chargement de ton profil…',
  fetchingActivity: 'Chargement de ton activité…',
  retryButton: 'Réessayer',
};

/**
 * A fragment starts with its verb because the actor's name comes first, and those ending in "sur"
 * or a colon need the item's name after them: "Léa" + "a commenté ton avis sur" + "Pad thaï".
 * Verbs are in the present or use avoir, so they fit an actor of any gender. In paymentSuccess the
 * actor is the seller and the reader the buyer. Messages such as reviewFlagged and redeemFailure
 * are complete sentences and take no actor. In the grouped donation, partnerCountText has to
 * arrive as finished French, since nothing here words it.
 */
export const notificationCard: Copy['notificationCard'] = {
  commentPostSuccess: {
    general: 'a commenté ton post',
    sales: 'a commenté ton annonce',
    review: 'a commenté ton avis sur',
  },
  replyPostSuccess: {
    general: 'a répondu à ton commentaire sous le post',
    sales: 'a répondu à ton commentaire sous l’annonce',
    review: 'a répondu à ton commentaire sous l’avis sur',
  },
  followCollectionSuccess: 'suit maintenant ta liste :',
  followSuccess: 'te suit maintenant',
  likePhotoSuccess: 'a applaudi une de tes photos',
  likeCollectionSuccess: 'a applaudi ta liste :',
  likePostSuccess: 'a applaudi ton post',
  likeReviewSuccess: 'te dit bravo pour ton choix vegan 🥑',
  repostReviewSuccess: 'a republié ton avis sur',
  repostPostSuccess: 'a republié ton post',
  commentPostTag: 't’identifie dans un commentaire sous un post',
  commentReviewTag: 't’identifie dans un commentaire sous un avis sur',
  newPostTag: 't’identifie dans un post',
  newReviewTag: 't’identifie dans un avis sur',
  likeArticleSuccess: 'a applaudi ton article',
  commentArticleSuccess: 'a commenté ton article',
  replyArticleSuccess: 'a répondu à ton commentaire sous l’article',
  commentArticleTag: 't’identifie dans un commentaire sous l’article',
  challenge: 'Dons',
  redeemCardSuccess: 'Ta carte cadeau de 10 $ chez un marchand en ligne est à toi ! Elle arrive par e-mail.',
  redeemAnimalSuccess: 'Ton don est bien parti vers une cause qui compte !',
  likeCommentSuccess: 'a applaudi ton commentaire :',
  likeListingSuccess: 'a applaudi ton annonce :',
  paymentSuccess: 't’a vendu {{product}}',
  redeemFailure: 'Oh non ! Ton don n’a pas abouti, car ton avis sur {{text}} ne respecte pas tous nos critères. Modifie-le, puis refais ton don !',
  redeemAnimalSuccessGrouped: '{{totalAmount}} $ donnés à {{partnerName}} {{partnerCountText}}',
  repostListingSuccess: 'a republié ton annonce',
  userReferralSuccess: 'a accepté ton invitation',
  rewardReviewSuccess: 'Ton avis sur {{productDishName}} te rapporte {{amount}} $US',
  reviewFlagged: 'On vérifie ton avis sur {{productDishName}}. Tu auras des nouvelles très vite !',
  donationSuccess: 'a reçu ton don pour {{product}}',
};

/**
 * batteryOptimization is a further prompt with its own title and button: notifications can be
 * allowed and still arrive late when the phone saves battery.
 */
export const permissionsNotification: Copy['permissionsNotification'] = {
  title: 'Garde le contact',
  subtitle: 'Autorise les notifications pour savoir quand d’autres membres te suivent, t’identifient ou te répondent',
  allow: 'Autoriser',
  skip: 'Plus tard',
  batteryOptimization: {
    title: 'Ne rate aucune notification',
    desc: 'Pour économiser la batterie, ton téléphone peut retarder les notifications. Pour les recevoir à temps, autorise zorvela à ignorer ces restrictions dans tes réglages.',
    ok: 'OK',
  },
};

export const permissions: Copy['permissions'] = {
  enableNotifications: {
    title: 'Active les notifications',
  },
};
