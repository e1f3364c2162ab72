/*
 * Supplies the Italian wording for brand and product pages, their filters, and the places that
 * sell a product. The constants hold only text and reach the program through it.ts, which lists
 * them by name.
 */
import type { Copy } from '../../copy';

/**
 * Category and sort keys are English values used for lookup; those with spaces need quotes here
 * and bracket access when read. The three sort labels are repeated in productFilters.sortDisplay,
 * so change both places together.
 */
export const brand: Copy['brand'] = {
  fetching: 'Stiamo caricando la marca...',
  notFound: 'Marca non trovata',
  noProducts: 'Non ci sono ancora prodotti. Recensisci tu il primo!',
  categories: {
    food: 'cibo',
    'health and beauty': 'salute e bellezza',
    apparel: 'abbigliamento',
  },
  sort: {
    'most reviewed': 'più recensiti',
    'best rated': 'migliori',
    recent: 'recenti',
  },
};

/**
 * Placeholders sit inside complete phrases: a km of 3 gives "a 3 km da te", so the value must be
 * the bare number without its unit. The wording in retailers has its own loading and empty texts,
 * separate from fetching and noProduct, because the list of shops can be pending or empty while
 * the product itself is shown.
 */
export const product: Copy['product'] = {
  fetching: 'Stiamo caricando il prodotto...',
  noProduct: 'Prodotto non trovato',
  description: 'Descrizione',
  allergens: 'Allergeni',
  ingredients: 'Ingredienti',
  moreFromBrand: 'Altro da questa marca',
  seeAll: 'Vedi tutto',
  mightAlsoLike: 'Potrebbe piacerti anche',
  noReviews: 'Questo prodotto non ha ancora recensioni. Scrivi tu la prima!',
  new: 'Nuovo',
  sponsored: 'Sponsorizzato',
  offers: 'Offerte',
  buyFromBrand: 'Compra sul sito ufficiale',
  retailers: {
    whereToBuy: 'Dove comprarlo',
    suggestedByMembers: 'Consigli dei membri',
    otherBuyingOptions: 'Altri posti dove comprarlo',
    disclaimer: 'Queste informazioni arrivano dalla community: non è detto che il prodotto sia ancora disponibile in questi negozi.',
    inStore: 'In-store',
    loading: 'Stiamo cercando i negozi',
    noResults: 'Nessun risultato',
  },
  availableAt: 'Disponibile da {{name}}',
  kmAway: 'a {{km}} km da te',
  seeAllRetailers: 'Vedi tutti i rivenditori',
  loadMoreReviews: 'Carica altre recensioni',
  byBrand: 'di {{name}}',
};

/**
 * noMatch tells the member to pick from the list, while noResults only reports that nothing was
 * found.
 */
export const products: Copy['products'] = {
  categories: {
    noMatch: "Nessuna categoria corrisponde. Scegline una dall'elenco",
    noResults: 'Nessuna categoria trovata',
  },
  subcategories: {
    noMatch: "Nessuna sottocategoria corrisponde. Scegline una dall'elenco",
    noResults: 'Nessuna sottocategoria trovata',
  },
};

/**
 * sortDisplay has the same keys and labels as brand.sort, only in another order.
 */
export const productFilters: Copy['productFilters'] = {
  header: 'Filtri',
  allCategories: 'Tutte le categorie',
  loading: 'Caricamento...',
  brandCat: 'Categoria della marca',
  category: 'Categoria',
  subcat: 'Sottocategoria',
  apply: 'Applica',
  sortDisplay: {
    recent: 'recenti',
    'most reviewed': 'più recensiti',
    'best rated': 'migliori',
  },
};

/**
 * The "questo" forms refer to the item on view, the "un" forms to one still to be chosen.
 */
export const rdbp: Copy['rdbp'] = {
  reviewThisProduct: 'Recensisci questo prodotto',
  reviewThisDish: 'Recensisci questo piatto',
  reviewAProduct: 'Recensisci un prodotto',
  reviewADish: 'Recensisci un piatto',
};

/**
 * Both are short link labels without a shop name.
 */
export const retailer: Copy['retailer'] = {
  website: 'Sito web',
  directions: 'Indicazioni',
};

/**
 * The preposition is left out, so a name is appended directly after "comprare".
 */
export const whereToBuy: Copy['whereToBuy'] = {
  title: 'Dove comprare {{name}}',
};
