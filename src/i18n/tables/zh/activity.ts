/*
 * Supplies the Chinese texts for the notification list, its cards and the prompts that ask for
 * permission to notify. Most card texts are predicates without a subject, so they read correctly
 * after the name of the member who acted.
 */
import type { Copy } from '../../copy';

export const activity: Copy['activity'] = {
  header: '通知',
  error: '出了点意外。',
  noActivity: '有人关注你、提到你或回复你时，通知会出现在这里',
  fetchingProfile: '正在加载你的个人主页…',
  fetchingActivity: '正在加载你的通知…',
  retryButton: '重试',
};

/**
 * A text such as 评论了你的帖子 needs a name in front, while those that begin with 你 address the reader
 * and stand alone. A closing full-width colon leads into something that follows, such as a list
 * title. In redeemAnimalSuccessGrouped the partner name and partnerCountText touch, so the count
 * text has to bring its own separator and may be empty for a single partner. Amounts stand before
 * 美元 and therefore come without a currency sign.
 */
export const notificationCard: Copy['notificationCard'] = {
  commentPostSuccess: {
    general: '评论了你的帖子',
    sales: '评论了你的商品',
    review: '评论了你的点评',
  },
  replyPostSuccess: {
    general: '回复了你在帖子下的评论',
    sales: '回复了你在商品下的评论',
    review: '回复了你的评论，见点评',
  },
  followCollectionSuccess: '关注了你的清单：',
  followSuccess: '关注了你',
  likePhotoSuccess: '为你发布的照片鼓掌',
  likeCollectionSuccess: '为你的清单鼓掌：',
  likePostSuccess: '为你的帖子鼓掌',
  likeReviewSuccess: '为你选择纯素鼓掌 🥑',
  repostReviewSuccess: '转发了你的点评：',
  repostPostSuccess: '转发了你的帖子',
  commentPostTag: '在帖子的评论里提到了你',
  commentReviewTag: '在点评的评论里提到了你：',
  newPostTag: '在帖子里提到了你',
  newReviewTag: '在点评里提到了你：',
  likeArticleSuccess: '为你的文章鼓掌：',
  commentArticleSuccess: '评论了你的文章',
  replyArticleSuccess: '回复了你的评论，见文章',
  commentArticleTag: '在文章的评论里提到了你：',
  challenge: '捐赠',
  redeemCardSuccess: '你兑换了一张 10 美元的网店礼品卡！奖励正通过邮件发送给你。',
  redeemAnimalSuccess: '你成功支持了一个有意义的公益项目！',
  likeCommentSuccess: '为你的评论鼓掌：',
  likeListingSuccess: '为你出售的好物鼓掌：',
  paymentSuccess: '把“{{product}}”卖给了你',
  redeemFailure: '哎呀，捐赠没有成功。你对“{{text}}”的点评不符合我们的标准。请修改点评，然后再捐一次吧！',
  redeemAnimalSuccessGrouped: '{{totalAmount}} 美元已捐给 {{partnerName}}{{partnerCountText}}',
  repostListingSuccess: '转发了你的商品',
  userReferralSuccess: '接受了你的邀请',
  rewardReviewSuccess: '你点评了“{{productDishName}}”，获得 {{amount}} 美元奖励',
  reviewFlagged: '你对“{{productDishName}}”的点评正在审核，很快就会通知你结果，敬请留意！',
  donationSuccess: '通过“{{product}}”收到了你的捐赠',
};

/**
 * batteryOptimization is a separate request: even with notifications allowed, a device's power
 * saving may hold them back, and the user lifts that in the settings.
 */
export const permissionsNotification: Copy['permissionsNotification'] = {
  title: '保持联系',
  subtitle: '开启通知，有人关注你、提到你或回复你时，马上就能知道',
  allow: '开启',
  skip: '以后再说',
  batteryOptimization: {
    title: '不错过任何通知',
    desc: '为了省电，你的设备可能会限制通知。想及时收到通知，请在设置中允许 zorvela 不受这些限制。',
    ok: '好',
  },
};

export const permissions: Copy['permissions'] = {
  enableNotifications: {
    title: '开启通知',
  },
};
