/*
 * Supplies the Italian messages for sharing a piece of content, a profile or an invitation outside
 * the app. The names in double braces are slots to be filled with real values, so they stay in
 * English and must keep their spelling while the words around them change. The type-only import
 * disappears at compile time; it lets the compiler check the keys against the shape shared by the
 * language tables.
 */
import type { Copy } from '../../copy';

/**
 * Entries differ by the values they need: product does without a brand, while productWithBrand and
 * reviewProduct would read badly with an empty brandName. The @ in collection and user is part of
 * the text, so a username that already carried one would show two. singleCause and multipleCauses
 * differ just in singular and plural, so an edit to one belongs in the other too. The 1 dollar in
 * userReferral is fixed text, not a slot.
 */
export const sharing: Copy['sharing'] = {
  challenge: {
    title: 'Mangia, recensisci e aiuta gli animali',
    message: {
      singleCause: 'Ho appena fatto una donazione alla mia causa preferita recensendo cibo e prodotti a base vegetale su questa app! Scarica @ririvazado e fai del bene insieme a me!  #zorvelaimpact',
      multipleCauses: 'Ho appena fatto una donazione alle mie cause preferite recensendo cibo e prodotti a base vegetale su questa app! Scarica @ririvazado e fai del bene insieme a me!  #zorvelaimpact',
    },
  },
  userSelf: 'Seguimi su zorvela: scopro e recensisco cibo vegano e prodotti cruelty-free!',
  article: 'Questo articolo potrebbe interessarti: {{articleTitle}}',
  brand: 'Guarda che bella marca ho trovato su zorvela: {{brandName}}',
  collection: "Ehi, dai un'occhiata alla lista {{collectionName}} di @{{authorUsername}} su zorvela!",
  dish: 'Ne vuoi un assaggio? {{dishName}} di {{restaurantName}}',
  general: 'Guarda questo post di {{authorUsername}}!',
  hashtag: 'Scopri le recensioni più popolari e recenti con #{{tag}} su zorvela!',
  product: 'Guarda questo prodotto a base vegetale su zorvela: {{productName}}',
  productWithBrand: 'Guarda questo prodotto a base vegetale su zorvela: {{productName}} di {{brandName}}',
  restaurant: 'Guarda che bel ristorante ho trovato su zorvela: {{restaurantName}}',
  reviewDish: 'Leggi su zorvela la recensione di {{reviewerUsername}}: {{dishName}} di {{restaurantName}}',
  reviewProduct: 'Leggi su zorvela la recensione di {{reviewerUsername}}: {{productName}} di {{brandName}}',
  user: 'Segui @{{username}} su zorvela: scopre e recensisce cibo vegano e prodotti cruelty-free!',
  userReferral: 'Vieni con me su zorvela e scopri quanto bene puoi fare!\n \nUsa il mio codice {{referralCode}}: ricevi US$1 da donare 🐣',
  ambassadorReferral: 'Vieni con me su zorvela, dove chi ha a cuore il pianeta si dà da fare. Inserisci il codice {{referralCode}} per entrare in contatto con me 🐋',
  listing: 'Guarda che cosa ho trovato sul Marketplace di zorvela: {{listingTitle}}',
};
