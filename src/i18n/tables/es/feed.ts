/*
 * Provides the Spanish texts for the feed and the actions around a post: the empty state, the
 * country view, sharing and reposting, following and hiding content. The constants are independent
 * of each other and hold plain strings without placeholders.
 */
import type { Copy } from '../../copy';

export const emptyFeed: Copy['emptyFeed'] = {
  welcome: 'Te damos la bienvenida a zorvela',
  explain: 'Tu feed se irá llenando a medida que sigas a miembros, marcas y restaurantes',
  explore: 'Explorar zorvela',
  country: 'Ver reseñas de tu país',
  discover: 'Descubrir',
  products: 'Productos',
  dishes: 'Platos',
  articles: 'Artículos',
};

/**
 * followUsers and seeMoreReviews are two halves of one sentence, "Sigue a otros miembros para ver
 * más reseñas.", which is why the second starts in lowercase and alone carries the full stop.
 * header and newHeader differ only in their capital letters.
 */
export const feed: Copy['feed'] = {
  header: {
    following: 'tu feed',
    country: 'por país',
  },
  title: 'Tu feed',
  endOfFeed: '¡Eso es todo por ahora!',
  followUsers: 'Sigue a otros miembros',
  seeMoreReviews: 'para ver más reseñas.',
  noCountryReviews: 'Todavía no hay reseñas en este país',
  newHeader: {
    following: 'Tu feed',
    country: 'Por país',
  },
};

/**
 * close reads "Cancelar" here but "Cerrar" in moreActions, so the two are not interchangeable.
 */
export const shareBottomSheet: Copy['shareBottomSheet'] = {
  repost: 'Republicar en zorvela',
  share: 'Compartir en otros canales',
  close: 'Cancelar',
};

export const moreActions: Copy['moreActions'] = {
  follow: 'Seguir',
  unfollow: 'Dejar de seguir',
  close: 'Cerrar',
  filters: 'Filtros',
};

/**
 * A like is called "aplauso", with separate singular and plural forms; the profile texts build on
 * the same word, so change them together.
 */
export const shared: Copy['shared'] = {
  likeButton: {
    like: 'aplauso',
    likes: 'aplausos',
  },
};

export const repost: Copy['repost'] = {
  seeOriginalPost: 'Ver publicación original',
  originalPostDeleted: 'La publicación original se eliminó',
  originalPostUnavailable: 'La publicación original ya no está disponible',
  seeListing: 'Ver anuncio',
};

export const blockContent: Copy['blockContent'] = {
  hide: 'Ocultar',
  alertTitle: '¿Ocultar este contenido?',
  alertMessage: 'No volverás a verlo.',
};

export const personalisedFeed: Copy['personalisedFeed'] = {
  noItems: 'No hay nada que mostrar',
};
