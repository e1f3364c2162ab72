/*
 * Supplies the French wording for writing, viewing, buying from and deleting reviews and posts,
 * along with their photos, videos and comments. Progress, success and failure each have their own
 * text, and the calling code picks the one that fits the state. Limits are quoted in the messages
 * but not enforced here. Deletion prompts occur in two objects and have to be edited together.
 */
import type { Copy } from '../../copy';

/**
 * The figures (10 photos at most, 1 at least, 60 seconds, 100 Mo) are written into the sentences,
 * so they must follow the limits the upload code applies. The duration appears twice, as '60
 * secondes' in maxDuration and '1 minute' in maxDurationAndSize; a new limit changes both.
 */
export const media: Copy['media'] = {
  title: 'Photos et vidéos',
  titleWithoutVideos: 'Photos',
  selectedPhotos: {
    uploading: 'Envoi',
    processing: 'Traitement',
  },
  maximumImagesAlert: 'Tu peux choisir 10 photos maximum',
  minImagesAlert: 'Ajoute au moins 1 photo',
  mediaUploadFailed: 'Une erreur s’est produite. Réessaie',
  video: {
    maxDuration: 'Une vidéo peut durer 60 secondes au maximum. Raccourcis la tienne et réessaie.',
    maxDurationAndSize: 'Désolé, les vidéos doivent durer 1 minute au maximum et peser moins de 100 Mo.',
    playbackError: 'Ça n’a pas marché\nTouche pour réessayer',
  },
};

/**
 * paymentError means the payment never started, paymentFailure that it started but didn't go
 * through; swapping them would mislead the buyer. Likewise the Moderated texts blame a breach of
 * the rules, while the Removed ones state a deletion without a reason. commentAs and replyingTo
 * expect a name after them, and buyerTermsOfUse ends in 'les', so a plural noun must follow.
 * minimumChar quotes 50 characters and has to match the length check.
 */
export const review: Copy['review'] = {
  buyButton: {
    buy: 'Acheter',
    paymentSuccess: 'Ton paiement est en cours de traitement.',
    paymentFailure: 'Ton paiement n’a pas abouti.',
    paymentError: 'Le paiement n’a pas pu démarrer. Réessaie.',
    purchaseSuccess: 'Achat réussi',
    shareDeliveryInfo: 'Vois la suite avec le vendeur par message',
    give: 'Donner',
    donationSuccess: 'Don réussi',
  },
  header: 'Avis',
  editHeader: 'Modifier l’avis',
  minimumChar: 'Ton avis doit compter au moins 50 caractères',
  notFound: 'Ce post est introuvable',
  goBack: 'Retour',
  communityGuidelines: 'Règles de la communauté',
  postModerated: 'Post retiré, car il enfreint les règles de la communauté zorvela',
  postRemoved: 'Ce post a été supprimé',
  reviewModerated: 'Avis retiré, car il enfreint les règles de la communauté zorvela',
  reviewRemoved: 'Cet avis a été supprimé',
  creatingPost: 'Création de ton post…',
  creatingReview: 'Création de ton avis…',
  updatingReview: 'Mise à jour de ton avis…',
  uploadingPhotos: 'Envoi de tes photos…',
  more: 'plus',
  comment: {
    commentAs: 'Commenter en tant que',
    placeholder: 'Ajoute un commentaire…',
    replyingTo: 'Réponse à',
  },
  deletingReview: 'Suppression de ton avis…',
  deletingGeneralPost: 'Suppression de ton post…',
  confirmDelete1: 'Tu confirmes ?',
  confirmDeleteReview: 'Une fois supprimé, ton avis ne pourra pas être récupéré. Le supprimer ?',
  confirmDeleteGeneralPost: 'Une fois supprimé, ton post ne pourra pas être récupéré. Le supprimer ?',
  chatWithSeller: 'Discuter',
  currency: 'SGD',
  reportReceived1: 'On a bien reçu ton signalement',
  reportReceived2: 'Merci de ton signalement, on s’en occupe.',
  originalPostDeleted: 'Le post d’origine a été supprimé',
  originalPostUnavailable: 'Le post d’origine n’est plus disponible',
  buyerTermsOfUse: 'En achetant sur zorvela, tu acceptes les',
  soldOut: 'Épuisé',
  pendingModeration: 'En cours de vérification',
  ended: 'Terminée',
};

/**
 * The three confirmDelete texts are the same as in review, so a change there belongs here too. The
 * question comes first and the warning that nothing can be recovered second, with a separate
 * sentence for reviews and for posts.
 */
export const reviewModal: Copy['reviewModal'] = {
  edit: 'Modifier',
  delete: 'Supprimer',
  share: 'Partager',
  report: 'Signaler',
  reviewOf: 'Avis sur',
  generalPost: 'Post',
  salesPost: 'Annonce',
  markAsSold: 'Marquer comme vendu',
  markAsAvailable: 'Remettre en vente',
  confirmDelete1: 'Tu confirmes ?',
  confirmDeleteReview: 'Une fois supprimé, ton avis ne pourra pas être récupéré. Le supprimer ?',
  confirmDeleteGeneralPost: 'Une fois supprimé, ton post ne pourra pas être récupéré. Le supprimer ?',
  endCampaign: 'Terminer la campagne',
  restartCampaign: 'Relancer la campagne',
};

/**
 * discardPostTitle asks about dropping the whole post, discardPostChanges about dropping just the
 * edits.
 */
export const generalPost: Copy['generalPost'] = {
  shareSomethingText: 'Partage quelque chose avec la communauté',
  placeholderTextInput: 'Que veux-tu partager ?',
  discardPostTitle: 'Abandonner ton post ?',
  discardPostChanges: 'Abandonner tes modifications ?',
  linkPreviewTitle: 'Aperçu du lien',
};

export const updateToReview: Copy['updateToReview'] = {
  updateButton: 'METTRE À JOUR',
  title: 'Les avis font peau neuve !',
};

/**
 * The \n puts the warning on a line of its own below the question, so the display must keep line
 * breaks.
 */
export const comments: Copy['comments'] = {
  deleteComment: 'Supprimer le commentaire',
  areYouSureYouWantToDeleteThisComment: 'Veux-tu vraiment supprimer ce commentaire ?\nTu ne pourras pas le récupérer.',
  deleted: 'Ce commentaire a été supprimé',
};
