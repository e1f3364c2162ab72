/*
 * Holds the French wording for member profiles: followers, liked items, suggestions, blocking, the
 * profile itself and its store. Unlike a table of pure constants, it reads settings while the
 * module loads, to build one error text with the contact address. Many empty states come in pairs,
 * where viewer texts speak to the owner of the page and user texts speak about somebody else.
 * Placeholders in double braces stay untouched here and are filled later by the code that shows
 * them.
 */
import { settings } from '@/app/settings';

import type { Copy } from '../../copy';

/**
 * alertMessage announces that the app restarts and that the member's contents disappear, so it has
 * to change whenever blocking behaves differently. offerToBlockMember stops at 'tu peux' without a
 * full stop and needs an action placed after it.
 */
export const blockMember: Copy['blockMember'] = {
  alertTitle: 'Bloquer ce membre ?',
  alertMessage: 'L’appli va redémarrer et tu ne verras plus aucun de ses contenus.',
  offerToBlockMember: 'Si tu ne veux plus voir les contenus et les commentaires de {{username}}, tu peux',
  blockMember: 'Bloquer {{username}}',
};

/**
 * Followers have a title and a text for both points of view. For followed members the user side
 * has a title too, but the viewer side has just viewerNoFollowing, so a layout can't count on a
 * title in each case.
 */
export const followers: Copy['followers'] = {
  header: 'Followers',
  following: 'Suivis',
  fetchingFollowing: 'Chargement des membres…',
  fetching: 'Chargement des followers…',
  viewerNoFollowersTitle: 'Partage ton aventure',
  viewerNoFollowers: 'Tout le monde aime les bonnes histoires ! Plus tu partages, plus on te suivra.',
  viewerNoFollowing: 'Suis les membres qui t’inspirent et découvre ce qu’ils partagent',
  userNoFollowersTitle: 'C’est plus sympa à plusieurs',
  userNoFollowers: 'Découvre avant tout le monde ses choix vegan',
  userNoFollowingTitle: 'Aucun membre suivi pour l’instant',
  userNoFollowing: 'Les membres suivis apparaîtront ici',
};

export const likedBy: Copy['likedBy'] = {
  fetching: 'Chargement des membres…',
  headerFollowed: 'Qui suit cette liste',
  headerLiked: 'Qui a applaudi',
};

/**
 * The two {{type}} slots need different forms. fetching already contains 'des', so 'avis' gives
 * 'Chargement des avis que tu applaudis', the same sentence as likedReviews.fetching. noLiked has
 * no article before the slot, so the value must bring its own, as in 'applaudis leurs avis !'.
 */
export const likedItems: Copy['likedItems'] = {
  header: 'Tes bravos',
  liked: 'applaudi',
  sections: {
    reviews: 'Avis',
    articles: 'Articles',
    collections: 'Listes',
  },
  noLikedTitle: 'Ça te plaît ?',
  fetching: 'Chargement des {{type}} que tu applaudis',
  noLiked: 'Remercie les membres qui t’inspirent : applaudis {{type}} !',
};

export const likedReviews: Copy['likedReviews'] = {
  header: 'Avis applaudis',
  liked: 'applaudi',
  fetching: 'Chargement des avis que tu applaudis',
  noLiked: 'Les avis que tu applaudis apparaîtront ici',
};

/**
 * The titles are in lower case to follow a number: '1 membre suggéré', '3 membres suggérés'. The
 * choice between them is made by the reader of the table; French also uses the singular for 0.
 */
export const suggestedUsers: Copy['suggestedUsers'] = {
  titleSingular: 'membre suggéré',
  titlePlural: 'membres suggérés',
  in: 'dans',
  seeAll: 'Tout voir',
  suggestedMembers: 'Membres suggérés',
};

export const suggestedUserCard: Copy['suggestedUserCard'] = {
  followers: 'followers',
  donated: 'donnés',
};

/**
 * following, followingSingular, notFollowingTitles and notFollowing share the same five keys, so a
 * new kind of followed item needs an entry in all four. The footer under store.edit.error is a
 * template literal, evaluated once on import: settings must be ready by then, and a later change
 * of contactEmail isn't picked up. It uses ${…} for that value, whereas {{field}} and {{name}}
 * wait for the display code. With 'Accroche' as field, required reads 'Champ obligatoire :
 * Accroche'. The \n in storyPlaceholder is a real line break.
 */
export const profile: Copy['profile'] = {
  viewerNoPostsTitle: 'Pas encore de posts',
  viewerNoPosts: 'Partage quelque chose avec la communauté !',
  createReview: 'Donner mon avis',
  createPost: 'Écrire un post',
  viewerNoReviewsTitle: 'Agis dès aujourd’hui',
  viewerNoReviews: 'À chaque découverte vegan, tu collectes de l’argent pour des causes qui comptent',
  userNoPostsTitle: 'Pas encore de posts',
  userNoPosts: 'Les posts de ce membre apparaîtront ici',
  userNoReviewsTitle: 'C’est plus sympa à plusieurs',
  userNoReviews: 'Découvre avant tout le monde ses choix vegan',
  following: {
    people: 'Membres',
    hashtags: 'Hashtags',
    brands: 'Marques',
    restaurants: 'Restaurants',
    collections: 'Listes',
  },
  followingSingular: {
    people: 'Membre',
    hashtags: 'Hashtag',
    brands: 'Marque',
    restaurants: 'Restaurant',
    collections: 'Liste',
  },
  notFollowingTitles: {
    people: 'Trouve l’inspiration',
    hashtags: 'Suis tes passions',
    brands: 'Ne rate aucune nouveauté',
    restaurants: 'Garde un œil sur tes restos',
    collections: 'Profite des bons plans',
  },
  notFollowing: {
    people: 'Suis des gens qui t’inspirent et fais le plein d’idées chaque jour dans ton fil !',
    hashtags: 'Suis les hashtags qui t’intéressent pour avoir un fil à ton goût.',
    brands: 'Suis des marques pour ne rien rater de leurs nouveautés et dénicher des produits que tu ne connais pas encore !',
    restaurants: 'Suis tes restaurants préférés et découvre ce qu’on en dit.',
    collections: 'Suis des listes pour trouver les meilleurs plats et produits recommandés par les membres.',
  },
  editProfile: 'Modifier le profil',
  vouchers: 'Bons',
  settings: 'Réglages',
  updateAvatar: 'Modifier la photo',
  updateAvatarError: 'Ta photo n’a pas pu être mise à jour. Réessaie.',
  chooseNewPhoto: 'Choisir une autre photo',
  setAvatar: 'Utiliser comme photo de profil',
  notFound: 'Membre introuvable',
  share: 'Partager le profil',
  userReferralTip: 'Offre à tes proches 1 $ pour un don et gagne 1 $ de participation zorvela. C’est nous qui régalons 🐣',
  viewerNoListingsTitle: 'Vends tes trouvailles durables',
  viewerNoListings: 'Tes annonces sur Marketplace apparaîtront ici',
  createListing: 'Créer ma première annonce',
  userNoListingsTitle: 'Pas encore d’annonces',
  userNoListings: 'Les annonces de ce membre apparaîtront ici',
  store: {
    sustainabilityStoryTitle: 'Engagement durable',
    listingsGridTitle: 'Annonces',
    edit: {
      title: 'Modifier la boutique',
      hint: 'Voici ta boutique',
      storyTitle: 'Ton histoire',
      storyPlaceholder: 'Raconte ton engagement durable !\nQue fais-tu pour réduire ton impact sur l’environnement ?',
      photoTitle: 'Tes photos',
      error: {
        title: 'Ta boutique n’a pas pu être mise à jour',
        body: 'Réessaie.',
        footer: `Si le problème persiste, écris-nous à ${settings.contactEmail}`,
      },
      inputs: {
        storeName: 'Nom de la boutique',
        story: 'Ton histoire et ton engagement durable',
        storyHeadline: 'Accroche',
        required: 'Champ obligatoire : {{field}}',
      },
    },
    imagesTitle: 'Photos',
    goToStore: 'Voir la boutique',
    noName: 'Boutique {{name}}',
    story: {
      hide: 'Réduire',
      expand: 'Lire toute l’histoire',
    },
    addToStore: 'Ajouter à la boutique',
  },
};

/**
 * Here close reads 'Annuler', not 'Fermer': the same key has different words in different tables,
 * so copy texts by table, not by key.
 */
export const userBottomSheet: Copy['userBottomSheet'] = {
  share: 'Partager ce profil',
  report: 'Signaler ce membre',
  block: 'Bloquer ce membre',
  close: 'Annuler',
};
