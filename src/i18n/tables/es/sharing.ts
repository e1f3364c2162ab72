/*
 * Builds the Spanish messages a member sends out of the app when sharing content, a profile or an
 * invitation. Names in double braces are slots for values supplied by the caller; they must keep
 * their exact spelling, while the words around them can move freely to suit Spanish grammar.
 */
import type { Copy } from '../../copy';

/**
 * The # and @ signs sit outside their slots, so values come without them: tag "vegano" gives
 * "#vegano", whereas "#vegano" would give "##vegano". The product text comes in two forms because
 * the branded one would end in a dangling "de" if there were no brand to fill in. The challenge
 * message likewise has a singular and a plural form, for one cause or several. In userReferral the
 * line breaks hold a blank line between the greeting and the code.
 */
export const sharing: Copy['sharing'] = {
  challenge: {
    title: 'Come, reseña y apoya el bienestar animal',
    message: {
      singleCause: '¡Acabo de donar a mi causa favorita reseñando opciones a base de plantas en esta app! Descarga @ririvazado y genera impacto conmigo. #zorvelaimpact',
      multipleCauses: '¡Acabo de donar a mis causas favoritas reseñando opciones a base de plantas en esta app! Descarga @ririvazado y genera impacto conmigo. #zorvelaimpact',
    },
  },
  userSelf: '¡Sígueme en zorvela! Descubro y reseño comida vegana y productos sin crueldad animal.',
  article: 'Puede que este artículo te interese: {{articleTitle}}',
  brand: 'Mira qué marca más genial encontré en zorvela: {{brandName}}',
  collection: '¡Hola! Mira la lista {{collectionName}} de @{{authorUsername}} en zorvela',
  dish: '¿Quieres probar esto? {{dishName}}, de {{restaurantName}}',
  general: '¡Mira esta publicación de {{authorUsername}}!',
  hashtag: '¡Mira las reseñas más populares y recientes con #{{tag}} en zorvela!',
  product: 'Échale un vistazo a este producto a base de plantas en zorvela: {{productName}}',
  productWithBrand: 'Échale un vistazo a este producto a base de plantas en zorvela: {{productName}}, de {{brandName}}',
  restaurant: 'Mira qué restaurante más genial encontré en zorvela: {{restaurantName}}',
  reviewDish: 'Lee en zorvela la reseña de {{reviewerUsername}} sobre {{dishName}}, de {{restaurantName}}',
  reviewProduct: 'Lee en zorvela la reseña de {{reviewerUsername}} sobre {{productName}}, de {{brandName}}',
  user: '¡Sigue a @{{username}} en zorvela! Descubre y reseña comida vegana y productos sin crueldad animal.',
  userReferral: '¡Únete a zorvela conmigo y encuentra tu impacto!\n \nUsa mi código {{referralCode}} y recibe US$1 para donar 🐣',
  ambassadorReferral: 'Ven a zorvela, donde la gente que quiere al planeta pasa a la acción. Usa el código {{referralCode}} para conectar conmigo 🐋',
  listing: 'Mira lo que acabo de encontrar en el Marketplace de zorvela: {{listingTitle}}',
};
