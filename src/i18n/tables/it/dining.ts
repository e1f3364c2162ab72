/*
 * Holds the Italian wording for finding restaurants and dishes nearby: choosing cuisines,
 * searching a place, filtering the results and asking for location access. dining covers the main
 * screen and its empty states, while cuisines and locationPermission serve the steps around it.
 * Option keys stay in English as stable identifiers and only their values are translated.
 */
import type { Copy } from '../../copy';

/**
 * The limit of 3 is written into both choose and fullySelected, so the two must change together
 * with the limit enforced in code.
 */
export const cuisines: Copy['cuisines'] = {
  header: 'Cucine',
  choose: 'Scegline fino a 3',
  apply: 'Applica',
  noResults: "Nessuna cucina corrisponde. Scegline una dall'elenco",
  fullySelected: '3 / 3 cucine scelte',
  noSelected: 'Nessuna cucina scelta',
  filter: 'Filtra le cucine',
};

/**
 * Empty results have three wordings, each with its own way out: without a query the member is told
 * to change place, with a query to clear it, and with filters to loosen them. subtitleIOS14 also
 * mentions the precise location switch, because from iOS 14 a member can grant access to an
 * approximate position only. In priceDisplay the dollar signs serve as both key and text, so just
 * "all" needs translating.
 */
export const dining: Copy['dining'] = {
  header: 'Mangiare fuori',
  dishes: 'Piatti',
  restaurants: 'Ristoranti',
  search: 'Cerca',
  restaurantsOrCuisines: 'Ristoranti o cucine',
  searchHere: 'Cerca qui',
  resultsNear: 'Risultati vicino a',
  currentLocation: 'Posizione attuale',
  yourCurrentLocation: 'la tua posizione attuale',
  here: 'qui',
  change: 'Cambia',
  searchForALocation: 'Cerca un luogo',
  useCurrentLocation: 'Usa la posizione attuale',
  searchForLocationBy: 'Cerca per città, quartiere o via',
  addressLookupError: 'La ricerca dei luoghi ha avuto un problema',
  locationDenied: {
    title: 'Trova cibo vegano vicino a te',
    subtitle: "Consenti l'accesso alla posizione nelle impostazioni per vedere cosa c'è intorno a te",
    subtitleIOS14: "Consenti l'accesso alla posizione e attiva Posizione esatta nelle impostazioni per vedere cosa c'è intorno a te",
    skip: 'Non ora',
    settings: 'Apri impostazioni',
  },
  locationPermOverlay: {
    title: 'Scopri le opzioni vegane intorno a te',
    cta: "Consenti l'accesso alla posizione",
  },
  seeMoreResults: 'Vedi altri risultati',
  thisPlaceHasNoReviews: 'Questo locale non ha ancora recensioni',
  filters: {
    filters: 'Filtri',
    loading: 'Caricamento...',
    reset: 'Azzera',
    apply: 'Applica',
    option: 'Mostra',
    optionDisplay: {
      restaurants: 'Ristoranti',
      dishes: 'Piatti',
    },
    sort: 'Ordina per',
    sortDisplay: {
      recommended: 'Consigliati',
      distance: 'Distanza',
    },
    price: 'Prezzo',
    priceDisplay: {
      all: 'Tutti',
      '$': '$',
      '$$': '$$',
      '$$$': '$$$',
      '$$$$': '$$$$',
    },
  },
  addRestaurant: {
    ctaText: 'Non trovi il ristorante che cerchi?',
    ctaSubtext: 'Chiedici di aggiungerlo',
  },
  endOfResults: {
    end: 'I risultati finiscono qui',
  },
  noResults: {
    noQueryUsed: {
      ctaText: 'Nessun risultato da queste parti',
      ctaSubtext: 'Prova in un altro luogo per trovare più opzioni vegane',
      buttonText: 'Cambia luogo',
    },
    queryUsed: {
      ctaText: 'Nessun risultato',
      ctaSubtext: "Controlla come hai scritto o prova un'altra ricerca",
      buttonText: 'Cancella ricerca',
    },
    changeFilters: {
      ctaText: 'Niente corrisponde ai tuoi filtri',
      ctaSubtext: 'Riprova con meno filtri',
      buttonText: 'Cambia filtri',
    },
  },
  closed: 'Chiuso',
};

/**
 * A request made before access is decided, which is why it offers allow and notNow;
 * dining.locationDenied, for access already refused, points to the settings instead.
 */
export const locationPermission: Copy['locationPermission'] = {
  title: 'Trova opzioni vegane vicino a te',
  subtitle: "Consenti l'accesso alla posizione per vedere i ristoranti e i piatti intorno a te",
  allow: 'Consenti',
  notNow: 'Non ora',
};
