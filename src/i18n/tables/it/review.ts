/*
 * Supplies the Italian wording for writing, showing, editing and deleting reviews, posts and
 * comments, including uploads and purchases. Some texts quote limits as plain numbers, so they
 * have to be kept in step by hand with the limits they describe.
 */
import type { Copy } from '../../copy';

/**
 * The limits are 1 to 10 photos, and 60 seconds and under 100 MB for a video. The duration appears
 * twice, as "60 secondi" and as "1 minuto", so a new limit means changing both sentences. The line
 * break in playbackError puts the retry hint on its own line.
 */
export const media: Copy['media'] = {
  title: 'Foto e video',
  titleWithoutVideos: 'Foto',
  selectedPhotos: {
    uploading: 'Caricamento',
    processing: 'Elaborazione',
  },
  maximumImagesAlert: 'Puoi scegliere fino a 10 foto',
  minImagesAlert: 'Aggiungi almeno 1 foto',
  mediaUploadFailed: 'Qualcosa è andato storto. Riprova',
  video: {
    maxDuration: 'Un video può durare al massimo 60 secondi. Accorcialo e riprova.',
    maxDurationAndSize: 'Ci dispiace, un video può durare al massimo 1 minuto e deve pesare meno di 100 MB.',
    playbackError: 'Qualcosa è andato storto\nTocca per riprovare',
  },
};

/**
 * The payment texts mark different outcomes: paymentError means the payment could not be started,
 * paymentFailure that it did not go through, and paymentSuccess only that it is under way.
 * Moderated texts give the guidelines as the cause, while removed ones just say the item was
 * deleted. currency is a currency code, not a phrase to translate. buyerTermsOfUse ends in the
 * article "i", so a masculine plural such as "Termini e condizioni" must follow.
 */
export const review: Copy['review'] = {
  buyButton: {
    buy: 'Compra',
    paymentSuccess: 'Il tuo pagamento è in corso.',
    paymentFailure: 'Il pagamento non è andato a buon fine.',
    paymentError: 'Non siamo riusciti ad avviare il pagamento. Riprova.',
    purchaseSuccess: 'Acquisto riuscito',
    shareDeliveryInfo: 'Accordati in chat con chi vende',
    give: 'Dona',
    donationSuccess: 'Donazione riuscita',
  },
  header: 'Recensione',
  editHeader: 'Modifica recensione',
  minimumChar: 'La recensione deve avere almeno 50 caratteri',
  notFound: 'Post non trovato',
  goBack: 'Torna indietro',
  communityGuidelines: 'Linee guida della community',
  postModerated: 'Post rimosso perché non rispetta le linee guida della community di zorvela',
  postRemoved: 'Questo post è stato eliminato',
  reviewModerated: 'Recensione rimossa perché non rispetta le linee guida della community di zorvela',
  reviewRemoved: 'Questa recensione è stata eliminata',
  creatingPost: 'Stiamo creando il tuo post...',
  creatingReview: 'Stiamo creando la tua recensione...',
  updatingReview: 'Stiamo aggiornando la tua recensione...',
  uploadingPhotos: 'Stiamo caricando le tue foto...',
  more: 'altro',
  comment: {
    commentAs: 'Commenta come',
    placeholder: 'Aggiungi un commento...',
    replyingTo: 'Rispondi a',
  },
  deletingReview: 'Stiamo eliminando la tua recensione...',
  deletingGeneralPost: 'Stiamo eliminando il tuo post...',
  confirmDelete1: 'Confermi?',
  confirmDeleteReview: 'La tua recensione verrà eliminata per sempre.',
  confirmDeleteGeneralPost: 'Il tuo post verrà eliminato per sempre.',
  chatWithSeller: 'Chat',
  currency: 'SGD',
  reportReceived1: 'Abbiamo ricevuto la tua segnalazione',
  reportReceived2: 'Grazie per avercelo detto, ce ne stiamo occupando.',
  originalPostDeleted: 'Il post originale è stato eliminato',
  originalPostUnavailable: 'Il post originale non è più disponibile',
  buyerTermsOfUse: 'Acquistando accetti i',
  soldOut: 'Sold out',
  pendingModeration: 'In attesa di verifica',
  ended: 'Conclusa',
};

/**
 * The three confirmDelete texts repeat those in review word for word; edit both so the same action
 * gives the same warning. Sold and available, like end and restart, are opposite actions, of which
 * one fits at a time.
 */
export const reviewModal: Copy['reviewModal'] = {
  edit: 'Modifica',
  delete: 'Elimina',
  share: 'Condividi',
  report: 'Segnala',
  reviewOf: 'Recensione di',
  generalPost: 'Post',
  salesPost: 'Post di vendita',
  markAsSold: 'Segna come venduto',
  markAsAvailable: 'Segna come disponibile',
  confirmDelete1: 'Confermi?',
  confirmDeleteReview: 'La tua recensione verrà eliminata per sempre.',
  confirmDeleteGeneralPost: 'Il tuo post verrà eliminato per sempre.',
  endCampaign: 'Concludi la campagna',
  restartCampaign: 'Riapri la campagna',
};

/**
 * discardPostTitle is about dropping the whole post, discardPostChanges about dropping only the
 * edits.
 */
export const generalPost: Copy['generalPost'] = {
  shareSomethingText: 'Condividi qualcosa con la community',
  placeholderTextInput: 'Che cosa vuoi condividere?',
  discardPostTitle: 'Vuoi scartare il post?',
  discardPostChanges: 'Vuoi scartare le modifiche?',
  linkPreviewTitle: 'Anteprima del link',
};

/**
 * The button text is written in capitals here, so it doesn't depend on styling for them.
 */
export const updateToReview: Copy['updateToReview'] = {
  updateButton: 'AGGIORNA PER RECENSIRE',
  title: 'Scrivere recensioni è diventato ancora più bello!',
};

/**
 * The line break separates the question from the warning that deletion is final; deleted is the
 * notice for a comment that is gone.
 */
export const comments: Copy['comments'] = {
  deleteComment: 'Elimina commento',
  areYouSureYouWantToDeleteThisComment: 'Vuoi davvero eliminare questo commento?\nNon potrai recuperarlo.',
  deleted: 'Questo commento è stato eliminato',
};
