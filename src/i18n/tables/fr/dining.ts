/*
 * Covers the French text for finding somewhere to eat: choosing cuisines, setting a location,
 * filtering results and handling empty ones. Several nested objects are keyed by the value a
 * filter holds, so the key is what code compares and the string is only what the reader sees.
 */
import type { Copy } from '../../copy';

/**
 * The maximum of 3 is fixed in both choose and fullySelected, with no slot, so a different limit
 * means editing both. fullySelected suits only a complete selection and noSelected only an empty
 * one.
 */
export const cuisines: Copy['cuisines'] = {
  header: 'Cuisines',
  choose: 'Choisis-en 3 maximum',
  apply: 'Appliquer',
  noResults: 'Aucune cuisine ne correspond. Choisis-en une dans la liste',
  fullySelected: '3 / 3 cuisines choisies',
  noSelected: 'Aucune cuisine choisie',
  filter: 'Filtrer les cuisines',
};

/**
 * yourCurrentLocation is lower case so that it can follow resultsNear: "Résultats près de ta
 * position". subtitleIOS14 exists because iOS 14 lets people share only an approximate position,
 * so it also asks for the exact one. In priceDisplay the dollar keys map to themselves and only
 * all is translated. noResults separates three causes, each with its own remedy: no search text
 * leads to changing place, a search to clearing it, and filters to changing them.
 */
export const dining: Copy['dining'] = {
  header: 'Restos',
  dishes: 'Plats',
  restaurants: 'Restaurants',
  search: 'Rechercher',
  restaurantsOrCuisines: 'Restaurants ou cuisines',
  searchHere: 'Rechercher ici',
  resultsNear: 'Résultats près de',
  currentLocation: 'Ma position',
  yourCurrentLocation: 'ta position',
  here: 'ici',
  change: 'Changer',
  searchForALocation: 'Rechercher un lieu',
  useCurrentLocation: 'Utiliser ma position',
  searchForLocationBy: 'Cherche une ville, un quartier ou une rue',
  addressLookupError: 'La recherche de lieux ne répond pas pour le moment',
  locationDenied: {
    title: 'Trouve de quoi manger vegan près de toi',
    subtitle: 'Autorise l’accès à ta position dans tes réglages pour voir ce qu’il y a autour de toi',
    subtitleIOS14: 'Autorise l’accès à ta position et active la position exacte dans tes réglages pour voir ce qu’il y a autour de toi',
    skip: 'Plus tard',
    settings: 'Ouvrir les réglages',
  },
  locationPermOverlay: {
    title: 'Découvre les options vegan autour de toi',
    cta: 'Autoriser l’accès à ma position',
  },
  seeMoreResults: 'Voir plus de résultats',
  thisPlaceHasNoReviews: 'Cette adresse n’a pas encore d’avis',
  filters: {
    filters: 'Filtres',
    loading: 'Chargement…',
    reset: 'Réinitialiser',
    apply: 'Appliquer',
    option: 'Afficher',
    optionDisplay: {
      restaurants: 'Restaurants',
      dishes: 'Plats',
    },
    sort: 'Trier par',
    sortDisplay: {
      recommended: 'Recommandations',
      distance: 'Distance',
    },
    price: 'Prix',
    priceDisplay: {
      all: 'Tous',
      '$': '$',
      '$$': '$$',
      '$$$': '$$$',
      '$$$$': '$$$$',
    },
  },
  addRestaurant: {
    ctaText: 'Tu ne trouves pas le restaurant que tu cherches ?',
    ctaSubtext: 'Demande-nous de l’ajouter',
  },
  endOfResults: {
    end: 'Tu as vu tous les résultats',
  },
  noResults: {
    noQueryUsed: {
      ctaText: 'Aucun résultat par ici',
      ctaSubtext: 'Essaie un autre lieu pour trouver plus d’options vegan',
      buttonText: 'Changer de lieu',
    },
    queryUsed: {
      ctaText: 'Aucun résultat',
      ctaSubtext: 'Vérifie l’orthographe ou essaie une autre recherche',
      buttonText: 'Effacer la recherche',
    },
    changeFilters: {
      ctaText: 'Rien ne correspond à tes filtres',
      ctaSubtext: 'Réessaie avec moins de filtres',
      buttonText: 'Changer les filtres',
    },
  },
  closed: 'Fermé',
};

/**
 * This asks for access before any refusal, whereas locationDenied in the dining table sends the
 * reader to the settings.
 */
export const locationPermission: Copy['locationPermission'] = {
  title: 'Trouve des options vegan près de toi',
  subtitle: 'Autorise l’accès à ta position pour voir les restaurants et les plats autour de toi',
  allow: 'Autoriser',
  notNow: 'Plus tard',
};
