/*
 * Covers the Spanish texts for restaurants: the form for suggesting a new one, the list of
 * outlets, the restaurant page, and the "toque" that asks a business for more vegan options.
 * Several of these are sentence parts meant to stand before or after a name, so their order and
 * letter case matter.
 */
import type { Copy } from '../../copy';

/**
 * The errors cover the name, the email and the restaurant's name, address, city and country;
 * remarks has none. Email has two, one for an empty field and one for a malformed address.
 * submitSuccessFoot ends in "añadamos" and needs the restaurant's name after it. request and
 * didNotFind repeat the wording of dining.addRestaurant.
 */
export const addRestaurant: Copy['addRestaurant'] = {
  closeActionButton: 'Cerrar',
  title: 'Añadir un nuevo restaurante',
  emailLabel: 'Tu correo electrónico',
  nameLabel: 'Tu nombre',
  remarksLabel: 'Notas',
  remarksPlaceholder: '¿Hay algo más que debamos saber?',
  restaurantNameLabel: 'Nombre del restaurante',
  restaurantNamePlaceholder: 'Escribe el nombre del restaurante',
  restaurantAddressLabel: 'Dirección del restaurante',
  restaurantAddressPlaceholder: 'Dirección completa',
  restaurantCityLabel: 'Ciudad del restaurante',
  restaurantCityPlaceholder: 'Ciudad',
  restaurantCountryLabel: 'País del restaurante',
  restaurantCountryPlaceholder: 'País',
  submitLabel: 'Enviar',
  submitSuccessHead: '¡Gracias por tu sugerencia!',
  submitSuccessBody: 'Cada nuevo restaurante ayuda a otros miembros a encontrar opciones veganas en tu zona.',
  submitSuccessFoot: 'Te escribiremos en cuanto añadamos',
  submitError: 'No pudimos enviar tu sugerencia. Inténtalo de nuevo.',
  request: 'Pídenos que lo añadamos',
  didNotFind: '¿No encuentras el restaurante que buscas?',
  errors: {
    noName: 'Escribe tu nombre',
    noEmail: 'Escribe tu correo electrónico',
    invalidEmail: 'Este correo electrónico no es válido',
    noRestaurantName: 'Escribe el nombre del restaurante',
    noAddress: 'Escribe una dirección',
    noCity: 'Escribe la ciudad',
    noCountry: 'Escribe el país',
  },
};

export const multipleLocations: Copy['multipleLocations'] = {
  allOutlets: 'Todos los locales',
  availableAt: 'Dónde pedirlo',
};

/**
 * noPokes needs both values, which appear side by side in brackets: "Bar Sol" and "tortilla" give
 * "(Bar Sol: tortilla)".
 */
export const poked: Copy['poked'] = {
  header: 'Tus toques',
  fetching: 'Buscando los negocios a los que diste un toque',
  noPokesTitle: '¿Qué es dar un toque?',
  sections: {
    restaurants: 'restaurantes',
    brands: 'marcas',
  },
  poked: 'toque enviado',
  noPokes: 'Cuando das un toque, le pedimos al negocio que amplíe su oferta vegana ({{restaurantOrBrand}}: {{dishOrProduct}}).',
};

/**
 * pokeGrammar and description enclose the name of the business: "Dale un toque a Bar Sol para que
 * ofrezca más opciones veganas y sostenibles". alreadyPoked follows the name instead: "Bar Sol ya
 * sabe que …". pokeBusiness is a complete sentence for use without a name.
 */
export const pokeModal: Copy['pokeModal'] = {
  pokeGrammar: 'Dale un toque a',
  description: 'para que ofrezca más opciones veganas y sostenibles',
  drivechange: 'Impulsa el cambio',
  explanation: 'Con tu toque, enviamos un correo a quienes llevan el negocio para pedirles más opciones veganas y sostenibles',
  whatDoesItDo: '¿Qué pasa cuando das un toque?',
  youPoked: '¡Toque enviado!',
  alreadyPoked: 'ya sabe que quieres más opciones veganas y sostenibles',
  pokeBusiness: 'Dale un toque a este negocio para que ofrezca más opciones veganas y sostenibles',
};

/**
 * closed means closed for good, unlike dining.closed, which says just "Cerrado"; the two must not
 * be swapped.
 */
export const restaurant: Copy['restaurant'] = {
  call: 'llamar',
  map: 'mapa',
  menu: 'menú',
  website: 'web',
  closed: 'CERRADO DEFINITIVAMENTE',
  noReviews: 'Todavía no hay reseñas',
  dishes: 'Platos',
  seeAllOutlets: 'Ver todos los locales',
  today: 'Hoy',
  fetching: 'Cargando el restaurante...',
  notFound: 'No encontramos este restaurante',
  openingHours: 'Horario',
  tellUsMore: 'Cuéntanos más sobre este lugar',
  noDishes: 'Todavía no hay platos. ¡Escribe la primera reseña!',
  moreOutlets: 'Más locales',
};
