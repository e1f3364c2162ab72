/*
 * Holds the French wording for articles, exploring, searching and hashtags as plain objects. Each
 * is typed with the section of Copy that bears its name, so the compiler checks the structure
 * while the French itself goes unchecked. Nothing is computed: {{country}} and {{query}} stay
 * ordinary characters until the code reading a text replaces them. Apostrophes are typographic
 * (’), since a straight one would end the single-quoted string.
 */
import type { Copy } from '../../copy';

export const article: Copy['article'] = {
  comments: 'Commentaires',
  addComment: 'Ajoute un commentaire…',
  noResponse: 'Lance la discussion !',
  noArticle: 'Article introuvable',
  sections: {
    all: 'tout',
    recipes: 'recettes',
    destinations: 'destinations',
    colleges: 'universités',
    lifestyle: 'lifestyle',
    health: 'santé',
    innovation: 'innovation',
  },
};

/**
 * The filters are arrays without keys, so an entry is known by its position or its text, and
 * reordering one changes what an index points to. The articles list uses the same words as
 * article.sections, but without 'tout' and in another order, so the two can't be paired by index.
 */
export const explore: Copy['explore'] = {
  search: 'Rechercher',
  sections: {
    nearYou: 'Près de toi',
    inYourCity: 'Dans ta ville',
    donations: 'Dons',
    articles: 'Articles',
    brands: 'Marques',
    recipes: 'Recettes',
    lists: 'Listes',
  },
  donationTitle: '1 avis = 1 $ donné',
  donationSubtitle: 'Chaque avis permet de collecter de l’argent pour une cause qui te tient à cœur',
  donationButton: 'Donner mon avis',
  viewAll: 'Tout voir',
  viewMap: 'Voir la carte',
  help: 'Aide la communauté à découvrir des options vegan',
  addReview: 'Ajouter un avis',
  chooseCategory: 'Choisis une catégorie',
  filters: {
    dishes: ['vide'],
    products: ['alimentation', 'santé et beauté', 'vêtements'],
    articles: ['recettes', 'destinations', 'santé', 'universités', 'lifestyle', 'innovation'],
  },
  badgeTitle: 'Nouveau',
};

/**
 * {{country}} stands before a colon or in brackets, so a name fits without the preposition French
 * would otherwise need (en France, au Japon). With query 'tofu' and country 'France',
 * locationQueryTitle reads: Aucun résultat pour « tofu » (France). The sortDisplay keys contain
 * spaces and must keep their exact spelling to be found.
 */
export const search: Copy['search'] = {
  header: 'Recherche',
  noResults: {
    noResults: 'Aucun résultat',
    locationCta: 'Chercher partout',
    locationTitle: '{{country}} : tu n’as pas trouvé ton bonheur ?',
    locationQueryTitle: 'Aucun résultat pour « {{query}} » ({{country}})',
  },
  homeNoResults: 'Aucun résultat',
  searchFor: {
    products: 'Rechercher des produits',
    articles: 'Rechercher des articles',
    collections: 'Rechercher des listes',
    users: 'Rechercher des membres',
    hashtags: 'Rechercher des hashtags',
  },
  searchPlaceholders: {
    products: 'Produits',
    articles: 'Articles',
    collections: 'Listes',
    users: 'Membres',
    hashtags: 'Hashtags',
  },
  showingResultsFor: 'Résultats pour',
  searchingFor: 'On cherche',
  fetchingMore: 'Chargement d’autres résultats…',
  findMore: 'Voir plus de résultats',
  recentSearches: 'Recherches récentes',
  noRecentSearches: 'Aucune recherche récente',
  sections: {
    products: 'Produits',
    articles: 'Articles',
    collections: 'Listes',
    users: 'Membres',
    hashtags: 'Hashtags',
  },
  filters: {
    header: 'Filtres',
    sort: 'Trier par',
    loading: 'Chargement…',
    reset: 'Réinitialiser',
    apply: 'Appliquer',
    noResults: 'Aucun résultat',
    popularity: 'Popularité',
    distance: 'Distance',
    within: 'Dans un rayon de',
    nearest: 'plus proches',
    popular: 'populaires',
    sortDisplay: {
      'best rated': 'mieux notés',
      'most reviewed': 'plus évalués',
    },
    brandCategory: 'Catégorie de marque',
    category: 'Catégorie',
    subcategory: 'Sous-catégorie',
    anyCategory: 'Toutes les catégories',
  },
  seeAll: 'Tout voir',
};

export const tags: Copy['tags'] = {
  noReviews: 'Aucun avis avec ce hashtag pour le moment',
  writeOne: 'Écris le premier !',
  sections: {
    recent: 'récents',
    popular: 'populaires',
  },
};
