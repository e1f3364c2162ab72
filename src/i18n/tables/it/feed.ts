/*
 * Holds the Italian wording for the feed: its empty and end states, sharing and reposting, hiding
 * content and the applause count.
 */
import type { Copy } from '../../copy';

/**
 * Explains that the feed is empty because nobody is followed yet, then offers other places to
 * look.
 */
export const emptyFeed: Copy['emptyFeed'] = {
  welcome: 'Ti diamo il benvenuto su zorvela',
  explain: 'Il tuo feed si riempie man mano che segui membri, marche e ristoranti',
  explore: 'Esplora zorvela',
  country: 'Vedi le recensioni del tuo Paese',
  discover: 'Scopri',
  products: 'Prodotti',
  dishes: 'Piatti',
  articles: 'Articoli',
};

/**
 * followUsers and seeMoreReviews form one sentence, "Segui altri membri per scoprire nuove
 * recensioni.", and must stay in that order. header and newHeader differ only in the initial
 * capital.
 */
export const feed: Copy['feed'] = {
  header: {
    following: 'il tuo feed',
    country: 'per Paese',
  },
  title: 'Feed',
  endOfFeed: 'Hai visto tutto il tuo feed!',
  followUsers: 'Segui altri membri',
  seeMoreReviews: 'per scoprire nuove recensioni.',
  noCountryReviews: 'In questo Paese non ci sono ancora recensioni',
  newHeader: {
    following: 'Il tuo feed',
    country: 'Per Paese',
  },
};

/**
 * close says "Annulla" here because it abandons the share, whereas in moreActions it merely closes
 * a menu.
 */
export const shareBottomSheet: Copy['shareBottomSheet'] = {
  repost: 'Ripubblica su zorvela',
  share: 'Condividi altrove',
  close: 'Annulla',
};

export const moreActions: Copy['moreActions'] = {
  follow: 'Segui',
  unfollow: 'Non seguire più',
  close: 'Chiudi',
  filters: 'Filtri',
};

/**
 * The caller picks the form by count: 1 takes "applauso", while 0 or 2 takes "applausi".
 */
export const shared: Copy['shared'] = {
  likeButton: {
    like: 'applauso',
    likes: 'applausi',
  },
};

/**
 * Separates an original that was deleted from one that cannot be shown for another reason.
 */
export const repost: Copy['repost'] = {
  seeOriginalPost: 'Vedi il post originale',
  originalPostDeleted: 'Il post originale è stato eliminato',
  originalPostUnavailable: 'Il post originale non è più disponibile',
  seeListing: 'Vedi il post di vendita',
};

/**
 * hide names the action, and alertTitle asks for confirmation first because alertMessage warns
 * that the content will not be seen again.
 */
export const blockContent: Copy['blockContent'] = {
  hide: 'Nascondi',
  alertTitle: 'Vuoi nascondere questo contenuto?',
  alertMessage: 'Non lo vedrai più.',
};

export const personalisedFeed: Copy['personalisedFeed'] = {
  noItems: "Non c'è ancora niente da mostrare",
};
