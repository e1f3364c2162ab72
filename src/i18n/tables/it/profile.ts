/*
 * Supplies the Italian wording for member profiles: followers, applause, suggested members, the
 * member's store, and blocking. Nearly everything is a constant string, but one store error builds
 * in the contact address from the app settings, which is why this table has an import besides the
 * Copy type. That settings object is unrelated to the settings texts that it.ts imports from its
 * own folder. Keys starting with viewer address members about their own profile, and those
 * starting with user describe someone else's.
 */
import { settings } from '@/app/settings';

import type { Copy } from '../../copy';

/**
 * alertMessage tells the member that the app will restart and the content will disappear, so it
 * has to be reworded if blocking ever works differently.
 */
export const blockMember: Copy['blockMember'] = {
  alertTitle: 'Vuoi bloccare questo membro?',
  alertMessage: "L'app si riavvierà e non vedrai più i suoi contenuti.",
  offerToBlockMember: 'Non vuoi più vedere i contenuti e i commenti di {{username}}?',
  blockMember: 'Blocca {{username}}',
};

/**
 * The empty states come in a viewer and a user version, because the advice differs: share more to
 * gain followers, or follow this member. viewerNoFollowing has no matching title, whereas
 * userNoFollowing does.
 */
export const followers: Copy['followers'] = {
  header: 'Follower',
  following: 'Seguiti',
  fetchingFollowing: 'Stiamo caricando i membri...',
  fetching: 'Stiamo caricando i follower...',
  viewerNoFollowersTitle: 'Racconta la tua avventura',
  viewerNoFollowers: 'Le belle storie piacciono a tutti! Più condividi, più persone ti seguiranno.',
  viewerNoFollowing: 'Segui i membri che ti ispirano e scopri che cosa condividono',
  userNoFollowersTitle: 'In compagnia è più bello',
  userNoFollowers: 'Segui questo membro e scopri subito le sue scelte vegane',
  userNoFollowingTitle: 'Non segue ancora nessuno',
  userNoFollowing: 'Qui trovi i membri che segue',
};

/**
 * Two headers share one loading text: headerFollowed is for people who follow a list, headerLiked
 * for those who applauded something.
 */
export const likedBy: Copy['likedBy'] = {
  fetching: 'Stiamo caricando i membri...',
  headerFollowed: 'Chi segue la lista',
  headerLiked: 'Chi ha applaudito',
};

/**
 * The type placeholder stands without an article, so plural nouns of either gender fit: "articoli"
 * gives "In arrivo: articoli che hai applaudito". The section labels are capitalised as headings,
 * so inserting one unchanged would put a capital in mid-sentence.
 */
export const likedItems: Copy['likedItems'] = {
  header: 'I tuoi applausi',
  liked: 'applauditi',
  sections: {
    reviews: 'Recensioni',
    articles: 'Articoli',
    collections: 'Liste',
  },
  noLikedTitle: 'Ti piace quello che vedi?',
  fetching: 'In arrivo: {{type}} che hai applaudito',
  noLiked: 'Ringrazia chi ti ha dato ispirazione: applaudi {{type}}!',
};

/**
 * "applaudite" is feminine to agree with "recensioni", where likedItems uses the masculine for
 * mixed content. That is why the word can't be shared between the two tables.
 */
export const likedReviews: Copy['likedReviews'] = {
  header: 'Recensioni applaudite',
  liked: 'applaudite',
  fetching: 'In arrivo: le recensioni che hai applaudito',
  noLiked: 'Qui trovi le recensioni che applaudi',
};

/**
 * The singular and plural titles are lower case and contain no number, leaving the count and the
 * choice of form to the caller. suggestedMembers is the capitalised version that stands alone.
 */
export const suggestedUsers: Copy['suggestedUsers'] = {
  titleSingular: 'membro consigliato',
  titlePlural: 'membri consigliati',
  in: 'in',
  seeAll: 'Vedi tutti',
  suggestedMembers: 'Membri consigliati',
};

/**
 * Both words carry no figure; "donati" is a masculine plural that agrees with an amount in
 * dollars.
 */
export const suggestedUserCard: Copy['suggestedUserCard'] = {
  followers: 'follower',
  donated: 'donati',
};

/**
 * The objects following, followingSingular, notFollowingTitles and notFollowing share the same
 * five keys, so a new kind of followed item needs an entry in each. The footer is a template
 * literal, evaluated once when this module loads: a contactEmail changed afterwards doesn't reach
 * the text. The required message puts the field name before a colon to avoid agreement in gender:
 * "Titolo" gives "Titolo: campo obbligatorio". The line break in storyPlaceholder separates the
 * invitation from the question. The referral tip states its 1 dollar amounts as fixed text, so
 * they must be edited if the offer changes.
 */
export const profile: Copy['profile'] = {
  viewerNoPostsTitle: 'Ancora nessun post',
  viewerNoPosts: 'Condividi qualcosa con la community!',
  createReview: 'Scrivi una recensione',
  createPost: 'Scrivi un post',
  viewerNoReviewsTitle: 'Fai la differenza oggi',
  viewerNoReviews: 'Ogni volta che provi qualcosa di vegano raccogli fondi per cause che contano',
  userNoPostsTitle: 'Ancora nessun post',
  userNoPosts: 'Qui trovi i post di questo membro',
  userNoReviewsTitle: 'In compagnia è più bello',
  userNoReviews: 'Segui questo membro e scopri subito le sue scelte vegane',
  following: {
    people: 'Membri',
    hashtags: 'Hashtag',
    brands: 'Marche',
    restaurants: 'Ristoranti',
    collections: 'Liste',
  },
  followingSingular: {
    people: 'Membro',
    hashtags: 'Hashtag',
    brands: 'Brand',
    restaurants: 'Ristorante',
    collections: 'Lista',
  },
  notFollowingTitles: {
    people: 'Lasciati ispirare',
    hashtags: 'Segui i tuoi interessi',
    brands: 'Resta al passo',
    restaurants: 'Scopri che si dice in giro',
    collections: 'Vai a colpo sicuro',
  },
  notFollowing: {
    people: 'Segui le persone che ti ispirano e il tuo feed si riempirà di belle idee ogni giorno!',
    hashtags: 'Segui gli hashtag che ti interessano e il tuo feed ti somiglierà sempre di più.',
    brands: 'Segui le tue marche per scoprire le novità e i prodotti che ancora non conosci!',
    restaurants: 'Segui i tuoi ristoranti preferiti e leggi che cosa ne pensano gli altri.',
    collections: 'Segui le liste per trovare i migliori piatti e prodotti consigliati dagli altri membri.',
  },
  editProfile: 'Modifica profilo',
  vouchers: 'Buoni',
  settings: 'Impostazioni',
  updateAvatar: 'Modifica foto',
  updateAvatarError: 'Non siamo riusciti ad aggiornare la tua foto. Riprova.',
  chooseNewPhoto: 'Scegli una nuova foto',
  setAvatar: 'Usa come foto del profilo',
  notFound: 'Membro non trovato',
  share: 'Condividi profilo',
  userReferralTip: 'Regala ai tuoi amici 1 dollaro da donare e ricevi 1 dollaro in zorvela Equity. Offriamo noi 🐣',
  viewerNoListingsTitle: 'Vendi i tuoi articoli sostenibili',
  viewerNoListings: 'Qui trovi quello che metti in vendita sul Marketplace',
  createListing: 'Crea il primo post di vendita',
  userNoListingsTitle: 'Ancora niente in vendita',
  userNoListings: 'Qui trovi i post di vendita di questo membro',
  store: {
    sustainabilityStoryTitle: 'Storia di sostenibilità',
    listingsGridTitle: 'In vendita',
    edit: {
      title: 'Modifica negozio',
      hint: 'Stai guardando il tuo negozio',
      storyTitle: 'La tua storia',
      storyPlaceholder: "Racconta la tua storia di sostenibilità!\nChe cosa fai per ridurre il tuo impatto sull'ambiente?",
      photoTitle: 'Le tue foto',
      error: {
        title: 'Non siamo riusciti ad aggiornare il tuo negozio',
        body: 'Riprova.',
        footer: `Se il problema continua, scrivici a ${settings.contactEmail}`,
      },
      inputs: {
        storeName: 'Nome del negozio',
        story: 'La tua storia, tra vendita e sostenibilità',
        storyHeadline: 'Titolo',
        required: '{{field}}: campo obbligatorio',
      },
    },
    imagesTitle: 'Foto',
    goToStore: 'Vai al negozio',
    noName: 'Il negozio di {{name}}',
    story: {
      hide: 'Nascondi',
      expand: 'Leggi tutta la storia',
    },
    addToStore: 'Aggiungi al negozio',
  },
};

/**
 * The close entry reads "Annulla", since leaving the sheet means taking none of the three actions.
 */
export const userBottomSheet: Copy['userBottomSheet'] = {
  share: 'Condividi questo profilo',
  report: 'Segnala questo membro',
  block: 'Blocca questo membro',
  close: 'Annulla',
};
