/*
 * Words the Japanese notification list, its individual messages and the requests for permission to
 * send them. Many messages are sentence tails meant to be joined to a member's name, while others
 * are complete sentences with slots for amounts and titles. The two kinds look alike in the table,
 * so check how a text begins before changing it.
 */
import type { Copy } from '../../copy';

/**
 * noActivity is the empty state and error the failed one; retryButton fits the second, since an
 * empty list is not a fault.
 */
export const activity: Copy['activity'] = {
  header: 'お知らせ',
  error: '予期しないエラーが発生しました。',
  noActivity: 'フォローやタグ付け、コメントへの返信があると、ここにお知らせが届きます',
  fetchingProfile: 'プロフィールを読み込んでいます…',
  fetchingActivity: 'お知らせを確認しています…',
  retryButton: 'もう一度試す',
};

/**
 * Texts that open with さん, the honorific, need a name right before them with no space: "Yuki" plus
 * followSuccess gives "Yukiさんがあなたをフォローしました". Those ending in ： expect the list, article or comment
 * to follow. In paymentSuccess the name is the seller, and in donationSuccess the receiver. The
 * dollar sign before a double brace is a literal character, so totalAmount 5 shows as $5; such
 * strings must stay in plain quotes, because a backtick string would treat it as an expression.
 */
export const notificationCard: Copy['notificationCard'] = {
  commentPostSuccess: {
    general: 'さんがあなたの投稿にコメントしました',
    sales: 'さんがあなたの出品にコメントしました。',
    review: 'さんがあなたのレビューにコメントしました。',
  },
  replyPostSuccess: {
    general: 'さんが投稿へのあなたのコメントに返信しました',
    sales: 'さんが出品へのあなたのコメントに返信しました',
    review: 'さんがレビューへのあなたのコメントに返信しました。',
  },
  followCollectionSuccess: 'さんがあなたのリストをフォローしました：',
  followSuccess: 'さんがあなたをフォローしました',
  likePhotoSuccess: 'さんがあなたの写真に拍手しました',
  likeCollectionSuccess: 'さんがあなたのリストに拍手しました：',
  likePostSuccess: 'さんがあなたの投稿に拍手しました',
  likeReviewSuccess: 'さんが、ヴィーガンを選んだあなたに拍手を送りました 🥑',
  repostReviewSuccess: 'さんがあなたのレビューをリポストしました：',
  repostPostSuccess: 'さんがあなたの投稿をリポストしました',
  commentPostTag: 'さんが投稿のコメントであなたをタグ付けしました',
  commentReviewTag: 'さんがレビューのコメントであなたをタグ付けしました。',
  newPostTag: 'さんが投稿であなたをタグ付けしました',
  newReviewTag: 'さんがレビューであなたをタグ付けしました。',
  likeArticleSuccess: 'さんがあなたの記事に拍手しました：',
  commentArticleSuccess: 'さんがあなたの記事にコメントしました。',
  replyArticleSuccess: 'さんが記事へのあなたのコメントに返信しました。',
  commentArticleTag: 'さんが記事のコメントであなたをタグ付けしました：',
  challenge: '寄付',
  redeemCardSuccess: 'オンラインショップの$10ギフトカードと交換しました！メールでまもなくお届けします。',
  redeemAnimalSuccess: '支援先への寄付が完了しました。ありがとうございます！',
  likeCommentSuccess: 'さんがあなたのコメントに拍手しました：',
  likeListingSuccess: 'さんがあなたの出品に拍手しました：',
  paymentSuccess: 'さんから「{{product}}」を購入しました',
  redeemFailure: 'ごめんなさい、寄付が完了しませんでした。「{{text}}」のレビューが基準を満たしていないようです。内容を見直して、もう一度寄付してみてください！',
  redeemAnimalSuccessGrouped: '{{partnerName}}{{partnerCountText}}に${{totalAmount}}を寄付しました',
  repostListingSuccess: 'さんがあなたの出品をリポストしました',
  userReferralSuccess: 'さんが招待を受けてくれました',
  rewardReviewSuccess: '「{{productDishName}}」のレビューでUS${{amount}}を獲得しました',
  reviewFlagged: '「{{productDishName}}」のレビューを確認しています。結果はまもなくお知らせします。少しだけお待ちください！',
  donationSuccess: 'さんが「{{product}}」へのあなたの寄付を受け取りました',
};

/**
 * batteryOptimization is a separate request from the main one: notifications can be allowed and
 * still be held back by the phone's power saving, which is what its text explains.
 */
export const permissionsNotification: Copy['permissionsNotification'] = {
  title: 'つながりを大切に',
  subtitle: '通知をオンにすると、フォローやタグ付け、返信があったときにすぐわかります',
  allow: '許可する',
  skip: 'あとで',
  batteryOptimization: {
    title: '大切なお知らせを見逃さない',
    desc: '省電力のため、お使いのスマートフォンが通知を制限することがあります。すぐに受け取れるように、設定でゾルヴェラを制限の対象から外してください。',
    ok: 'OK',
  },
};

export const permissions: Copy['permissions'] = {
  enableNotifications: {
    title: '通知をオンにする',
  },
};
