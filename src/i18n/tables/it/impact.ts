/*
 * Supplies the Italian wording for giving and impact: the challenge screens, the donation flow,
 * partner details and the reward shown after a review. There is no logic here; it.ts imports these
 * constants and places them under the same names in the it object, so an export renamed here
 * breaks that import. Typing each constant by its key in Copy lets the compiler compare the
 * literal with the shared shape. Names in double braces are placeholders and must stay exactly as
 * spelled, while the words around them may move. Sentences with an apostrophe use double quotes so
 * that it needs no escape.
 */
import type { Copy } from '../../copy';

/**
 * The dollar sign in front of the double braces is plain text, because these are quoted strings
 * and not template literals: an amount of 5 turns redeemNow into "Dona $5". In howItWorks, subText
 * and communityGuideline form one sentence, and the space that opens the second keeps "le" and
 * "linee" apart. The diary title has no preposition before its date, so the value must bring one
 * where needed: "oggi" works alone, "5 maggio" needs the "il" held in onDay. Region keys are
 * English lookup values, so translate only their right-hand side. In redemptionHistory, texts with
 * username speak about another member, the rest address the reader.
 */
export const challenge: Copy['challenge'] = {
  challengeCard: {
    title: 'Challenge',
    donated: 'donati',
    pendingApproval: 'in attesa di approvazione',
    redeemNow: 'Dona ${{amount}}',
    moreReviews_one: 'altra recensione',
    moreReviews_others: 'altre recensioni',
    moreReviews: 'altri commenti',
  },
  counter: {
    title: 'Impatto della community',
    message: 'Donati dai membri a cause che contano o investiti in zorvela.',
  },
  howItWorks: {
    title: 'Come fare la differenza',
    step1: 'Recensisci un piatto vegano o un prodotto vegano e sostenibile.',
    step2: 'Ogni recensione raccoglie fondi per fare del bene.',
    step3: 'Sostieni una causa in cui credi. Oppure investi nel programma di partecipazione della community di zorvela.',
    subText: 'Quando recensisci, segui le',
    communityGuideline: ' linee guida della community',
  },
  dailyReminder: {
    notificationTitle: 'Oggi hai fatto la differenza?',
    notificationMessage: 'Ogni scelta consapevole conta',
    getDailyReminder: 'Ricordamelo ogni giorno',
  },
  diaryEntryModal: {
    onDay: 'il',
    edit: 'Modifica',
    save: 'Salva',
    placeholder: 'Ripensa alla tua giornata…',
    private: 'Le tue note sono private: le vedi solo tu',
    closeAlert: {
      title: 'Vuoi scartare le modifiche?',
    },
    error: 'Non siamo riusciti a salvare la nota. Riprova.',
    title: 'Come hai fatto la differenza {{date}}?',
  },
  impactDiary: {
    title: 'Oggi hai fatto la differenza?',
  },
  partners: {
    title: 'Scegli a chi fare del bene',
    redemptionHistoryTitle: 'Il tuo impatto',
    view: 'Vedi',
    desc1: 'I nostri partner non profit proteggono gli animali da allevamento, si battono perché il cibo non manchi a nessuno e tutelano la natura. Scegli la causa che ti sta più a cuore e dalle una mano.',
    desc2: "Con il programma di partecipazione della community di zorvela, i membri possono investire nella società i propri crediti d'impatto. Se un giorno zorvela si quotasse in borsa, riceverebbero azioni per lo stesso valore.",
    desc3: "Ci riserviamo il diritto di annullare i crediti d'impatto ottenuti con abusi di qualsiasi tipo.",
    submitting: 'Invio in corso...',
  },
  redemptionInfo: {
    give: 'Dona',
    subHeader: 'Le cause che sosteniamo',
    beingReviewed: 'Stiamo controllando la tua donazione',
    thanks: 'Grazie!',
    confirm: 'Conferma la donazione',
    errorHeader: 'Errore',
    cancel: 'Annulla',
    yes: 'Sì',
    tryAgain: 'Riprova',
    error: 'Non siamo riusciti a inviare la tua donazione. Riprova.',
    remainingToGive: 'Ti restano da donare:',
    regions: {
      International: 'Internazionale',
      Africa: 'Africa',
      'Asia Pacific': 'Asia e Pacifico',
      Europe: 'Europa',
      'Middle East': 'Medio Oriente',
      'North America': 'Nord America',
      'South America': 'Sud America',
    },
    donatingToSingle: 'Stai donando US${{amount}} a {{partnerName}}',
    donatingToMultiple: 'Stai donando US${{amount}} a {{number}} partner',
    donationExceeded: 'Puoi donare al massimo ${{amount}}',
    discoverListings: {
      banner: 'Ora puoi sostenere le organizzazioni non profit anche sul Marketplace! Il 100% di quello che doni va a loro.',
      cta: 'Scopri',
    },
  },
  redemptionHistory: {
    donationHistory: 'Le tue donazioni',
    donatedTitle: 'Donati',
    pendingTitle: 'In attesa',
    thankYou: 'Grazie per il tuo sostegno ai nostri partner',
    subheader: 'Gli importi sono in dollari USA.',
    fetching: 'Stiamo controllando le tue donazioni...',
    noRedemptions: 'Qui trovi le donazioni che farai',
    pending: 'Grazie! Questi importi andranno ai partner che hai scelto appena le tue recensioni saranno approvate.',
    userHeader: 'Le donazioni di {{username}}',
    fetchingUser: 'Stiamo controllando le donazioni di {{username}}',
    noUserRedemptions: 'Qui trovi le donazioni di {{username}}',
  },
  givingProgress: {
    redeemNow: 'Dona ora',
    notCounted: 'La tua recensione non ha foto, quindi non conta per i tuoi progressi. Modifica il post per aggiungerne.',
    donateButton: 'Scegli una causa',
    amountToDonate: 'Hai US${{amount}} da donare',
  },
  reviewsNeeded: 'Ancora {{reviewsToGo}} e ci sei!',
};

/**
 * The partnerDetails entries are bare labels with no value or colon of their own. moreDetails
 * starts in lower case, unlike moreWays, so it reads as part of a running line.
 */
export const giveToPartners: Copy['giveToPartners'] = {
  partnerDetails: {
    location: 'Sede',
    description: 'Descrizione',
    raised: 'Raccolti',
    website: 'Sito web',
  },
  partnerInfo: {
    moreDetails: 'più dettagli',
    moreWays: 'Altri modi per donare',
  },
};

/**
 * "zorvela Equity" is left untranslated as a product name and appears again in reviewReward; keep
 * the two spelled alike.
 */
export const impact: Copy['impact'] = {
  fetchError: 'Non siamo riusciti a caricare il tuo impatto. Riprova.',
  youWillGetRewardSoon: {
    message: 'Grazie per la recensione! Il tuo premio arriverà presto',
  },
  yourImpact: {
    zorvelaEquity: 'zorvela Equity',
    donated: 'Hai donato',
  },
};

/**
 * The reward tags in the title mark the part that is to be rendered differently, so a reworded
 * title must keep the opening and closing tag around the amount: 2 gives "US$2" between them. The
 * ceiling of 2 dollars is fixed text in both didYouKnow and guideToGoodReviews, and a new limit
 * means editing both. The carbon texts add no unit of weight, so the value must carry it: "1,2 kg"
 * gives "1,2 kg in meno". The name carbonFootprintSaved serves both as a key and as the
 * placeholder.
 */
export const reviewReward: Copy['reviewReward'] = {
  title: 'Fantastico, hai ricevuto <reward>US${{rewardAmount}}</reward>',
  youGot: 'Hai ricevuto',
  forYourReview: 'per la tua recensione',
  ofZorvelaEquity: 'di zorvela Equity',
  learnMore: 'Scopri di più',
  toDonate: 'da donare al tuo partner preferito!',
  didYouKnow: 'Lo sapevi che puoi ricevere fino a 2 dollari?',
  howToCreateGreatReviews: 'Come scrivere ottime recensioni',
  inviteAFriend: 'Invita un amico',
  andIncreaseYourImpact: 'e aumenta il tuo impatto!',
  hereIsTheBreakdown: 'Ecco come sono suddivisi',
  zorvelaEquity: 'zorvela Equity',
  impactCredit: "Credito d'impatto",
  increaseYourImpactWhenYou: 'Aumenta il tuo impatto quando',
  guideToGoodReviews: 'Ricevi fino a US$2 con la nostra guida alle buone recensioni',
  giveNow: 'Dona ora',
  increaseYourImpact: 'Aumenta il tuo impatto',
  carbonFootprint: '{{carbonFootprintSaved}} di CO₂e in meno grazie a te!',
  carbonFootprintSaved: '{{carbonFootprintSaved}} in meno',
  carbonFootprintExplanation: "Stima della CO₂ risparmiata scegliendo questo prodotto al posto di un'alternativa non vegana",
};

/**
 * The US$1 in beforeVariableRewards is a fixed amount and not a placeholder, so this text fits
 * only reviews that earned exactly that.
 */
export const impactStatus: Copy['impactStatus'] = {
  seeImpact: "Vedi l'impatto",
  pendingImpact: 'Impatto in attesa',
  ineligibleForImpact: 'Non genera impatto',
  beforeVariableRewards: 'Impatto: hai ricevuto US$1',
};
