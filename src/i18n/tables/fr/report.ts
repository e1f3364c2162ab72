/*
 * Carries the French wording for reporting content, in the order a member meets it: report offers
 * the reasons, reportDetails asks a follow-up question, reportDone gives thanks. The first two are
 * linked by their keys alone: the kind of content, then the reason, lead from a label to its
 * question. Nothing in the code enforces that link between the two objects, so a renamed reason
 * has to be renamed in both.
 */
import type { Copy } from '../../copy';

/**
 * Reasons are grouped by the eight kinds of content that can be reported. generalPost and
 * salesPost have the same four reasons with the same wording, yet are separate entries because
 * their follow-up questions differ. subtitle covers generalPost and user only, so other kinds have
 * none to show. In title, {{type}} must include its determiner: 'cet avis' gives 'Pourquoi
 * signales-tu cet avis ?'.
 */
export const report: Copy['report'] = {
  subtitle: {
    generalPost: 'Le membre n’en saura rien',
    user: 'Le membre ne saura pas qui l’a signalé',
  },
  review: {
    notVegan: 'Pas vegan',
    incorrectName: 'Nom incorrect',
    inappropriateContent: 'Contenu inapproprié',
    others: 'Autre chose',
  },
  generalPost: {
    harassment: 'C’est du harcèlement',
    misleadingOrScam: 'Trompeur ou frauduleux',
    inappropriateContent: 'Contenu inapproprié',
    others: 'Autre chose',
  },
  salesPost: {
    harassment: 'C’est du harcèlement',
    misleadingOrScam: 'Trompeur ou frauduleux',
    inappropriateContent: 'Contenu inapproprié',
    others: 'Autre chose',
  },
  editRestaurant: {
    permanentlyClosed: 'Fermé définitivement',
    incorrectName: 'Nom incorrect',
    incorrectOpeningHours: 'Horaires incorrects',
    incorrectAddress: 'Adresse incorrecte',
    others: 'Autre chose',
  },
  dish: {
    notVegan: 'Pas vegan',
    notAvailable: 'Plus disponible',
    incorrectName: 'Nom incorrect',
    duplicateDish: 'Plat en double',
    others: 'Autre chose',
  },
  brand: {
    incorrectName: 'Nom incorrect',
    duplicateBrand: 'Marque en double',
    others: 'Autre chose',
  },
  product: {
    notVeganOrCrueltyFree: 'Pas vegan ou testé sur les animaux',
    incorrectName: 'Nom incorrect',
    duplicateProduct: 'Produit en double',
    incorrectBrand: 'Marque incorrecte',
    others: 'Autre chose',
  },
  user: {
    abusiveBehaviour: 'Comportement abusif',
    inappropriateContent: 'Contenu inapproprié',
    scam: 'Arnaque',
    others: 'Autre chose',
  },
  submitError: 'Oh non ! Ton signalement n’est pas parti. Réessaie.',
  title: 'Pourquoi signales-tu {{type}} ?',
  justBlock: 'Je veux juste ne plus voir les contenus de ce membre',
};

/**
 * A reason without an entry in questions has no follow-up, and the lookup gives undefined. For a
 * brand, incorrectName leads from 'Nom incorrect' to 'Quel est le bon nom ?', while duplicateBrand
 * leads nowhere. 'others' has a question in each of the eight kinds, since that label alone
 * doesn't say what is wrong. For a user it is the single question. Restaurants, dishes, brands and
 * products share the neutral word 'fiche' in theirs.
 */
export const reportDetails: Copy['reportDetails'] = {
  placeholder: 'Plus tu nous donnes de détails, mieux on peut t’aider.',
  questions: {
    review: {
      notVegan: 'Pourquoi n’est-ce pas vegan ?',
      incorrectName: 'Quel est le bon nom ?',
      others: 'Qu’est-ce qui ne va pas dans cet avis ?',
    },
    generalPost: {
      misleadingOrScam: 'Qu’est-ce qui est trompeur dans ce post ?',
      inappropriateContent: 'Qu’est-ce qui est inapproprié dans ce post ?',
      others: 'Qu’est-ce qui ne va pas dans ce post ?',
    },
    salesPost: {
      misleadingOrScam: 'Qu’est-ce qui est trompeur dans cette annonce ?',
      inappropriateContent: 'Qu’est-ce qui est inapproprié dans cette annonce ?',
      others: 'Qu’est-ce qui ne va pas dans cette annonce ?',
    },
    editRestaurant: {
      incorrectName: 'Quel est le bon nom ?',
      incorrectOpeningHours: 'Quels sont les bons horaires ?',
      incorrectAddress: 'Quelle est la bonne adresse ?',
      others: 'Qu’est-ce qui ne va pas dans cette fiche ?',
    },
    dish: {
      notVegan: 'Pourquoi n’est-ce pas vegan ?',
      incorrectName: 'Quel est le bon nom ?',
      others: 'Qu’est-ce qui ne va pas dans cette fiche ?',
    },
    brand: {
      incorrectName: 'Quel est le bon nom ?',
      others: 'Qu’est-ce qui ne va pas dans cette fiche ?',
    },
    product: {
      notVeganOrCrueltyFree: 'Qu’est-ce qui n’est pas vegan ou sans cruauté ?',
      incorrectName: 'Quel est le bon nom ?',
      incorrectBrand: 'Quelle est la bonne marque ?',
      others: 'Qu’est-ce qui ne va pas dans cette fiche ?',
    },
    user: {
      others: 'Pourquoi signales-tu ce membre ?',
    },
  },
  errors: {
    answer: 'Dis-nous ce qui ne va pas : on pourra régler le problème plus vite.',
  },
};

/**
 * userText replaces the general thanks when a member was reported and tells what may happen to the
 * account, so it must agree with how such reports are handled. Its two \n leave an empty-looking
 * line between the paragraphs.
 */
export const reportDone: Copy['reportDone'] = {
  title: 'Tu es une perle rare.',
  text: 'Grâce à des membres comme toi, zorvela s’améliore sans cesse. Merci de tes retours et de ton soutien.',
  userText: 'Grâce à des membres comme toi, zorvela s’améliore sans cesse. \n \n Si ce membre enfreint les conditions générales ou les règles de la communauté de zorvela, nous supprimerons ou bloquerons son compte.',
  done: 'Terminé',
};
