/*
 * Gives the Spanish wording for discovery: articles, the explore page, search and hashtag results.
 * Names in double braces are placeholders and stay in English, because a translated name would no
 * longer match the value supplied for it. Some labels recur across the constants as separate
 * literals, so a change of wording has to be made in each place.
 */
import type { Copy } from '../../copy';

export const article: Copy['article'] = {
  comments: 'Comentarios',
  addComment: 'Añade un comentario...',
  noResponse: '¡Escribe la primera respuesta!',
  noArticle: 'No encontramos este artículo',
  sections: {
    all: 'todo',
    recipes: 'recetas',
    destinations: 'destinos',
    colleges: 'universidades',
    lifestyle: 'estilo de vida',
    health: 'salud',
    innovation: 'innovación',
  },
};

/**
 * The lists under filters have no keys, so an entry is known only by its position: in products,
 * index 0 is "alimentación" and index 2 is "ropa". Reordering or removing an entry shifts the ones
 * after it. donationTitle states its figures as fixed text, not as placeholders.
 */
export const explore: Copy['explore'] = {
  search: 'Buscar',
  sections: {
    nearYou: 'Cerca de ti',
    inYourCity: 'En tu ciudad',
    donations: 'Donaciones',
    articles: 'Artículos',
    brands: 'Marcas',
    recipes: 'Recetas',
    lists: 'Listas',
  },
  donationTitle: '1 reseña = $1 donado',
  donationSubtitle: 'Cada reseña recauda dinero para una causa que te importa',
  donationButton: 'Empezar una reseña',
  viewAll: 'Ver todo',
  viewMap: 'Ver mapa',
  help: 'Ayuda a la comunidad a descubrir opciones veganas',
  addReview: 'Añadir una reseña',
  chooseCategory: 'Elige una categoría',
  filters: {
    dishes: ['vacío'],
    products: ['alimentación', 'salud y belleza', 'ropa'],
    articles: ['recetas', 'destinos', 'salud', 'universidades', 'estilo de vida', 'innovación'],
  },
  badgeTitle: 'Nuevo',
};

/**
 * locationQueryTitle needs two values: query "tofu" and country "Chile" give: No hay resultados de
 * “tofu” en Chile. locationTitle needs only the country. The key collections is shown as "listas",
 * so keep that word the same in searchFor, searchPlaceholders and sections.
 */
export const search: Copy['search'] = {
  header: 'Buscar',
  noResults: {
    noResults: 'No hay resultados',
    locationCta: 'Buscar en todas partes',
    locationTitle: '¿No encuentras lo que buscas en {{country}}?',
    locationQueryTitle: 'No hay resultados de “{{query}}” en {{country}}',
  },
  homeNoResults: 'No hay resultados',
  searchFor: {
    products: 'Buscar productos',
    articles: 'Buscar artículos',
    collections: 'Buscar listas',
    users: 'Buscar miembros',
    hashtags: 'Buscar hashtags',
  },
  searchPlaceholders: {
    products: 'Productos',
    articles: 'Artículos',
    collections: 'Listas',
    users: 'Miembros',
    hashtags: 'Hashtags',
  },
  showingResultsFor: 'Resultados de',
  searchingFor: 'Buscando',
  fetchingMore: 'Buscando más resultados...',
  findMore: 'Buscar más resultados',
  recentSearches: 'Búsquedas recientes',
  noRecentSearches: 'No hay búsquedas recientes',
  sections: {
    products: 'Productos',
    articles: 'Artículos',
    collections: 'Listas',
    users: 'Miembros',
    hashtags: 'Hashtags',
  },
  filters: {
    header: 'Filtros',
    sort: 'Ordenar por',
    loading: 'Cargando...',
    reset: 'Restablecer',
    apply: 'Aplicar',
    noResults: 'No hay resultados',
    popularity: 'Popularidad',
    distance: 'Distancia',
    within: 'A menos de',
    nearest: 'más cercanos',
    popular: 'más populares',
    sortDisplay: {
      'best rated': 'mejor valorados',
      'most reviewed': 'más reseñados',
    },
    brandCategory: 'Categoría de la marca',
    category: 'Categoría',
    subcategory: 'Subcategoría',
    anyCategory: 'Cualquier categoría',
  },
  seeAll: 'Ver todo',
};

/**
 * "la primera" in writeOne refers back to "reseñas" in noReviews, so the second text makes sense
 * only beside the first.
 */
export const tags: Copy['tags'] = {
  noReviews: 'No hay reseñas con ese hashtag',
  writeOne: '¡Escribe la primera!',
  sections: {
    recent: 'recientes',
    popular: 'populares',
  },
};
