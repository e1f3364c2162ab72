/*
 * Provides the Spanish texts for reporting content or a member, in three stages: the reasons to
 * choose from, a follow-up question about the chosen reason, and the closing thanks. The first two
 * stages are linked by their keys, since reportDetails.questions uses the same names for the kinds
 * of content and for the reasons as report does. Renaming a key in one without the other breaks
 * that link.
 */
import type { Copy } from '../../copy';

/**
 * Each group of reasons ends with others, the choice for whatever the list does not cover. The
 * value for type in title must bring its own determiner: "este plato" gives "¿Qué problema hay con
 * este plato?". subtitle covers only generalPost and user, so the other kinds have no text there.
 */
export const report: Copy['report'] = {
  subtitle: {
    generalPost: 'El miembro no recibirá ningún aviso',
    user: 'El miembro no sabrá quién envió la denuncia',
  },
  review: {
    notVegan: 'No es vegano',
    incorrectName: 'Nombre incorrecto',
    inappropriateContent: 'Contenido inapropiado',
    others: 'Otro motivo',
  },
  generalPost: {
    harassment: 'Es acoso',
    misleadingOrScam: 'Es engañoso o una estafa',
    inappropriateContent: 'Contenido inapropiado',
    others: 'Otro motivo',
  },
  salesPost: {
    harassment: 'Es acoso',
    misleadingOrScam: 'Es engañoso o una estafa',
    inappropriateContent: 'Contenido inapropiado',
    others: 'Otro motivo',
  },
  editRestaurant: {
    permanentlyClosed: 'Cerrado definitivamente',
    incorrectName: 'Nombre incorrecto',
    incorrectOpeningHours: 'Horario incorrecto',
    incorrectAddress: 'Dirección incorrecta',
    others: 'Otro motivo',
  },
  dish: {
    notVegan: 'No es vegano',
    notAvailable: 'No está disponible',
    incorrectName: 'Nombre incorrecto',
    duplicateDish: 'Plato duplicado',
    others: 'Otro motivo',
  },
  brand: {
    incorrectName: 'Nombre incorrecto',
    duplicateBrand: 'Marca duplicada',
    others: 'Otro motivo',
  },
  product: {
    notVeganOrCrueltyFree: 'No es vegano o implica crueldad animal',
    incorrectName: 'Nombre incorrecto',
    duplicateProduct: 'Producto duplicado',
    incorrectBrand: 'Marca incorrecta',
    others: 'Otro motivo',
  },
  user: {
    abusiveBehaviour: 'Comportamiento abusivo',
    inappropriateContent: 'Contenido inapropiado',
    scam: 'Estafa',
    others: 'Otro motivo',
  },
  submitError: '¡Uy! No pudimos enviar tu denuncia. Inténtalo de nuevo.',
  title: '¿Qué problema hay con {{type}}?',
  justBlock: 'Solo quiero dejar de ver el contenido de este miembro',
};

/**
 * Not every reason has a question. dish.duplicateDish and generalPost.harassment, for example,
 * exist in report but not here, and user has only others, so a lookup by kind and reason must
 * allow for undefined. others is present for each kind, as its reason says nothing specific by
 * itself. The same question may be phrased per kind: misleadingOrScam asks about "esta
 * publicación" in generalPost and "este anuncio" in salesPost.
 */
export const reportDetails: Copy['reportDetails'] = {
  placeholder: 'Cuantos más detalles nos des, mejor podremos ayudar.',
  questions: {
    review: {
      notVegan: '¿Por qué no es vegano?',
      incorrectName: '¿Cuál es el nombre correcto?',
      others: '¿Qué problema hay con esta reseña?',
    },
    generalPost: {
      misleadingOrScam: '¿Qué tiene de engañoso esta publicación?',
      inappropriateContent: '¿Qué tiene de inapropiado esta publicación?',
      others: '¿Qué problema hay con esta publicación?',
    },
    salesPost: {
      misleadingOrScam: '¿Qué tiene de engañoso este anuncio?',
      inappropriateContent: '¿Qué tiene de inapropiado este anuncio?',
      others: '¿Qué problema hay con este anuncio?',
    },
    editRestaurant: {
      incorrectName: '¿Cuál es el nombre correcto?',
      incorrectOpeningHours: '¿Cuál es el horario correcto?',
      incorrectAddress: '¿Cuál es la dirección correcta?',
      others: '¿Qué problema hay con esta ficha?',
    },
    dish: {
      notVegan: '¿Por qué no es vegano?',
      incorrectName: '¿Cuál es el nombre correcto?',
      others: '¿Qué problema hay con esta ficha?',
    },
    brand: {
      incorrectName: '¿Cuál es el nombre correcto?',
      others: '¿Qué problema hay con esta ficha?',
    },
    product: {
      notVeganOrCrueltyFree: '¿Por qué no es vegano o implica crueldad animal?',
      incorrectName: '¿Cuál es el nombre correcto?',
      incorrectBrand: '¿Cuál es la marca correcta?',
      others: '¿Qué problema hay con esta ficha?',
    },
    user: {
      others: '¿Por qué quieres denunciar a este miembro?',
    },
  },
  errors: {
    answer: 'Cuéntanos qué ocurre y podremos resolverlo antes.',
  },
};

/**
 * userText opens with the same sentence as text, then explains what happens to an account that
 * breaks the rules; reword the shared sentence in both. Its two \n characters leave a blank line
 * between the paragraphs.
 */
export const reportDone: Copy['reportDone'] = {
  title: 'Vales oro.',
  text: 'Miembros como tú nos ayudan a mejorar zorvela cada día. Gracias por tu opinión y tu apoyo.',
  userText: 'Miembros como tú nos ayudan a mejorar zorvela cada día. \n \n Si este miembro incumple los Términos y condiciones o las Normas de la comunidad de zorvela, eliminaremos o bloquearemos su cuenta.',
  done: 'Listo',
};
