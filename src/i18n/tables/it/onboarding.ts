/*
 * Supplies the Italian wording for a newcomer's first steps: entering an invite code, choosing an
 * eating style, then picking interests and hashtags. It is static data that it.ts gathers into the
 * it object by export name.
 */
import type { Copy } from '../../copy';

/**
 * referredBy ends in "di" and is complete only when a name follows it.
 */
export const ambassadorAttribution: Copy['ambassadorAttribution'] = {
  header: 'Referral',
  apply: 'Applica',
  enterCode: 'Inserisci il codice invito di un ambassador',
  referredBy: 'Su invito di',
};

/**
 * The keys are English identity values, some with spaces or a slash, so they are quoted and must
 * not be translated. identitiesSubText explains five of the eight identities; vegan, vegan curious
 * and other have no entry, and looking them up there gives undefined.
 */
export const chooseIdentity: Copy['chooseIdentity'] = {
  title: 'Ciao',
  subtitle: 'Qual è il tuo stile a tavola?',
  continue: 'Continua',
  // Each describes the "stile a tavola", so that one form fits everybody.
  identities: {
    'vegan / plant-based': 'vegano / 100% vegetale',
    vegan: 'vegano',
    'vegan curious': 'curioso del vegano',
    vegetarian: 'vegetariano',
    flexitarian: 'flexitariano',
    pescatarian: 'pescetariano',
    omnivore: 'onnivoro',
    other: 'altro',
  },
  identitiesSubText: {
    'vegan / plant-based': 'Non consumi nulla che usi o sfrutti gli animali, o che derivi da loro',
    vegetarian: 'Non mangi carne, pollame, pesce né frutti di mare',
    flexitarian: "Mangi soprattutto vegetale e ogni tanto un po' di carne",
    pescatarian: 'Segui una dieta vegetariana, ma mangi pesce e frutti di mare',
    omnivore: 'Mangi sia vegetale sia carne',
  },
};

/**
 * The strong tags in the two headers mark the emphasised word, such as "tua", and must stay paired
 * when the sentence is reworded. Of the two selection steps only hashtags has a backButton text.
 * Each category wraps its label in an object, so the wording is read through text and not from the
 * category itself.
 */
export const onboarding: Copy['onboarding'] = {
  preSignup: {
    step1: {
      header: 'Scopri',
      subheader: 'Trova cibo vegano e prodotti sostenibili amati da persone come te.',
    },
    step2: {
      header: 'Impact',
      subheader: 'Le tue scelte ispirano gli altri e, con il programma di donazioni di zorvela, aiutano a cambiare il mondo.',
    },
    step3: {
      header: 'Community',
      subheader: 'Condividi le tue scoperte con chi ama gli animali e il pianeta quanto te.',
    },
    signUp: 'Iscriviti',
    haveAccount: 'Ho già un account',
    continue: 'Continua',
  },
  interests: {
    header: 'Per cominciare, rendi zorvela davvero <strong>tua</strong>',
    submitButton: 'Avanti',
    subHeader: 'Scegli i tuoi interessi',
  },
  hashtags: {
    header: 'Entra nelle <strong>conversazioni</strong> che ti stanno a cuore',
    submitButton: 'Tutto pronto!',
    backButton: 'Indietro',
    subHeader: 'Scegli gli argomenti da seguire',
  },
  categories: {
    plantBased: {
      text: 'Cibo a base vegetale',
    },
    sustainability: {
      text: 'Sostenibilità',
    },
    beauty: {
      text: 'Bellezza cruelty-free',
    },
    goingVegan: {
      text: 'Passare al vegano',
    },
    animalRescue: {
      text: 'Animali salvati',
    },
    recipes: {
      text: 'Ricette',
    },
  },
};
