/*
 * Supplies the Spanish texts for brands, products, their categories and filters, the prompts to
 * review an item and the details of shops that sell it. Labels are looked up by English keys, and
 * names and distances are filled into placeholders.
 */
import type { Copy } from '../../copy';

/**
 * The category labels repeat those in explore.filters.products, so reword both together. Sort
 * labels are masculine plural to agree with "productos".
 */
export const brand: Copy['brand'] = {
  fetching: 'Cargando la marca...',
  notFound: 'No encontramos esta marca',
  noProducts: 'Todavía no hay productos. ¡Escribe la primera reseña!',
  categories: {
    food: 'alimentación',
    'health and beauty': 'salud y belleza',
    apparel: 'ropa',
  },
  sort: {
    'most reviewed': 'más reseñados',
    'best rated': 'mejor valorados',
    recent: 'más recientes',
  },
};

/**
 * kmAway already contains the unit, so km must be a bare number: 3 gives "a 3 km". The placeholder
 * name serves two texts: a place of sale in availableAt and a brand in byBrand.
 */
export const product: Copy['product'] = {
  fetching: 'Cargando el producto...',
  noProduct: 'No encontramos este producto',
  description: 'Descripción',
  allergens: 'Alérgenos',
  ingredients: 'Ingredientes',
  moreFromBrand: 'Más de esta marca',
  seeAll: 'Ver todo',
  mightAlsoLike: 'También te puede gustar',
  noReviews: 'Este producto todavía no tiene reseñas. ¡Escribe la primera!',
  new: 'Nuevo',
  sponsored: 'Patrocinado',
  offers: 'Ofertas',
  buyFromBrand: 'Comprar a la marca',
  retailers: {
    whereToBuy: 'Dónde comprarlo',
    suggestedByMembers: 'Sugerencias de los miembros',
    otherBuyingOptions: 'Otras opciones de compra',
    disclaimer: 'Esta información la aporta la comunidad: puede que el producto ya no esté disponible en estas tiendas.',
    inStore: 'En tienda',
    loading: 'Buscando tiendas',
    noResults: 'No hay resultados',
  },
  availableAt: 'Disponible en {{name}}',
  kmAway: 'a {{km}} km',
  seeAllRetailers: 'Ver todas las tiendas',
  loadMoreReviews: 'Cargar más reseñas',
  byBrand: 'de {{name}}',
};

/**
 * noMatch answers an entry that is not in the list, while noResults says there is nothing to list.
 */
export const products: Copy['products'] = {
  categories: {
    noMatch: 'No encontramos esa categoría. Elige una de la lista',
    noResults: 'No hay categorías',
  },
  subcategories: {
    noMatch: 'No encontramos esa subcategoría. Elige una de la lista',
    noResults: 'No hay subcategorías',
  },
};

/**
 * brandCat, category and subcat carry the same wording as the matching labels in search.filters;
 * keep them in step.
 */
export const productFilters: Copy['productFilters'] = {
  header: 'Filtros',
  allCategories: 'Todas las categorías',
  loading: 'Cargando...',
  brandCat: 'Categoría de la marca',
  category: 'Categoría',
  subcat: 'Subcategoría',
  apply: 'Aplicar',
  sortDisplay: {
    recent: 'más recientes',
    'most reviewed': 'más reseñados',
    'best rated': 'mejor valorados',
  },
};

/**
 * "este" refers to an item already at hand; "un" leaves the choice of item open.
 */
export const rdbp: Copy['rdbp'] = {
  reviewThisProduct: 'Reseñar este producto',
  reviewThisDish: 'Reseñar este plato',
  reviewAProduct: 'Reseñar un producto',
  reviewADish: 'Reseñar un plato',
};

export const retailer: Copy['retailer'] = {
  website: 'Sitio web',
  directions: 'Cómo llegar',
};

export const whereToBuy: Copy['whereToBuy'] = {
  title: 'Dónde comprar {{name}}',
};
