/**
 * The kinds of post, which `config.reviews.types` groups into reviews and posts.
 */
export enum ReviewType {
  Sales = 'sales',
  General = 'general',
  Product = 'product',
  Dish = 'dish',
}
