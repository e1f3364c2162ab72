import type { Copy } from '../../copy';

export const activity: Copy['activity'] = {
  header: 'Activity',
  error: 'An unexpected error has occurred.',
  noActivity: 'This is where you can find your notifications when other members follow, tag and respond to you',
  fetchingProfile: 'Fetching your profile...',
  fetchingActivity: 'Looking for your activity...',
  retryButton: 'Retry',
};

export const notificationCard: Copy['notificationCard'] = {
  commentPostSuccess: {
    general: 'commented on your post',
    sales: 'commented on your listing',
    review: 'commented on your review of',
  },
  replyPostSuccess: {
    general: 'replied to your comment on the post',
    sales: 'replied to your comment on the listing',
    review: 'replied to your comment on the review of',
  },
  followCollectionSuccess: 'started following your list:',
  followSuccess: 'started following you',
  likePhotoSuccess: 'applauded a photo you posted',
  likeCollectionSuccess: 'applauded your list:',
  likePostSuccess: 'applauded your post',
  likeReviewSuccess: 'applauds you for choosing vegan 🥑',
  repostReviewSuccess: 'reposted your review of',
  repostPostSuccess: 'reposted your post',
  commentPostTag: 'tagged you in a comment of a post',
  commentReviewTag: 'tagged you in a comment of a review of',
  newPostTag: 'tagged you in a post',
  newReviewTag: 'tagged you in a review of',
  likeArticleSuccess: 'applauded your article',
  commentArticleSuccess: 'commented on your article',
  replyArticleSuccess: 'replied to your comment on the article',
  commentArticleTag: 'tagged you in a comment on the article',
  challenge: 'Donations',
  redeemCardSuccess: 'You redeemed a $10 gift card from an online retailer! Your reward is on its way to you by email.',
  redeemAnimalSuccess: 'You successfully donated to an impactful cause!',
  likeCommentSuccess: 'applauded your comment:',
  likeListingSuccess: 'applauded you for selling',
  paymentSuccess: 'sold you {{product}}',
  redeemFailure: 'Oh dear! Your donation was unsuccessful. Your review of {{text}} was flagged for not meeting our criteria. Please update it and try donating again!',
  redeemAnimalSuccessGrouped: '${{totalAmount}} donated to {{partnerName}} {{partnerCountText}}',
  repostListingSuccess: 'reposted your listing',
  userReferralSuccess: 'has accepted your invite',
  rewardReviewSuccess: 'You got a reward of US${{amount}} for your review of {{productDishName}}',
  reviewFlagged: 'You review of {{productDishName}} is being moderated, you will be notified soon. Stay tuned!',
  donationSuccess: 'received your donation through {{product}}',
};

export const permissionsNotification: Copy['permissionsNotification'] = {
  title: 'Stay in touch',
  subtitle: 'Allow notifications to know when members follow, tag and respond to you',
  allow: 'Allow',
  skip: 'Not now',
  batteryOptimization: {
    title: 'Never miss a notification',
    desc: 'Your device may restrict notifications to save power. To receive them on time, allow zorvela to ignore these restrictions in your settings.',
    ok: 'OK',
  },
};

export const permissions: Copy['permissions'] = {
  enableNotifications: {
    title: 'Turn on notifications',
  },
};
