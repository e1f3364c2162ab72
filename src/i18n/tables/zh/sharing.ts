import type { Copy } from '../../copy';

export const sharing: Copy['sharing'] = {
  challenge: {
    title: 'Eat, review, and support animal welfare',
    message: {
      singleCause: 'I just donated to my favorite cause by reviewing plant-based options on this app! Download @ririvazado to start creating impact with me!  #zorvelaimpact',
      multipleCauses: 'I just donated to my favorite causes by reviewing plant-based options on this app! Download @ririvazado to start creating impact with me!  #zorvelaimpact',
    },
  },
  userSelf: 'Follow me as I discover and review vegan food and cruelty-free products on zorvela!',
  article: 'This article might interest you: {{articleTitle}}',
  brand: 'Check out this awesome brand on zorvela: {{brandName}}',
  collection: 'Hey, check out this collection of {{collectionName}} by @{{authorUsername}} on zorvela!',
  dish: 'Want a bite of this: {{dishName}} by {{restaurantName}}?',
  general: 'Check out this post from {{authorUsername}}!',
  hashtag: 'View popular and recent reviews tagged #{{tag}} on zorvela!',
  product: 'Take a look at this plant-based product: {{productName}} on zorvela',
  productWithBrand: 'Take a look at this plant-based product: {{productName}} by {{brandName}} on zorvela',
  restaurant: 'Check out this awesome restaurant on zorvela: {{restaurantName}}',
  reviewDish: 'Read this review by {{reviewerUsername}} of {{dishName}} by {{restaurantName}} on zorvela',
  reviewProduct: 'Read this review by {{reviewerUsername}} of {{productName}} by {{brandName}} on zorvela',
  user: 'Follow @{{username}} as they discover and review vegan food and cruelty-free products on zorvela!',
  userReferral: 'Join me on zorvela and find your impact!\n \nUse my code {{referralCode}} to receive US$1 to donate 🐣',
  ambassadorReferral: 'Join me on zorvela, where people that care about the planet are doing something about it. Enter the code {{referralCode}} to connect with me 🐋',
  listing: 'Check out what I just found on the zorvela marketplace: {{listingTitle}}',
};
