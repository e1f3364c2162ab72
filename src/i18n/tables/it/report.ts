/*
 * Supplies the Italian wording for reporting content, in the order a member meets it: choose a
 * reason, answer a follow-up question, read the thanks. The reasons in report and the questions in
 * reportDetails are grouped under the same eight kinds of content and use the same reason keys, so
 * a key renamed in one has to be renamed in the other.
 */
import type { Copy } from '../../copy';

/**
 * Each group ends with others as the catch-all reason. The title gives no article before its type,
 * so the value must include one: "questo post" yields "Perché vuoi segnalare questo post?", while
 * "post" alone would read badly. subtitle covers only generalPost and user, so other kinds have no
 * such line to look up. generalPost and salesPost carry identical reasons; reword them together.
 */
export const report: Copy['report'] = {
  subtitle: {
    generalPost: 'Non lo diremo a chi ha scritto il post',
    user: 'Questo membro non saprà chi ha inviato la segnalazione',
  },
  review: {
    notVegan: 'Non è vegano',
    incorrectName: 'Nome sbagliato',
    inappropriateContent: 'Contenuto inappropriato',
    others: 'Altro',
  },
  generalPost: {
    harassment: 'È una molestia',
    misleadingOrScam: 'È ingannevole o una truffa',
    inappropriateContent: 'Contenuto inappropriato',
    others: 'Altro',
  },
  salesPost: {
    harassment: 'È una molestia',
    misleadingOrScam: 'È ingannevole o una truffa',
    inappropriateContent: 'Contenuto inappropriato',
    others: 'Altro',
  },
  editRestaurant: {
    permanentlyClosed: 'Chiuso definitivamente',
    incorrectName: 'Nome sbagliato',
    incorrectOpeningHours: 'Orari sbagliati',
    incorrectAddress: 'Indirizzo sbagliato',
    others: 'Altro',
  },
  dish: {
    notVegan: 'Non è vegano',
    notAvailable: 'Non è disponibile',
    incorrectName: 'Nome sbagliato',
    duplicateDish: 'Piatto doppio',
    others: 'Altro',
  },
  brand: {
    incorrectName: 'Nome sbagliato',
    duplicateBrand: 'Marca doppia',
    others: 'Altro',
  },
  product: {
    notVeganOrCrueltyFree: 'Non è vegano o cruelty-free',
    incorrectName: 'Nome sbagliato',
    duplicateProduct: 'Prodotto doppio',
    incorrectBrand: 'Marca sbagliata',
    others: 'Altro',
  },
  user: {
    abusiveBehaviour: 'Comportamento offensivo',
    inappropriateContent: 'Contenuto inappropriato',
    scam: 'Scam',
    others: 'Altro',
  },
  submitError: 'Oh no! Non siamo riusciti a inviare la segnalazione. Riprova.',
  title: 'Perché vuoi segnalare {{type}}?',
  justBlock: 'Non mostrarmi più i contenuti di questo membro',
};

/**
 * Only reasons that need more detail have a question here. The duplicate reasons, harassment and
 * permanentlyClosed, for example, have none, and for user only others does, so a lookup can give
 * undefined and must allow for it. Each group does have a question for others, since that reason
 * says nothing by itself. A new reason in report needs an entry here only if an answer is wanted.
 */
export const reportDetails: Copy['reportDetails'] = {
  placeholder: 'Più dettagli ci dai, meglio possiamo aiutarti.',
  questions: {
    review: {
      notVegan: 'Perché non è vegano?',
      incorrectName: 'Qual è il nome giusto?',
      others: 'Che cosa non va in questa recensione?',
    },
    generalPost: {
      misleadingOrScam: "Che cosa c'è di ingannevole in questo post?",
      inappropriateContent: "Che cosa c'è di inappropriato in questo post?",
      others: 'Che cosa non va in questo post?',
    },
    salesPost: {
      misleadingOrScam: "Che cosa c'è di ingannevole in questo post?",
      inappropriateContent: "Che cosa c'è di inappropriato in questo post?",
      others: 'Che cosa non va in questo post?',
    },
    editRestaurant: {
      incorrectName: 'Qual è il nome giusto?',
      incorrectOpeningHours: 'Quali sono gli orari giusti?',
      incorrectAddress: "Qual è l'indirizzo giusto?",
      others: 'Che cosa non va in questa scheda?',
    },
    dish: {
      notVegan: 'Perché non è vegano?',
      incorrectName: 'Qual è il nome giusto?',
      others: 'Che cosa non va in questa scheda?',
    },
    brand: {
      incorrectName: 'Qual è il nome giusto?',
      others: 'Che cosa non va in questa scheda?',
    },
    product: {
      notVeganOrCrueltyFree: 'Perché non è vegano o cruelty-free?',
      incorrectName: 'Qual è il nome giusto?',
      incorrectBrand: 'Qual è la marca giusta?',
      others: 'Che cosa non va in questa scheda?',
    },
    user: {
      others: 'Perché vuoi segnalare questo membro?',
    },
  },
  errors: {
    answer: 'Se ci dici che cosa non va, risolviamo prima.',
  },
};

/**
 * userText is the version for a reported member and adds what may happen to that person. Its two
 * line breaks leave a blank line between the thanks and that warning.
 */
export const reportDone: Copy['reportDone'] = {
  title: 'Ci vorrebbero più persone come te.',
  text: 'Grazie per la segnalazione e per il tuo sostegno: con membri come te, zorvela migliora ogni giorno.',
  userText: 'Grazie a membri come te, zorvela migliora ogni giorno. \n \n Se questo membro viola i Termini e condizioni o le linee guida della community di zorvela, lo rimuoveremo o lo bloccheremo.',
  done: 'Fatto',
};
