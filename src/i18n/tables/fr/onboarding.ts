/*
 * Gives the French wording for a newcomer's first screens: an invitation code, the choice of
 * eating habits, the introduction, then interests and hashtags to follow. The order of screens is
 * decided elsewhere; here step1 to step3 are just keys. Texts are constants without placeholders,
 * though two headers carry strong tags that the displaying code must interpret.
 */
import type { Copy } from '../../copy';

export const ambassadorAttribution: Copy['ambassadorAttribution'] = {
  header: 'Invitation',
  apply: 'Appliquer',
  enterCode: 'Saisis le code d’invitation d’un ambassadeur',
  referredBy: 'Sur invitation de',
};

/**
 * subtitle ends in an ellipsis that the chosen identity completes: 'Tu manges plutôt… végétarien'.
 * identities has eight keys but identitiesSubText only five: 'vegan', 'vegan curious' and 'other'
 * have no explanation, so looking one up gives undefined and the reader of this table must allow
 * for that. The keys are matched as strings, including the spaces around the slash in 'vegan /
 * plant-based'.
 */
export const chooseIdentity: Copy['chooseIdentity'] = {
  title: 'Bienvenue',
  subtitle: 'Tu manges plutôt…',
  continue: 'Continuer',
  identities: {
    'vegan / plant-based': 'vegan / végétal',
    vegan: 'vegan',
    'vegan curious': 'vegan par curiosité',
    vegetarian: 'végétarien',
    flexitarian: 'flexitarien',
    pescatarian: 'pescétarien',
    omnivore: 'omnivore',
    other: 'autre',
  },
  identitiesSubText: {
    'vegan / plant-based': 'Tu ne consommes rien qui vienne des animaux ou qui les exploite',
    vegetarian: 'Tu ne manges ni viande, ni volaille, ni produits de la mer',
    flexitarian: 'Tu manges surtout végétal, avec un peu de viande à l’occasion',
    pescatarian: 'Tu manges végétarien, avec du poisson et des fruits de mer',
    omnivore: 'Tu manges du végétal et de la viande',
  },
};

/**
 * The strong tags mark the words to stress, and they may move within the sentence as long as they
 * stay paired. Each category wraps its label in an object with a text field, so a label is read as
 * categories.beauty.text.
 */
export const onboarding: Copy['onboarding'] = {
  preSignup: {
    step1: {
      header: 'Découvre',
      subheader: 'Trouve la cuisine vegan et les produits durables qu’adorent des gens comme toi.',
    },
    step2: {
      header: 'Agis',
      subheader: 'Tes choix en inspirent d’autres et, avec le programme de dons de zorvela, ils changent le monde.',
    },
    step3: {
      header: 'Partage',
      subheader: 'Raconte tes trouvailles à des gens qui aiment les animaux et la planète autant que toi.',
    },
    signUp: 'S’inscrire',
    haveAccount: 'J’ai déjà un compte',
    continue: 'Continuer',
  },
  interests: {
    header: 'Pour commencer, un zorvela qui <strong>te ressemble</strong>',
    submitButton: 'Suivant',
    subHeader: 'Choisis ce qui t’intéresse',
  },
  hashtags: {
    header: 'Rejoins les <strong>conversations</strong> qui te tiennent à cœur',
    submitButton: 'C’est parti !',
    backButton: 'Retour',
    subHeader: 'Choisis des sujets à suivre',
  },
  categories: {
    plantBased: {
      text: 'Cuisine végétale',
    },
    sustainability: {
      text: 'Durabilité',
    },
    beauty: {
      text: 'Beauté sans cruauté',
    },
    goingVegan: {
      text: 'Devenir vegan',
    },
    animalRescue: {
      text: 'Sauvetage d’animaux',
    },
    recipes: {
      text: 'Recettes',
    },
  },
};
