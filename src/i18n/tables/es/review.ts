/*
 * Supplies the Spanish wording for writing, viewing, buying from and moderating reviews and posts.
 * Each table is a plain object typed by the matching entry of Copy, so a required key left out or
 * an unknown key added stops the build instead of leaving a gap on screen. The import is type-only
 * and vanishes at compile time, which leaves constants with no run-time dependency. Some values
 * are whole messages, while others are sentence openings that need more text after them.
 */
import type { Copy } from '../../copy';

/**
 * Limits are spelled out inside the text: 1 to 10 photos, 60 seconds and 100 MB. Nothing here
 * enforces them, so a changed limit has to be edited in these sentences too. The two video
 * messages state the same duration, once as 60 seconds and once as 1 minute.
 */
export const media: Copy['media'] = {
  title: 'Fotos y videos',
  titleWithoutVideos: 'Fotos',
  selectedPhotos: {
    uploading: 'Subiendo',
    processing: 'Procesando',
  },
  maximumImagesAlert: 'Puedes elegir hasta 10 fotos',
  minImagesAlert: 'Añade al menos 1 foto',
  mediaUploadFailed: 'Hubo un error. Inténtalo de nuevo',
  video: {
    maxDuration: 'El video puede durar 60 segundos como máximo. Recórtalo e inténtalo de nuevo.',
    maxDurationAndSize: 'Lo sentimos, los videos pueden durar 1 minuto como máximo y deben ocupar menos de 100 MB.',
    playbackError: 'Algo salió mal\nToca para reintentar',
  },
};

/**
 * Moderated and removed are separate outcomes: the moderated texts cite the community guidelines,
 * the removed ones give no reason. Likewise paymentError means the payment never started, while
 * paymentFailure means it did not complete. The currency value is an ISO 4217 code, not prose, so
 * it stays the same in translation. buyerTermsOfUse stops at "aceptas sus" and needs the name of
 * the terms after it.
 */
export const review: Copy['review'] = {
  buyButton: {
    buy: 'Comprar',
    paymentSuccess: 'Tu pago se está procesando.',
    paymentFailure: 'Tu pago no se completó.',
    paymentError: 'No pudimos iniciar el pago. Inténtalo de nuevo.',
    purchaseSuccess: '¡Compra realizada!',
    shareDeliveryInfo: 'Coordina la entrega por chat',
    give: 'Donar',
    donationSuccess: '¡Donación realizada!',
  },
  header: 'Reseña',
  editHeader: 'Editar reseña',
  minimumChar: 'Tu reseña debe tener al menos 50 caracteres',
  notFound: 'No encontramos esta publicación',
  goBack: 'Volver',
  communityGuidelines: 'Normas de la comunidad',
  postModerated: 'Publicación retirada por incumplir las normas de la comunidad de zorvela',
  postRemoved: 'Esta publicación se eliminó',
  reviewModerated: 'Reseña retirada por incumplir las normas de la comunidad de zorvela',
  reviewRemoved: 'Esta reseña se eliminó',
  creatingPost: 'Creando tu publicación...',
  creatingReview: 'Creando tu reseña...',
  updatingReview: 'Actualizando tu reseña...',
  uploadingPhotos: 'Subiendo tus fotos...',
  more: 'más',
  comment: {
    commentAs: 'Comentar como',
    placeholder: 'Añade un comentario...',
    replyingTo: 'Respondiendo a',
  },
  deletingReview: 'Eliminando tu reseña...',
  deletingGeneralPost: 'Eliminando tu publicación...',
  confirmDelete1: '¿Seguro?',
  confirmDeleteReview: 'Esta acción no se puede deshacer. ¿Eliminar la reseña?',
  confirmDeleteGeneralPost: 'Esta acción no se puede deshacer. ¿Eliminar la publicación?',
  chatWithSeller: 'Chatear',
  currency: 'SGD',
  reportReceived1: 'Recibimos tu denuncia',
  reportReceived2: 'Gracias por avisarnos. Ya lo estamos revisando.',
  originalPostDeleted: 'La publicación original se eliminó',
  originalPostUnavailable: 'La publicación original ya no está disponible',
  buyerTermsOfUse: 'Al comprar en zorvela, aceptas sus',
  soldOut: 'Agotado',
  pendingModeration: 'Pendiente de revisión',
  ended: 'Finalizada',
};

/**
 * The three confirmDelete texts repeat those in the review table word for word, so a rewording has
 * to be made in both places to keep the prompts alike.
 */
export const reviewModal: Copy['reviewModal'] = {
  edit: 'Editar',
  delete: 'Eliminar',
  share: 'Compartir',
  report: 'Denunciar',
  reviewOf: 'Reseña de',
  generalPost: 'Publicación',
  salesPost: 'Anuncio',
  markAsSold: 'Marcar como vendido',
  markAsAvailable: 'Marcar como disponible',
  confirmDelete1: '¿Seguro?',
  confirmDeleteReview: 'Esta acción no se puede deshacer. ¿Eliminar la reseña?',
  confirmDeleteGeneralPost: 'Esta acción no se puede deshacer. ¿Eliminar la publicación?',
  endCampaign: 'Finalizar campaña',
  restartCampaign: 'Reanudar campaña',
};

/**
 * One discard question speaks of the whole post and the other only of its changes, so they are not
 * interchangeable.
 */
export const generalPost: Copy['generalPost'] = {
  shareSomethingText: 'Comparte algo con la comunidad',
  placeholderTextInput: '¿Qué quieres compartir?',
  discardPostTitle: '¿Descartar tu publicación?',
  discardPostChanges: '¿Descartar los cambios?',
  linkPreviewTitle: 'Vista previa del enlace',
};

export const updateToReview: Copy['updateToReview'] = {
  updateButton: 'ACTUALIZAR PARA RESEÑAR',
  title: '¡Estrenamos una nueva forma de reseñar!',
};

/**
 * The newline puts the warning that deletion is final on its own line below the question.
 */
export const comments: Copy['comments'] = {
  deleteComment: 'Eliminar comentario',
  areYouSureYouWantToDeleteThisComment: '¿Seguro que quieres eliminar este comentario?\nEsta acción no se puede deshacer.',
  deleted: 'Este comentario se eliminó',
};
