/*
 * Provides the Italian wording for a single dish, for lists of dishes and for the filters on those
 * lists.
 */
import type { Copy } from '../../copy';

/**
 * noDish means the dish could not be found, while notAvailable means it is known but no longer
 * offered.
 */
export const dish: Copy['dish'] = {
  description: 'Descrizione',
  allergens: 'Allergeni',
  ingredients: 'Ingredienti',
  noReviews: 'Questo piatto non ha ancora recensioni. Scrivi tu la prima!',
  noDish: 'Piatto non trovato',
  notAvailable: 'Questo piatto non è più disponibile',
  fetching: 'Il piatto sta arrivando...',
  seeAllLocations: 'Vedi tutte le sedi',
  multipleLocations: 'In più sedi',
  sponsored: 'Sponsorizzato',
};

/**
 * noFiltered blames the filters, so it fits only when some are set; noDishes covers an empty list
 * without them.
 */
export const dishes: Copy['dishes'] = {
  noDishes: 'Nessun piatto trovato',
  noFiltered: 'Nessun piatto corrisponde ai tuoi filtri',
};

/**
 * The sortDisplay keys contain spaces, hence the quotes, and must match the sort values exactly:
 * "best rated" gives "migliori".
 */
export const dishFilters: Copy['dishFilters'] = {
  sort: 'Ordina per',
  cuisines: 'Cucine',
  price: 'Prezzo',
  anyPrice: 'Qualsiasi prezzo',
  apply: 'Applica',
  loading: 'Caricamento...',
  allCuisines: 'Tutte le cucine',
  sortDisplay: {
    recent: 'recenti',
    'most reviewed': 'più recensiti',
    'best rated': 'migliori',
  },
  priceDisplay: {
    all: 'Tutti',
    '$': '$',
    '$$': '$$',
    '$$$': '$$$',
    '$$$$': '$$$$',
  },
};
