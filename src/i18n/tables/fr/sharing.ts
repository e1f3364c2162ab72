/*
 * Supplies the French wording for messages a member sends to invite others to the app or to point
 * them at something in it. The strings are plain text, and the names in double braces mark where
 * values are filled in. The type from Copy catches a missing required key, but a misspelt slot
 * name inside a string would pass unnoticed.
 */
import type { Copy } from '../../copy';

/**
 * Signs outside the braces are part of the text, so values must come without them: the tag "vegan"
 * gives "#vegan", while "#vegan" would give "##vegan". The same goes for the @ in collection and
 * user; general and the review texts show the bare name. In userReferral the space between the two
 * line breaks belongs to the blank line that sets the code apart.
 */
export const sharing: Copy['sharing'] = {
  challenge: {
    title: 'Mange, donne ton avis et soutiens le bien-être animal',
    message: {
      singleCause: 'Je viens de faire un don à ma cause préférée, juste en donnant mon avis sur des options végétales dans cette appli ! Télécharge @ririvazado et fais bouger les choses avec moi ! #zorvelaimpact',
      multipleCauses: 'Je viens de faire un don à mes causes préférées, juste en donnant mon avis sur des options végétales dans cette appli ! Télécharge @ririvazado et fais bouger les choses avec moi ! #zorvelaimpact',
    },
  },
  userSelf: 'Suis-moi sur zorvela : j’y partage mes découvertes vegan et sans cruauté !',
  article: 'Cet article pourrait te plaire : {{articleTitle}}',
  brand: 'Découvre cette super marque sur zorvela : {{brandName}}',
  collection: 'Hé, regarde la liste {{collectionName}} de @{{authorUsername}} sur zorvela !',
  dish: 'Ça te dit d’y goûter ? {{dishName}}, chez {{restaurantName}}',
  general: 'Regarde ce post de {{authorUsername}} !',
  hashtag: 'Découvre les avis populaires et récents avec #{{tag}} sur zorvela !',
  product: 'Regarde ce produit végétal sur zorvela : {{productName}}',
  productWithBrand: 'Regarde ce produit végétal sur zorvela : {{productName}}, de {{brandName}}',
  restaurant: 'Découvre ce super restaurant sur zorvela : {{restaurantName}}',
  reviewDish: 'Lis l’avis de {{reviewerUsername}} sur zorvela : {{dishName}}, chez {{restaurantName}}',
  reviewProduct: 'Lis l’avis de {{reviewerUsername}} sur zorvela : {{productName}}, de {{brandName}}',
  user: 'Suis @{{username}} sur zorvela et profite de ses découvertes vegan et sans cruauté !',
  userReferral: 'Rejoins-moi sur zorvela et trouve ton impact !\n \nAvec mon code {{referralCode}}, tu reçois 1 $US à donner 🐣',
  ambassadorReferral: 'Rejoins-moi sur zorvela, là où les gens qui aiment la planète passent à l’action. Avec le code {{referralCode}}, on reste en contact 🐋',
  listing: 'Regarde ce que je viens de trouver sur zorvela Marketplace : {{listingTitle}}',
};
