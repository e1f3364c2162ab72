/*
 * Holds the Chinese messages for sharing things from the app with others, one for each kind of
 * thing, with placeholders in double braces for names, titles and codes.
 */
import type { Copy } from '../../copy';

export const sharing: Copy['sharing'] = {
  challenge: {
    title: '吃美食、写点评，为动物福利出份力',
    message: {
      singleCause: '我刚刚在这个应用上点评了纯植物好物，还为我最喜欢的公益项目捐了款！下载 @ririvazado，和我一起带来改变吧！ #zorvelaimpact',
      multipleCauses: '我刚刚在这个应用上点评了纯植物好物，还为我最喜欢的几个公益项目捐了款！下载 @ririvazado，和我一起带来改变吧！ #zorvelaimpact',
    },
  },
  userSelf: '来 zorvela 关注我，一起发现和点评纯素美食与零残忍产品！',
  article: '这篇文章你可能会感兴趣：{{articleTitle}}',
  brand: '来 zorvela 看看这个超棒的品牌：{{brandName}}',
  collection: '嘿，来 zorvela 看看 @{{authorUsername}} 的清单“{{collectionName}}”！',
  dish: '想来一口吗？{{restaurantName}} 的“{{dishName}}”',
  general: '来看看 {{authorUsername}} 的帖子！',
  hashtag: '来 zorvela 看看 #{{tag}} 话题下的热门和最新点评！',
  product: '来 zorvela 看看这款纯植物产品：{{productName}}',
  productWithBrand: '来 zorvela 看看 {{brandName}} 的这款纯植物产品：{{productName}}',
  restaurant: '来 zorvela 看看这家超棒的餐厅：{{restaurantName}}',
  reviewDish: '来 zorvela 看看 {{reviewerUsername}} 怎么点评 {{restaurantName}} 的“{{dishName}}”',
  reviewProduct: '来 zorvela 看看 {{reviewerUsername}} 怎么点评 {{brandName}} 的“{{productName}}”',
  user: '来 zorvela 关注 @{{username}}，一起发现和点评纯素美食与零残忍产品！',
  userReferral: '来 zorvela 和我一起发挥影响力吧！\n \n使用我的邀请码 {{referralCode}}，就能获得 1 美元用于捐赠 🐣',
  ambassadorReferral: '来 zorvela 吧，这里的人关心地球，也在为它行动。输入邀请码 {{referralCode}}，和我成为伙伴 🐋',
  listing: '看看我在 zorvela 市集上发现了什么：{{listingTitle}}',
};
