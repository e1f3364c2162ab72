/*
 * Holds the French wording for impact: collecting credit through reviews, giving it to partners,
 * the diary and the rewards shown after a review. The constants share no state and call nothing;
 * they are linked only by vocabulary, so a term changed in one object usually has to change in the
 * others. Amounts arrive through placeholders in some texts and are written out as fixed figures
 * in others. Several entries are sentence fragments whose spacing, case and final word depend on
 * what is placed beside them.
 */
import type { Copy } from '../../copy';

/**
 * Amount placeholders expect a bare number, because the text adds the currency sign after it, as
 * French does: 5 gives 'Donner 5 $'. communityGuideline starts with a space on purpose of joining:
 * subText ends in 'les' without one, so trimming it would glue the two together. In the diary
 * title {{date}} must bring its own article if it needs one: 'hier' and 'le 3 mai' both fit.
 * donatingToSingle names the partner while donatingToMultiple counts causes, so 5 and 3 give 'Tu
 * donnes 5 $US à 3 causes'. The region keys are lookup values; translate only the text on their
 * right.
 */
export const challenge: Copy['challenge'] = {
  challengeCard: {
    title: 'Challenge',
    donated: 'donnés',
    pendingApproval: 'en attente de validation',
    redeemNow: 'Donner {{amount}} $',
    moreReviews_one: 'avis de plus',
    moreReviews_others: 'avis de plus',
    moreReviews: 'commentaires de plus',
  },
  counter: {
    title: 'L’impact de la communauté',
    message: 'Donnés par les membres à des causes qui comptent, ou investis dans zorvela.',
  },
  howItWorks: {
    title: 'Comment faire bouger les choses',
    step1: 'Donne ton avis sur un plat vegan, ou sur un produit vegan et durable.',
    step2: 'Chaque avis permet de collecter de l’argent pour une bonne cause.',
    step3: 'Soutiens une cause à laquelle tu crois. Ou investis dans le programme de participation de la communauté zorvela.',
    subText: 'Veille à ce que tes avis respectent les',
    communityGuideline: ' règles de la communauté',
  },
  dailyReminder: {
    notificationTitle: 'Quel est ton impact du jour ?',
    notificationMessage: 'Chaque geste compte',
    getDailyReminder: 'Me le rappeler chaque jour',
  },
  diaryEntryModal: {
    onDay: 'le',
    edit: 'Modifier',
    save: 'Enregistrer',
    placeholder: 'Repense à ta journée…',
    private: 'Tes notes sont privées : personne d’autre ne les voit',
    closeAlert: {
      title: 'Abandonner tes modifications ?',
    },
    error: 'Ta note n’a pas pu être enregistrée. Réessaie.',
    title: 'Quel a été ton impact {{date}} ?',
  },
  impactDiary: {
    title: 'Quel est ton impact du jour ?',
  },
  partners: {
    title: 'Trouve ton impact',
    redemptionHistoryTitle: 'Ton impact',
    view: 'Voir',
    desc1: 'Nos associations partenaires protègent les animaux d’élevage, aident chacun à manger à sa faim et préservent la nature. Choisis la cause la plus chère à ton cœur et donne-lui un coup de pouce.',
    desc2: 'Avec le programme de participation de la communauté zorvela, les membres peuvent investir leurs crédits de don dans l’entreprise. Si zorvela entre un jour en bourse, ils recevront des actions pour ce montant.',
    desc3: 'Nous nous réservons le droit d’annuler les crédits de don obtenus de façon abusive.',
    submitting: 'Envoi…',
  },
  redemptionInfo: {
    give: 'Donner',
    subHeader: 'Les causes que nous soutenons',
    beingReviewed: 'Ton don est en cours de vérification',
    thanks: 'Merci !',
    confirm: 'Confirme ton don',
    errorHeader: 'Erreur',
    cancel: 'Annuler',
    yes: 'Oui',
    tryAgain: 'Réessayer',
    error: 'Ton don n’a pas pu être envoyé. Réessaie.',
    remainingToGive: 'Solde restant :',
    regions: {
      International: 'International',
      Africa: 'Afrique',
      'Asia Pacific': 'Asie-Pacifique',
      Europe: 'Europe',
      'Middle East': 'Moyen-Orient',
      'North America': 'Amérique du Nord',
      'South America': 'Amérique du Sud',
    },
    donatingToSingle: 'Tu donnes {{amount}} $US à {{partnerName}}',
    donatingToMultiple: 'Tu donnes {{amount}} $US à {{number}} causes',
    donationExceeded: 'Tu peux donner {{amount}} $ au maximum',
    discoverListings: {
      banner: 'Tu peux maintenant soutenir des associations sur Marketplace ! 100 % de ton don leur revient.',
      cta: 'Découvrir',
    },
  },
  redemptionHistory: {
    donationHistory: 'Historique des dons',
    donatedTitle: 'Dons versés',
    pendingTitle: 'En attente',
    thankYou: 'Merci de soutenir nos partenaires',
    subheader: 'Les montants sont en $US.',
    fetching: 'Chargement de tes dons…',
    noRedemptions: 'Tes dons apparaîtront ici',
    pending: 'Merci ! Ces montants iront aux partenaires que tu as choisis dès que tes avis seront validés.',
    userHeader: 'Les dons de {{username}}',
    fetchingUser: 'Chargement des dons de {{username}}',
    noUserRedemptions: 'Les dons de {{username}} apparaîtront ici',
  },
  givingProgress: {
    redeemNow: 'Donner',
    notCounted: 'Ton avis n’a pas de photo : il ne compte pas encore dans ta progression. Modifie-le pour en ajouter.',
    donateButton: 'Choisir une cause',
    amountToDonate: 'Tu as {{amount}} $US à donner',
  },
  reviewsNeeded: 'Plus que {{reviewsToGo}} !',
};

/**
 * moreDetails is in lower case, unlike moreWays, so it can follow other text on a line.
 */
export const giveToPartners: Copy['giveToPartners'] = {
  partnerDetails: {
    location: 'Lieu',
    description: 'Description',
    raised: 'Dons reçus',
    website: 'Site web',
  },
  partnerInfo: {
    moreDetails: 'en savoir plus',
    moreWays: 'D’autres façons de donner',
  },
};

/**
 * The reward message promises something still to come and states no amount, so it holds whatever
 * the reward turns out to be.
 */
export const impact: Copy['impact'] = {
  fetchError: 'Ton impact n’a pas pu être chargé. Réessaie.',
  youWillGetRewardSoon: {
    message: 'Merci pour ton avis ! Ta récompense arrive bientôt',
  },
  yourImpact: {
    zorvelaEquity: 'zorvela Equity',
    donated: 'Dons',
  },
};

export const reviewReward: Copy['reviewReward'] = {
  title: 'Génial, tu reçois <reward>{{rewardAmount}} $US</reward>',
  youGot: 'Tu reçois',
  forYourReview: 'pour ton avis',
  ofZorvelaEquity: 'de participation zorvela',
  learnMore: 'En savoir plus',
  toDonate: 'à donner à ton partenaire préféré !',
  didYouKnow: 'Le savais-tu ? Tu peux recevoir jusqu’à 2 $',
  howToCreateGreatReviews: 'Comment écrire de super avis',
  inviteAFriend: 'Inviter un proche',
  andIncreaseYourImpact: 'et augmente ton impact !',
  hereIsTheBreakdown: 'Voici le détail',
  zorvelaEquity: 'Participation zorvela',
  impactCredit: 'Crédit d’impact',
  increaseYourImpactWhenYou: 'Augmente ton impact :',
  guideToGoodReviews: 'Reçois jusqu’à 2 $US grâce à notre guide des bons avis',
  giveNow: 'Donner maintenant',
  increaseYourImpact: 'Augmente ton impact',
  carbonFootprint: 'Tu as évité {{carbonFootprintSaved}} de CO₂e !',
  carbonFootprintSaved: '{{carbonFootprintSaved}} de CO₂ en moins',
  carbonFootprintExplanation: 'Estimation du CO₂ évité en choisissant ce produit plutôt qu’un équivalent non vegan',
};

/**
 * beforeVariableRewards states a fixed 1 $US and has no placeholder, so it suits only reviews that
 * received exactly that sum.
 */
export const impactStatus: Copy['impactStatus'] = {
  seeImpact: 'Voir l’impact',
  pendingImpact: 'Impact en attente',
  ineligibleForImpact: 'Non éligible à l’impact',
  beforeVariableRewards: 'Impact : 1 $US reçu',
};
