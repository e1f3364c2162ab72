/*
 * Supplies the Italian wording for restaurant pages, the form that suggests a new restaurant, and
 * pokes, which ask a business for more vegan options. Several entries are sentence fragments that
 * make sense only with a name placed beside them, so check the joined sentence before rewording
 * one.
 */
import type { Copy } from '../../copy';

/**
 * submitSuccessFoot stops after "aggiunto" and needs the restaurant's name after it. The errors
 * cover each labelled field except the remarks, which have no message. Email has two, one for an
 * empty field and one for a malformed address.
 */
export const addRestaurant: Copy['addRestaurant'] = {
  closeActionButton: 'Chiudi',
  title: 'Aggiungi un ristorante',
  emailLabel: 'La tua email',
  nameLabel: 'Il tuo nome',
  remarksLabel: 'Note',
  remarksPlaceholder: "C'è altro che dovremmo sapere?",
  restaurantNameLabel: 'Nome del ristorante',
  restaurantNamePlaceholder: 'Scrivi il nome del ristorante',
  restaurantAddressLabel: 'Indirizzo del ristorante',
  restaurantAddressPlaceholder: 'Indirizzo completo',
  restaurantCityLabel: 'Città del ristorante',
  restaurantCityPlaceholder: 'Città',
  restaurantCountryLabel: 'Paese del ristorante',
  restaurantCountryPlaceholder: 'Paese',
  submitLabel: 'Invia',
  submitSuccessHead: 'Grazie per la tua richiesta!',
  submitSuccessBody: 'Più ristoranti ci sono, più è facile per la community trovare opzioni vegane vicino a casa.',
  submitSuccessFoot: 'Ti scriveremo appena avremo aggiunto',
  submitError: 'Non siamo riusciti a inviare la tua richiesta. Riprova.',
  request: 'Chiedici di aggiungerlo',
  didNotFind: 'Non hai trovato il ristorante che cercavi?',
  errors: {
    noName: 'Scrivi il tuo nome',
    noEmail: 'Scrivi la tua email',
    invalidEmail: 'Questa email non è valida',
    noRestaurantName: 'Scrivi il nome del ristorante',
    noAddress: "Scrivi l'indirizzo",
    noCity: 'Scrivi la città',
    noCountry: 'Scrivi il Paese',
  },
};

/**
 * Both texts concern a business with several branches, which are called "sedi" here and in
 * restaurant.
 */
export const multipleLocations: Copy['multipleLocations'] = {
  allOutlets: 'Tutte le sedi',
  availableAt: 'Dove trovarlo',
};

/**
 * noPokes needs both of its placeholders, which stand in brackets after the sentence so that their
 * gender and article don't affect it.
 */
export const poked: Copy['poked'] = {
  header: 'Poke inviati',
  fetching: 'Stiamo cercando i tuoi poke',
  noPokesTitle: "Che cos'è un poke?",
  sections: {
    restaurants: 'ristoranti',
    brands: 'marche',
  },
  poked: 'poke inviati',
  noPokes: 'Quando fai un poke, chiediamo per te più opzioni vegane a quel ristorante o a quella marca ({{restaurantOrBrand}}: {{dishOrProduct}}).',
};

/**
 * A business name goes between pokeGrammar and description, and between youPoked and alreadyPoked.
 * The second pair then reads "Grazie al tuo poke, [nome] sa che vorresti più opzioni vegane e
 * sostenibili", so the comma and the verb "sa" must stay at the joins.
 */
export const pokeModal: Copy['pokeModal'] = {
  pokeGrammar: 'Fai un poke a',
  description: 'per avere più opzioni vegane e sostenibili',
  drivechange: 'Fai la differenza',
  explanation: "Il tuo poke manda un'email a chi gestisce l'attività per chiedere più opzioni vegane e sostenibili",
  whatDoesItDo: 'Che cosa succede con un poke?',
  youPoked: 'Grazie al tuo poke,',
  alreadyPoked: 'sa che vorresti più opzioni vegane e sostenibili',
  pokeBusiness: 'Fai un poke per avere più opzioni vegane e sostenibili',
};

/**
 * The capitals in closed are part of the text itself, as are the lower-case initials of call, map,
 * menu and website.
 */
export const restaurant: Copy['restaurant'] = {
  call: 'chiama',
  map: 'mappa',
  menu: 'menu',
  website: 'sito web',
  closed: 'CHIUSO DEFINITIVAMENTE',
  noReviews: 'Ancora nessuna recensione',
  dishes: 'Piatti',
  seeAllOutlets: 'Vedi tutte le sedi',
  today: 'Oggi',
  fetching: 'Stiamo caricando il ristorante...',
  notFound: 'Ristorante non trovato',
  openingHours: 'Orari di apertura',
  tellUsMore: 'Raccontaci di più su questo locale',
  noDishes: 'Non ci sono ancora piatti. Recensisci tu il primo!',
  moreOutlets: 'Altre sedi',
};
