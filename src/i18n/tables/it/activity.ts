/*
 * Supplies the Italian wording for the activity list, its individual notifications and the
 * requests to turn notifications on. Many notification texts are only the end of a sentence, with
 * the person who acted placed in front and sometimes a title placed after. Texts containing an
 * apostrophe use double quotes, which avoids escaping it.
 */
import type { Copy } from '../../copy';

/**
 * noActivity describes a list that loaded but is empty, whereas error covers a failed load and
 * goes with retryButton.
 */
export const activity: Copy['activity'] = {
  header: 'Attività',
  error: 'Qualcosa è andato storto.',
  noActivity: 'Qui trovi le notifiche quando altri membri ti seguono, ti taggano o ti rispondono',
  fetchingProfile: 'Stiamo caricando il tuo profilo...',
  fetchingActivity: 'Stiamo cercando le tue attività...',
  retryButton: 'Riprova',
};

/**
 * Texts starting with a lowercase verb need a subject in front: "Anna" plus followSuccess reads
 * "Anna ha iniziato a seguirti". Those ending in a colon or in "di" also need a name after them.
 * Capitalised sentences such as redeemFailure stand alone. The dollar sign in
 * redeemAnimalSuccessGrouped and rewardReviewSuccess is literal, so an amount of 5 gives "US$5".
 * These strings must stay in ordinary quotes: in a backtick template, "${" would start an
 * expression and the slot would be lost.
 */
export const notificationCard: Copy['notificationCard'] = {
  commentPostSuccess: {
    general: 'ha commentato il tuo post',
    sales: 'ha commentato il tuo post di vendita',
    review: 'ha commentato la tua recensione di',
  },
  replyPostSuccess: {
    general: 'ha risposto al tuo commento al post',
    sales: 'ha risposto al tuo commento al post di vendita',
    review: 'ha risposto al tuo commento alla recensione di',
  },
  followCollectionSuccess: 'ha iniziato a seguire la tua lista:',
  followSuccess: 'ha iniziato a seguirti',
  likePhotoSuccess: 'ha applaudito una tua foto',
  likeCollectionSuccess: 'ha applaudito la tua lista:',
  likePostSuccess: 'ha applaudito il tuo post',
  likeReviewSuccess: 'ti applaude per la tua scelta vegana 🥑',
  repostReviewSuccess: 'ha ripubblicato la tua recensione di',
  repostPostSuccess: 'ha ripubblicato il tuo post',
  commentPostTag: 'ti ha taggato nel commento a un post',
  commentReviewTag: 'ti ha taggato nel commento alla recensione di',
  newPostTag: 'ti ha taggato in un post',
  newReviewTag: 'ti ha taggato nella recensione di',
  likeArticleSuccess: 'ha applaudito il tuo articolo',
  commentArticleSuccess: 'ha commentato il tuo articolo',
  replyArticleSuccess: "ha risposto al tuo commento all'articolo",
  commentArticleTag: "ti ha taggato nel commento all'articolo",
  challenge: 'Donazioni',
  redeemCardSuccess: 'Hai riscattato un buono regalo da 10 dollari di un negozio online! Il premio sta arrivando via email.',
  redeemAnimalSuccess: 'La tua donazione è arrivata a una causa che conta!',
  likeCommentSuccess: 'ha applaudito il tuo commento:',
  likeListingSuccess: 'ti applaude per aver messo in vendita',
  paymentSuccess: 'ti ha venduto {{product}}',
  redeemFailure: 'Accidenti! La tua donazione non è andata a buon fine: la tua recensione di {{text}} non rispetta i nostri criteri. Aggiornala e prova di nuovo a donare!',
  redeemAnimalSuccessGrouped: '${{totalAmount}} donati a {{partnerName}} {{partnerCountText}}',
  repostListingSuccess: 'ha ripubblicato il tuo post di vendita',
  userReferralSuccess: 'ha accettato il tuo invito',
  rewardReviewSuccess: 'Hai ricevuto un premio di US${{amount}} per la tua recensione di {{productDishName}}',
  reviewFlagged: 'Stiamo controllando la tua recensione di {{productDishName}}. Ti daremo presto notizie!',
  donationSuccess: 'ha ricevuto la tua donazione tramite {{product}}',
};

/**
 * batteryOptimization is a second, separate request: notifications may already be allowed and
 * still arrive late because the device saves power. Its description therefore sends the member to
 * the settings instead of asking for the permission again.
 */
export const permissionsNotification: Copy['permissionsNotification'] = {
  title: 'Restiamo in contatto',
  subtitle: 'Attiva le notifiche per sapere quando altri membri ti seguono, ti taggano o ti rispondono',
  allow: 'Attiva',
  skip: 'Non ora',
  batteryOptimization: {
    title: 'Non perderti neanche una notifica',
    desc: 'Per risparmiare batteria, il tuo dispositivo potrebbe limitare le notifiche. Per riceverle in tempo, consenti a zorvela di ignorare questi limiti nelle impostazioni.',
    ok: 'OK',
  },
};

export const permissions: Copy['permissions'] = {
  enableNotifications: {
    title: 'Attiva le notifiche',
  },
};
