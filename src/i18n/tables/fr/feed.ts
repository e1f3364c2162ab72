/*
 * Supplies the French wording around the feed: its empty state, headings, sharing, post menu,
 * reposts and hiding content. The objects are independent constants, each checked against its own
 * section of Copy, and none of their texts has a placeholder to fill.
 */
import type { Copy } from '../../copy';

export const emptyFeed: Copy['emptyFeed'] = {
  welcome: 'Bienvenue sur zorvela',
  explain: 'Ton fil se remplit à mesure que tu suis des membres, des marques et des restaurants',
  explore: 'Explorer zorvela',
  country: 'Voir les avis de ton pays',
  discover: 'Découvrir',
  products: 'Produits',
  dishes: 'Plats',
  articles: 'Articles',
};

/**
 * followUsers and seeMoreReviews are two halves of one sentence, which is why the second starts in
 * lower case and alone carries the full stop. header and newHeader differ only in their capitals,
 * so a change of wording belongs in both.
 */
export const feed: Copy['feed'] = {
  header: {
    following: 'ton fil',
    country: 'par pays',
  },
  title: 'Fil',
  endOfFeed: 'Tu es au bout de ton fil !',
  followUsers: 'Suis d’autres membres',
  seeMoreReviews: 'pour voir plus d’avis.',
  noCountryReviews: 'Pas encore d’avis dans ce pays',
  newHeader: {
    following: 'Ton fil',
    country: 'Par pays',
  },
};

export const shareBottomSheet: Copy['shareBottomSheet'] = {
  repost: 'Republier sur zorvela',
  share: 'Partager ailleurs',
  close: 'Annuler',
};

export const moreActions: Copy['moreActions'] = {
  follow: 'Suivre',
  unfollow: 'Ne plus suivre',
  close: 'Fermer',
  filters: 'Filtres',
};

export const shared: Copy['shared'] = {
  likeButton: {
    like: 'bravo',
    likes: 'bravos',
  },
};

/**
 * The two originalPost texts appear word for word in review as well; keep them the same.
 */
export const repost: Copy['repost'] = {
  seeOriginalPost: 'Voir le post d’origine',
  originalPostDeleted: 'Le post d’origine a été supprimé',
  originalPostUnavailable: 'Le post d’origine n’est plus disponible',
  seeListing: 'Voir l’annonce',
};

export const blockContent: Copy['blockContent'] = {
  hide: 'Masquer',
  alertTitle: 'Masquer ce contenu ?',
  alertMessage: 'Tu ne le verras plus.',
};

export const personalisedFeed: Copy['personalisedFeed'] = {
  noItems: 'Rien à afficher pour le moment',
};
