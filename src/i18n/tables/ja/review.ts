/*
 * Japanese wording for writing, showing and managing reviews, posts, media and comments. Limits on
 * photos, video and text length are written into the sentences as plain numbers, so changing a
 * limit in the code that enforces it means editing the text here too.
 */
import type { Copy } from '../../copy';

/**
 * The limits here are 1 to 10 photos and, for video, 60 seconds and under 100 MB. maxDuration says
 * 60 seconds and maxDurationAndSize says one minute, the same length, so both change together.
 */
export const media: Copy['media'] = {
  title: '写真と動画',
  titleWithoutVideos: '写真',
  selectedPhotos: {
    uploading: 'アップロード中',
    processing: '処理中',
  },
  maximumImagesAlert: '写真は10枚まで選べます',
  minImagesAlert: '写真を1枚以上追加してください',
  mediaUploadFailed: 'エラーが発生しました。もう一度お試しください',
  video: {
    maxDuration: '動画の長さは60秒までです。短くしてから、もう一度お試しください。',
    maxDurationAndSize: 'ごめんなさい、動画は1分以内、100MB未満にしてください。',
    playbackError: '問題が発生しました\nタップしてもう一度試す',
  },
};

/**
 * Moderated and removed are separate cases: the first cites the community guidelines, the second
 * just says the item is gone. currency holds a currency code, not a word to translate.
 * buyerTermsOfUse ends with the app's name so that the title of the terms can follow directly.
 */
export const review: Copy['review'] = {
  buyButton: {
    buy: '購入する',
    paymentSuccess: 'お支払いを処理しています。',
    paymentFailure: 'お支払いが完了しませんでした。',
    paymentError: 'お支払いを開始できませんでした。もう一度お試しください。',
    purchaseSuccess: '購入が完了しました',
    shareDeliveryInfo: 'このあとは、チャットで出品者に連絡しましょう',
    give: '寄付する',
    donationSuccess: '寄付が完了しました',
  },
  header: 'レビュー',
  editHeader: 'レビューを編集',
  minimumChar: 'レビューは50文字以上で書いてください',
  notFound: '投稿が見つかりませんでした',
  goBack: '戻る',
  communityGuidelines: 'コミュニティガイドライン',
  postModerated: 'ゾルヴェラのコミュニティガイドラインに違反したため、投稿は削除されました',
  postRemoved: 'この投稿は削除されました',
  reviewModerated: 'ゾルヴェラのコミュニティガイドラインに違反したため、レビューは削除されました',
  reviewRemoved: 'このレビューは削除されました',
  creatingPost: '投稿を作成しています…',
  creatingReview: 'レビューを作成しています…',
  updatingReview: 'レビューを更新しています…',
  uploadingPhotos: '写真をアップロードしています…',
  more: '続きを読む',
  comment: {
    commentAs: 'コメントをどうぞ：',
    placeholder: 'コメントを書く…',
    replyingTo: '返信先：',
  },
  deletingReview: 'レビューを削除しています…',
  deletingGeneralPost: '投稿を削除しています…',
  confirmDelete1: '本当に削除しますか？',
  confirmDeleteReview: '削除したレビューは元に戻せません。',
  confirmDeleteGeneralPost: '削除した投稿は元に戻せません。',
  chatWithSeller: 'チャット',
  currency: 'SGD',
  reportReceived1: '報告を受け付けました',
  reportReceived2: 'ご報告ありがとうございます。内容を確認しています。',
  originalPostDeleted: '元の投稿は削除されました',
  originalPostUnavailable: '元の投稿は表示できなくなりました',
  buyerTermsOfUse: '購入すると、次の内容に同意したことになります：ゾルヴェラ',
  soldOut: '売り切れ',
  pendingModeration: '審査中',
  ended: '終了',
};

/**
 * The three confirmDelete texts repeat those in review. confirmDelete1 is the question, and one of
 * the other two completes it according to what is being deleted.
 */
export const reviewModal: Copy['reviewModal'] = {
  edit: '編集',
  delete: '削除',
  share: 'シェア',
  report: '報告',
  reviewOf: 'レビュー：',
  generalPost: '投稿',
  salesPost: '出品',
  markAsSold: '売り切れにする',
  markAsAvailable: '販売中に戻す',
  confirmDelete1: '本当に削除しますか？',
  confirmDeleteReview: '削除したレビューは元に戻せません。',
  confirmDeleteGeneralPost: '削除した投稿は元に戻せません。',
  endCampaign: 'キャンペーンを終了',
  restartCampaign: 'キャンペーンを再開',
};

export const generalPost: Copy['generalPost'] = {
  shareSomethingText: 'コミュニティのみんなにシェアしましょう',
  placeholderTextInput: 'どんなことをシェアしますか？',
  discardPostTitle: '投稿を破棄しますか？',
  discardPostChanges: '変更を破棄しますか？',
  linkPreviewTitle: 'リンクのプレビュー',
};

export const updateToReview: Copy['updateToReview'] = {
  updateButton: '更新してレビューする',
  title: 'レビューが新しくなりました！',
};

export const comments: Copy['comments'] = {
  deleteComment: 'コメントを削除',
  areYouSureYouWantToDeleteThisComment: 'このコメントを削除しますか？\n削除すると元に戻せません。',
  deleted: 'このコメントは削除されました',
};
