/*
 * Provides the French wording for brands, products, their filters and the places that sell them.
 * The objects don't refer to one another, so labels they have in common, such as the sort orders,
 * are repeated and must be kept in step by hand. {{name}} and {{km}} are filled in by the code
 * that reads the text.
 */
import type { Copy } from '../../copy';

/**
 * The sort labels are the same three as in productFilters.sortDisplay, in another order;
 * search.filters.sortDisplay has the same wording but no 'recent'.
 */
export const brand: Copy['brand'] = {
  fetching: 'Chargement de la marque…',
  notFound: 'Marque introuvable',
  noProducts: 'Pas encore de produits ici. Donne le premier avis !',
  categories: {
    food: 'alimentation',
    'health and beauty': 'santé et beauté',
    apparel: 'vêtements',
  },
  sort: {
    'most reviewed': 'plus évalués',
    'best rated': 'mieux notés',
    recent: 'récents',
  },
};

/**
 * availableAt, kmAway and byBrand are complete only once filled: km 3 gives 'à 3 km'. The unit is
 * part of the text, so the distance must already be in kilometres and come without one.
 */
export const product: Copy['product'] = {
  fetching: 'Chargement du produit…',
  noProduct: 'Produit introuvable',
  description: 'Description',
  allergens: 'Allergènes',
  ingredients: 'Ingrédients',
  moreFromBrand: 'De la même marque',
  seeAll: 'Tout voir',
  mightAlsoLike: 'Ça pourrait aussi te plaire',
  noReviews: 'Ce produit n’a pas encore d’avis. À toi l’honneur !',
  new: 'Nouveau',
  sponsored: 'Sponsorisé',
  offers: 'Offres',
  buyFromBrand: 'Acheter chez la marque',
  retailers: {
    whereToBuy: 'Où l’acheter',
    suggestedByMembers: 'Suggestions des membres',
    otherBuyingOptions: 'Autres points de vente',
    disclaimer: 'Ces informations viennent de la communauté : il se peut que le produit ne soit plus vendu dans ces magasins.',
    inStore: 'En magasin',
    loading: 'On cherche les magasins',
    noResults: 'Aucun résultat',
  },
  availableAt: 'Disponible chez {{name}}',
  kmAway: 'à {{km}} km',
  seeAllRetailers: 'Voir tous les points de vente',
  loadMoreReviews: 'Voir plus d’avis',
  byBrand: 'par {{name}}',
};

/**
 * noMatch answers typed text that fits no category and sends the member back to the list;
 * noResults just says that nothing was found.
 */
export const products: Copy['products'] = {
  categories: {
    noMatch: 'Aucune catégorie ne correspond. Choisis-en une dans la liste',
    noResults: 'Aucune catégorie trouvée',
  },
  subcategories: {
    noMatch: 'Aucune sous-catégorie ne correspond. Choisis-en une dans la liste',
    noResults: 'Aucune sous-catégorie trouvée',
  },
};

export const productFilters: Copy['productFilters'] = {
  header: 'Filtres',
  allCategories: 'Toutes les catégories',
  loading: 'Chargement…',
  brandCat: 'Catégorie de marque',
  category: 'Catégorie',
  subcat: 'Sous-catégorie',
  apply: 'Appliquer',
  sortDisplay: {
    recent: 'récents',
    'most reviewed': 'plus évalués',
    'best rated': 'mieux notés',
  },
};

/**
 * 'Donner mon avis' names neither product nor dish, so it serves both 'this' keys, while the 'a'
 * keys spell out which is meant.
 */
export const rdbp: Copy['rdbp'] = {
  reviewThisProduct: 'Donner mon avis',
  reviewThisDish: 'Donner mon avis',
  reviewAProduct: 'Donner mon avis sur un produit',
  reviewADish: 'Donner mon avis sur un plat',
};

export const retailer: Copy['retailer'] = {
  website: 'Site web',
  directions: 'Itinéraire',
};

export const whereToBuy: Copy['whereToBuy'] = {
  title: 'Où acheter {{name}}',
};
