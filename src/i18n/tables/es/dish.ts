/*
 * Holds the Spanish texts for a single dish, for empty dish lists and for the dish sort and price
 * filters, each constant typed by its section of Copy.
 */
import type { Copy } from '../../copy';

export const dish: Copy['dish'] = {
  description: 'Descripción',
  allergens: 'Alérgenos',
  ingredients: 'Ingredientes',
  noReviews: 'Este plato todavía no tiene reseñas. ¡Escribe la primera!',
  noDish: 'No encontramos este plato',
  notAvailable: 'Este plato ya no está disponible',
  fetching: 'Cargando el plato...',
  seeAllLocations: 'Ver todos los locales',
  multipleLocations: 'Varios locales',
  sponsored: 'Patrocinado',
};

export const dishes: Copy['dishes'] = {
  noDishes: 'No encontramos platos',
  noFiltered: 'Ningún plato coincide con tus filtros',
};

/**
 * Keys with spaces, such as 'most reviewed', must match Copy exactly, so only the values are
 * translated. The sort labels are masculine plural to agree with "platos"; reusing them for
 * reseñas would break the agreement.
 */
export const dishFilters: Copy['dishFilters'] = {
  sort: 'Ordenar por',
  cuisines: 'Tipos de cocina',
  price: 'Precio',
  anyPrice: 'Cualquier precio',
  apply: 'Aplicar',
  loading: 'Cargando...',
  allCuisines: 'Todos los tipos de cocina',
  sortDisplay: {
    recent: 'más recientes',
    'most reviewed': 'más reseñados',
    'best rated': 'mejor valorados',
  },
  priceDisplay: {
    all: 'Todos',
    '$': '$',
    '$$': '$$',
    '$$$': '$$$',
    '$$$$': '$$$$',
  },
};
