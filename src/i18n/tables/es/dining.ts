/*
 * Supplies the Spanish texts for finding vegan food nearby: the cuisine picker, the results screen
 * with its filters and empty states, and the prompts that ask for location access. Each constant
 * is typed by the section of Copy it fills, so the compiler checks its shape.
 */
import type { Copy } from '../../copy';

/**
 * The limit of three is written as fixed digits in both choose and fullySelected, so a different
 * limit means editing both strings.
 */
export const cuisines: Copy['cuisines'] = {
  header: 'Tipos de cocina',
  choose: 'Elige hasta 3',
  apply: 'Aplicar',
  noResults: 'No encontramos ese tipo de cocina. Elige uno de la lista',
  fullySelected: '3 / 3 tipos de cocina elegidos',
  noSelected: 'Ningún tipo de cocina elegido',
  filter: 'Filtrar tipos de cocina',
};

/**
 * Keys such as '$$' are identifiers and stay as they are; only the values are display text.
 * resultsNear ends open so a place can follow, and yourCurrentLocation is lowercase to fit there:
 * "Resultados cerca de tu ubicación actual". subtitleIOS14 also asks for exact location, which iOS
 * has had as a separate switch since version 14. The noResults cases differ by remedy: change the
 * location, clear the query or change the filters.
 */
export const dining: Copy['dining'] = {
  header: 'Comer fuera',
  dishes: 'Platos',
  restaurants: 'Restaurantes',
  search: 'Buscar',
  restaurantsOrCuisines: 'Restaurantes o tipos de cocina',
  searchHere: 'Buscar aquí',
  resultsNear: 'Resultados cerca de',
  currentLocation: 'Ubicación actual',
  yourCurrentLocation: 'tu ubicación actual',
  here: 'aquí',
  change: 'Cambiar',
  searchForALocation: 'Buscar una ubicación',
  useCurrentLocation: 'Usar la ubicación actual',
  searchForLocationBy: 'Busca por ciudad, barrio o calle',
  addressLookupError: 'Hubo un error al buscar la ubicación',
  locationDenied: {
    title: 'Encuentra comida vegana cerca de ti',
    subtitle: 'Permite el acceso a tu ubicación en los ajustes para ver qué hay a tu alrededor',
    subtitleIOS14: 'Permite el acceso a tu ubicación y activa la ubicación exacta en los ajustes para ver qué hay a tu alrededor',
    skip: 'Ahora no',
    settings: 'Abrir ajustes',
  },
  locationPermOverlay: {
    title: 'Mira las opciones veganas que tienes cerca',
    cta: 'Permitir acceso a la ubicación',
  },
  seeMoreResults: 'Ver más resultados',
  thisPlaceHasNoReviews: 'Este lugar todavía no tiene reseñas',
  filters: {
    filters: 'Filtros',
    loading: 'Cargando...',
    reset: 'Restablecer',
    apply: 'Aplicar',
    option: 'Mostrar',
    optionDisplay: {
      restaurants: 'Restaurantes',
      dishes: 'Platos',
    },
    sort: 'Ordenar por',
    sortDisplay: {
      recommended: 'Recomendados',
      distance: 'Distancia',
    },
    price: 'Precio',
    priceDisplay: {
      all: 'Todos',
      '$': '$',
      '$$': '$$',
      '$$$': '$$$',
      '$$$$': '$$$$',
    },
  },
  addRestaurant: {
    ctaText: '¿No encuentras el restaurante que buscas?',
    ctaSubtext: 'Pídenos que lo añadamos',
  },
  endOfResults: {
    end: 'No hay más resultados',
  },
  noResults: {
    noQueryUsed: {
      ctaText: 'No hay resultados por aquí',
      ctaSubtext: 'Prueba con otra ubicación para encontrar más opciones veganas',
      buttonText: 'Cambiar ubicación',
    },
    queryUsed: {
      ctaText: 'No hay resultados',
      ctaSubtext: 'Revisa la ortografía o prueba con otra búsqueda',
      buttonText: 'Borrar búsqueda',
    },
    changeFilters: {
      ctaText: 'Nada coincide con tus filtros',
      ctaSubtext: 'Prueba con menos filtros',
      buttonText: 'Cambiar filtros',
    },
  },
  closed: 'Cerrado',
};

/**
 * Offers a direct choice between allowing and postponing, whereas dining.locationDenied sends the
 * user to the settings.
 */
export const locationPermission: Copy['locationPermission'] = {
  title: 'Encuentra opciones veganas cerca de ti',
  subtitle: 'Permite el acceso a tu ubicación para ver los restaurantes y platos que tienes cerca',
  allow: 'Permitir',
  notNow: 'Ahora no',
};
