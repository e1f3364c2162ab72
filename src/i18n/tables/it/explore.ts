/*
 * Supplies the Italian wording for discovering content: articles, the explore page, search and
 * hashtag pages. Section names are mostly looked up by key, but the filter names in explore are
 * plain arrays read by position. Collections are called "liste" and users "membri" throughout, so
 * the on-screen words differ from the key names.
 */
import type { Copy } from '../../copy';

/**
 * sections maps each article topic to its display name, with all as the entry that applies no
 * topic.
 */
export const article: Copy['article'] = {
  comments: 'Commenti',
  addComment: 'Aggiungi un commento...',
  noResponse: 'Scrivi tu la prima risposta!',
  noArticle: 'Articolo non trovato',
  sections: {
    all: 'tutti',
    recipes: 'ricette',
    destinations: 'destinazioni',
    colleges: 'università',
    lifestyle: 'lifestyle',
    health: 'salute',
    innovation: 'innovazione',
  },
};

/**
 * The lists under filters have no keys, so their order has to agree with whatever reads them. It
 * also differs from article.sections: "salute" comes third here but after colleges and lifestyle
 * there, so an index from one must not be used on the other. The exchange of one review for one
 * dollar is fixed text in donationTitle.
 */
export const explore: Copy['explore'] = {
  search: 'Cerca',
  sections: {
    nearYou: 'Vicino a te',
    inYourCity: 'Nella tua città',
    donations: 'Donazioni',
    articles: 'Articoli',
    brands: 'Marche',
    recipes: 'Ricette',
    lists: 'Liste',
  },
  donationTitle: '1 recensione = 1 dollaro donato',
  donationSubtitle: 'Ogni recensione raccoglie fondi per una causa che ti sta a cuore',
  donationButton: 'Scrivi una recensione',
  viewAll: 'Vedi tutto',
  viewMap: 'Vedi mappa',
  help: 'Aiuta la community a scoprire opzioni vegane',
  addReview: 'Aggiungi una recensione',
  chooseCategory: 'Scegli una categoria',
  filters: {
    dishes: ['vuoto'],
    products: ['food', 'salute e bellezza', 'abbigliamento'],
    articles: ['ricette', 'destinazioni', 'salute', 'università', 'stile di vita', 'innovazione'],
  },
  badgeTitle: 'Novità',
};

/**
 * searchFor, searchPlaceholders and sections use the same five keys, so a new kind of result needs
 * an entry in each. The location messages put {{country}} first, followed by a colon, because
 * Italian prepositions vary with the country name and a fixed "in" would not suit them all.
 * locationQueryTitle also needs the query, which it shows in quotation marks.
 */
export const search: Copy['search'] = {
  header: 'Cerca',
  noResults: {
    noResults: 'Nessun risultato',
    locationCta: 'Cerca ovunque',
    locationTitle: '{{country}}: non hai trovato quello che cerchi?',
    locationQueryTitle: '{{country}}: nessun risultato per «{{query}}»',
  },
  homeNoResults: 'Nessun risultato',
  searchFor: {
    products: 'Cerca prodotti',
    articles: 'Cerca articoli',
    collections: 'Cerca liste',
    users: 'Cerca membri',
    hashtags: 'Cerca hashtag',
  },
  searchPlaceholders: {
    products: 'Prodotti',
    articles: 'Articoli',
    collections: 'Liste',
    users: 'Membri',
    hashtags: 'Hashtag',
  },
  showingResultsFor: 'Risultati per',
  searchingFor: 'Stiamo cercando',
  fetchingMore: 'Altri risultati in arrivo...',
  findMore: 'Trova altri risultati',
  recentSearches: 'Ricerche recenti',
  noRecentSearches: 'Nessuna ricerca recente',
  sections: {
    products: 'Prodotti',
    articles: 'Articoli',
    collections: 'Liste',
    users: 'Membri',
    hashtags: 'Hashtag',
  },
  filters: {
    header: 'Filtri',
    sort: 'Ordina per',
    loading: 'Caricamento...',
    reset: 'Azzera',
    apply: 'Applica',
    noResults: 'Nessun risultato',
    popularity: 'Popolarità',
    distance: 'Distanza',
    within: 'Entro',
    nearest: 'più vicini',
    popular: 'popolari',
    sortDisplay: {
      'best rated': 'migliori',
      'most reviewed': 'più recensiti',
    },
    brandCategory: 'Categoria della marca',
    category: 'Categoria',
    subcategory: 'Sottocategoria',
    anyCategory: 'Qualsiasi categoria',
  },
  seeAll: 'Vedi tutto',
};

/**
 * noReviews and writeOne belong together, the first stating that the page is empty and the second
 * inviting a first review.
 */
export const tags: Copy['tags'] = {
  noReviews: 'Non ci sono recensioni con questo hashtag',
  writeOne: 'Scrivi tu la prima!',
  sections: {
    recent: 'recenti',
    popular: 'popolari',
  },
};
