/*
 * Holds the Spanish texts for member profiles: followers, applauded items, suggested members,
 * blocking, and the member's own shop. Keys starting with viewer address the owner of the profile,
 * and those starting with user speak to a visitor about someone else. Most values are plain
 * strings or templates with placeholders in double braces. The exception is the shop's error
 * footer, which reads the contact address from settings while the module loads, so settings is a
 * real runtime import and not just a type.
 */
import { settings } from '@/app/settings';

import type { Copy } from '../../copy';

/**
 * offerToBlockMember ends in "puedes" and leads into blockMember; both need the same username.
 * alertMessage promises that the app restarts and the member's content disappears, so it has to
 * change if blocking comes to behave differently.
 */
export const blockMember: Copy['blockMember'] = {
  alertTitle: '¿Bloquear a este miembro?',
  alertMessage: 'La app se reiniciará y dejarás de ver todo su contenido.',
  offerToBlockMember: 'Si no quieres ver más publicaciones ni comentarios de {{username}}, puedes',
  blockMember: 'Bloquear a {{username}}',
};

/**
 * userNoFollowers invites the visitor to follow, with "comparta" referring to the profile's owner,
 * whereas viewerNoFollowers encourages the owner to share more. Swapping a viewer text with a user
 * text would address the wrong person.
 */
export const followers: Copy['followers'] = {
  header: 'Seguidores',
  following: 'Siguiendo',
  fetchingFollowing: 'Cargando miembros...',
  fetching: 'Cargando seguidores...',
  viewerNoFollowersTitle: 'Comparte tu aventura',
  viewerNoFollowers: '¡A todo el mundo le encantan las historias! Cuanto más compartas, más gente te seguirá.',
  viewerNoFollowing: 'Sigue a miembros que te inspiren y descubre lo que comparten',
  userNoFollowersTitle: 'En compañía es más divertido',
  userNoFollowers: 'Entérate antes que nadie cuando comparta sus opciones veganas',
  userNoFollowingTitle: 'Todavía no sigue a nadie',
  userNoFollowing: 'Los miembros que siga aparecerán aquí',
};

export const likedBy: Copy['likedBy'] = {
  fetching: 'Cargando miembros...',
  headerFollowed: 'Seguidores',
  headerLiked: 'Aplausos',
};

/**
 * In noLiked, type has to be a plural noun with its article to read well: "las reseñas" gives
 * "¡aplaude las reseñas que más te gusten!". The same value fits fetching: "Buscando las reseñas
 * que aplaudiste".
 */
export const likedItems: Copy['likedItems'] = {
  header: 'Tus aplausos',
  liked: 'aplaudido',
  sections: {
    reviews: 'Reseñas',
    articles: 'Artículos',
    collections: 'Listas',
  },
  noLikedTitle: '¿Te gusta lo que ves?',
  fetching: 'Buscando {{type}} que aplaudiste',
  noLiked: 'Da las gracias a quienes te inspiran: ¡aplaude {{type}} que más te gusten!',
};

/**
 * "aplaudida" is feminine to agree with "reseña", while likedItems uses the masculine "aplaudido"
 * for mixed content.
 */
export const likedReviews: Copy['likedReviews'] = {
  header: 'Reseñas aplaudidas',
  liked: 'aplaudida',
  fetching: 'Buscando reseñas que aplaudiste',
  noLiked: 'Las reseñas que aplaudas aparecerán aquí',
};

/**
 * The singular and plural titles are lowercase fragments, and "en" can join them to what follows,
 * as in "miembros sugeridos en …".
 */
export const suggestedUsers: Copy['suggestedUsers'] = {
  titleSingular: 'miembro sugerido',
  titlePlural: 'miembros sugeridos',
  in: 'en',
  seeAll: 'Ver todo',
  suggestedMembers: 'Miembros sugeridos',
};

export const suggestedUserCard: Copy['suggestedUserCard'] = {
  followers: 'seguidores',
  donated: 'donado',
};

/**
 * following, followingSingular, notFollowingTitles and notFollowing share the same keys, from
 * people to collections, so a new kind of followed item needs an entry in all four. The error
 * footer is a template literal, filled once at module load; a later change to
 * settings.contactEmail does not reach it. Texts in double braces stay open until a value is
 * supplied: field "Ciudad" turns required into "Falta completar: Ciudad". The \n in
 * storyPlaceholder puts its question on a second line. The $1 amounts in userReferralTip are fixed
 * text.
 */
export const profile: Copy['profile'] = {
  viewerNoPostsTitle: 'Todavía no hay publicaciones',
  viewerNoPosts: '¡Comparte algo con la comunidad!',
  createReview: 'Escribir una reseña',
  createPost: 'Crear una publicación',
  viewerNoReviewsTitle: 'Empieza hoy a generar impacto',
  viewerNoReviews: 'Cada vez que pruebas algo vegano, recaudas fondos para buenas causas',
  userNoPostsTitle: 'Todavía no hay publicaciones',
  userNoPosts: 'Las publicaciones de este miembro aparecerán aquí',
  userNoReviewsTitle: 'En compañía es más divertido',
  userNoReviews: 'Entérate antes que nadie cuando comparta sus opciones veganas',
  following: {
    people: 'Miembros',
    hashtags: 'Hashtags',
    brands: 'Marcas',
    restaurants: 'Restaurantes',
    collections: 'Listas',
  },
  followingSingular: {
    people: 'Miembro',
    hashtags: 'Hashtag',
    brands: 'Marca',
    restaurants: 'Restaurante',
    collections: 'Lista',
  },
  notFollowingTitles: {
    people: 'Déjate inspirar',
    hashtags: 'Sigue lo que te interesa',
    brands: 'Entérate de las novedades',
    restaurants: 'Mantente al día',
    collections: 'No te pierdas nada',
  },
  notFollowing: {
    people: '¡Sigue a gente que te inspire y llena tu feed de ideas cada día!',
    hashtags: 'Sigue los hashtags que te interesan y pon tu feed a tu gusto.',
    brands: '¡Sigue marcas para conocer sus novedades y esos productos que aún no habías descubierto!',
    restaurants: 'Sigue tus restaurantes favoritos y descubre qué se dice de ellos.',
    collections: 'Sigue listas para encontrar los mejores platos y productos que sugieren otros miembros.',
  },
  editProfile: 'Editar perfil',
  vouchers: 'Vales',
  settings: 'Ajustes',
  updateAvatar: 'Editar foto',
  updateAvatarError: 'No pudimos actualizar tu foto. Inténtalo de nuevo.',
  chooseNewPhoto: 'Elegir otra foto',
  setAvatar: 'Usar como foto de perfil',
  notFound: 'No encontramos a este miembro',
  share: 'Compartir perfil',
  userReferralTip: 'Regala a tus amistades $1 para donar y gana $1 en zorvela Equity. Invita la casa 🐣',
  viewerNoListingsTitle: 'Empieza a vender tus productos sostenibles',
  viewerNoListings: 'Lo que anuncies en el Marketplace aparecerá aquí',
  createListing: 'Crear mi primer anuncio',
  userNoListingsTitle: 'Todavía no hay anuncios',
  userNoListings: 'Los anuncios de este miembro aparecerán aquí',
  store: {
    sustainabilityStoryTitle: 'Historia de sostenibilidad',
    listingsGridTitle: 'Anuncios',
    edit: {
      title: 'Editar tienda',
      hint: 'Estás viendo tu tienda',
      storyTitle: 'Tu historia',
      storyPlaceholder: '¡Comparte tu historia de sostenibilidad!\n¿Qué haces para reducir tu huella en el medio ambiente?',
      photoTitle: 'Tus fotos',
      error: {
        title: 'No pudimos actualizar tu tienda',
        body: 'Inténtalo de nuevo.',
        footer: `Si el problema continúa, escríbenos a ${settings.contactEmail}`,
      },
      inputs: {
        storeName: 'Nombre de la tienda',
        story: 'Tu historia de sostenibilidad y de venta',
        storyHeadline: 'Titular de tu historia',
        required: 'Falta completar: {{field}}',
      },
    },
    imagesTitle: 'Fotos',
    goToStore: 'Ver tienda',
    noName: 'Tienda de {{name}}',
    story: {
      hide: 'Ocultar',
      expand: 'Ver la historia completa',
    },
    addToStore: 'Añadir a la tienda',
  },
};

/**
 * report and block say "este miembro" and need no name, unlike blockMember.blockMember, which
 * takes a username.
 */
export const userBottomSheet: Copy['userBottomSheet'] = {
  share: 'Compartir este perfil',
  report: 'Denunciar a este miembro',
  block: 'Bloquear a este miembro',
  close: 'Cancelar',
};
