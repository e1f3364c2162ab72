/*
 * Supplies the French text for a dish page, for empty dish lists and for the dish filters.
 */
import type { Copy } from '../../copy';

/**
 * noDish means the dish could not be found, while notAvailable means it is known but no longer on
 * the menu.
 */
export const dish: Copy['dish'] = {
  description: 'Description',
  allergens: 'Allergènes',
  ingredients: 'Ingrédients',
  noReviews: 'Ce plat n’a pas encore d’avis. À toi l’honneur !',
  noDish: 'Plat introuvable',
  notAvailable: 'Ce plat n’est plus à la carte',
  fetching: 'Chargement du plat…',
  seeAllLocations: 'Voir toutes les adresses',
  multipleLocations: 'Plusieurs adresses',
  sponsored: 'Sponsorisé',
};

/**
 * The second message blames the filters, so it fits only when some are applied.
 */
export const dishes: Copy['dishes'] = {
  noDishes: 'Aucun plat trouvé',
  noFiltered: 'Aucun plat ne correspond à tes filtres',
};

/**
 * The sortDisplay keys are sort values; two contain spaces, hence the quotes, and translating them
 * would break the lookup. anyPrice is a full phrase, while priceDisplay.all is the short form
 * beside the dollar signs.
 */
export const dishFilters: Copy['dishFilters'] = {
  sort: 'Trier par',
  cuisines: 'Cuisines',
  price: 'Prix',
  anyPrice: 'Tous les prix',
  apply: 'Appliquer',
  loading: 'Chargement…',
  allCuisines: 'Toutes les cuisines',
  sortDisplay: {
    recent: 'récents',
    'most reviewed': 'plus évalués',
    'best rated': 'mieux notés',
  },
  priceDisplay: {
    all: 'Tous',
    '$': '$',
    '$$': '$$',
    '$$$': '$$$',
    '$$$$': '$$$$',
  },
};
