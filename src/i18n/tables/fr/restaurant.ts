/*
 * Provides the French wording for restaurant pages, for requesting a restaurant that isn't listed,
 * and for encouraging a restaurant or brand to offer more vegan options. The request form and the
 * encouragement texts contain fragments that the display code completes with a name. Word order is
 * therefore fixed by how those pieces are joined, and a fragment can't be reworded without
 * checking its neighbours.
 */
import type { Copy } from '../../copy';

/**
 * Each field has a label and an error for being left empty, except the remarks, which have no
 * error text. The e-mail field has two errors, so an empty address and a malformed one can be told
 * apart. submitSuccessFoot ends on 'ajouté' without a full stop, leaving room for the restaurant's
 * name.
 */
export const addRestaurant: Copy['addRestaurant'] = {
  closeActionButton: 'Fermer',
  title: 'Ajouter un restaurant',
  emailLabel: 'Ton adresse e-mail',
  nameLabel: 'Ton nom',
  remarksLabel: 'Remarques',
  remarksPlaceholder: 'Autre chose à nous signaler ?',
  restaurantNameLabel: 'Nom du restaurant',
  restaurantNamePlaceholder: 'Indique le nom du restaurant',
  restaurantAddressLabel: 'Adresse du restaurant',
  restaurantAddressPlaceholder: 'Adresse complète',
  restaurantCityLabel: 'Ville du restaurant',
  restaurantCityPlaceholder: 'Ville',
  restaurantCountryLabel: 'Pays du restaurant',
  restaurantCountryPlaceholder: 'Pays',
  submitLabel: 'Envoyer',
  submitSuccessHead: 'Merci pour ta suggestion !',
  submitSuccessBody: 'Chaque restaurant ajouté aide la communauté à trouver des options vegan près de chez toi.',
  submitSuccessFoot: 'On t’écrira dès qu’on aura ajouté',
  submitError: 'Ta demande n’est pas partie. Réessaie.',
  request: 'Demande-nous de l’ajouter',
  didNotFind: 'Tu n’as pas trouvé le restaurant que tu cherchais ?',
  errors: {
    noName: 'Indique ton nom',
    noEmail: 'Indique ton adresse e-mail',
    invalidEmail: 'Cette adresse e-mail n’est pas valide',
    noRestaurantName: 'Indique le nom du restaurant',
    noAddress: 'Indique une adresse',
    noCity: 'Indique la ville',
    noCountry: 'Indique le pays',
  },
};

export const multipleLocations: Copy['multipleLocations'] = {
  allOutlets: 'Toutes les adresses',
  availableAt: 'Où le trouver',
};

/**
 * In noPokes both placeholders stand in brackets on either side of a colon, so they take bare
 * nouns without articles: 'restaurant' and 'plats' give '(restaurant : plats)'.
 */
export const poked: Copy['poked'] = {
  header: 'Tes encouragements',
  fetching: 'Chargement de tes encouragements',
  noPokesTitle: 'C’est quoi, un encouragement ?',
  sections: {
    restaurants: 'restaurants',
    brands: 'marques',
  },
  poked: 'encouragé',
  noPokes: 'Touche « Encourager » et on demandera pour toi plus d’options vegan ({{restaurantOrBrand}} : {{dishOrProduct}}).',
};

/**
 * A name goes between two fragments: pokeGrammar, the name, then description reads 'Encourage Chez
 * Léa à proposer plus d’options vegan et durables'. After the event, youPoked and alreadyPoked
 * surround the name in the same way, which is why alreadyPoked has the same words as description.
 * pokeBusiness is the full sentence, with 'les' in place of a name.
 */
export const pokeModal: Copy['pokeModal'] = {
  pokeGrammar: 'Encourage',
  description: 'à proposer plus d’options vegan et durables',
  drivechange: 'Fais bouger les choses',
  explanation: 'Ton encouragement part par e-mail aux responsables, pour leur demander plus d’options vegan et durables',
  whatDoesItDo: 'À quoi sert un encouragement ?',
  youPoked: 'Tu as encouragé',
  alreadyPoked: 'à proposer plus d’options vegan et durables',
  pokeBusiness: 'Encourage-les à proposer plus d’options vegan et durables',
};

export const restaurant: Copy['restaurant'] = {
  call: 'appeler',
  map: 'carte',
  menu: 'menu',
  website: 'site web',
  closed: 'FERMÉ DÉFINITIVEMENT',
  noReviews: 'Pas encore d’avis',
  dishes: 'Plats',
  seeAllOutlets: 'Voir toutes les adresses',
  today: 'Aujourd’hui',
  fetching: 'Chargement du restaurant…',
  notFound: 'Restaurant introuvable',
  openingHours: 'Horaires',
  tellUsMore: 'Dis-nous-en plus sur cette adresse',
  noDishes: 'Pas encore de plats ici. Donne le premier avis !',
  moreOutlets: 'Autres adresses',
};
