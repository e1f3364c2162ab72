/*
 * Holds the Chinese texts for writing, editing, deleting and reporting reviews and posts, for the
 * media that go with them, for comments, and for buying or donating from a post. The constants do
 * not refer to each other, so a phrase that two of them need stands in both.
 */
import type { Copy } from '../../copy';

/**
 * The limits (1 to 10 photos, 60 seconds, 100MB) are written out as plain words, not as
 * placeholders. A changed limit therefore needs a new text here, and the video length stands in
 * two of them: as 60 seconds and as 1 minute.
 */
export const media: Copy['media'] = {
  title: '照片和视频',
  titleWithoutVideos: '照片',
  selectedPhotos: {
    uploading: '正在上传',
    processing: '正在处理',
  },
  maximumImagesAlert: '最多选择 10 张照片',
  minImagesAlert: '请至少添加 1 张照片',
  mediaUploadFailed: '上传时出错了，请再试一次',
  video: {
    maxDuration: '视频最长 60 秒。请剪短后再试一次。',
    maxDurationAndSize: '抱歉，视频不能超过 1 分钟，且须小于 100MB。',
    playbackError: '出了点问题\n点一下重试',
  },
};

/**
 * `buyerTermsOfUse` breaks off after "zorvela 的" ("zorvela's"), so it reads as a sentence only if
 * the name of the terms follows it. `currency` is a currency code rather than a word to translate.
 */
export const review: Copy['review'] = {
  buyButton: {
    buy: '购买',
    paymentSuccess: '正在处理你的付款。',
    paymentFailure: '付款没有成功。',
    paymentError: '发起付款时出错了，请再试一次。',
    purchaseSuccess: '购买成功',
    shareDeliveryInfo: '在聊天中和卖家确认细节',
    give: '捐赠',
    donationSuccess: '捐赠成功',
  },
  header: '点评',
  editHeader: '编辑点评',
  minimumChar: '点评至少需要 50 个字',
  notFound: '找不到这条帖子',
  goBack: '返回',
  communityGuidelines: '社区准则',
  postModerated: '帖子违反了 zorvela 的社区准则，已被移除',
  postRemoved: '这条帖子已删除',
  reviewModerated: '点评违反了 zorvela 的社区准则，已被移除',
  reviewRemoved: '这条点评已删除',
  creatingPost: '正在发布帖子…',
  creatingReview: '正在发布点评…',
  updatingReview: '正在更新点评…',
  uploadingPhotos: '正在上传照片…',
  more: '展开',
  comment: {
    commentAs: '评论身份：',
    placeholder: '写评论…',
    replyingTo: '正在回复',
  },
  deletingReview: '正在删除点评…',
  deletingGeneralPost: '正在删除帖子…',
  confirmDelete1: '确定删除吗？',
  confirmDeleteReview: '点评删除后无法恢复。要删除吗？',
  confirmDeleteGeneralPost: '帖子删除后无法恢复。要删除吗？',
  chatWithSeller: '聊天',
  currency: 'SGD',
  reportReceived1: '我们收到了你的举报',
  reportReceived2: '谢谢你的举报，我们正在核实。',
  originalPostDeleted: '原帖已删除',
  originalPostUnavailable: '原帖已无法查看',
  buyerTermsOfUse: '购买即表示你接受 zorvela 的',
  soldOut: '已售罄',
  pendingModeration: '审核中',
  ended: '已结束',
};

/**
 * The three delete confirmations repeat those in `review` word for word. Change both places
 * together, or the same question will be worded in two ways.
 */
export const reviewModal: Copy['reviewModal'] = {
  edit: '编辑',
  delete: '删除',
  share: '分享',
  report: '举报',
  reviewOf: '点评：',
  generalPost: '帖子',
  salesPost: '商品',
  markAsSold: '标记为已售出',
  markAsAvailable: '标记为在售',
  confirmDelete1: '确定删除吗？',
  confirmDeleteReview: '点评删除后无法恢复。要删除吗？',
  confirmDeleteGeneralPost: '帖子删除后无法恢复。要删除吗？',
  endCampaign: '结束筹款',
  restartCampaign: '重新开始筹款',
};

export const generalPost: Copy['generalPost'] = {
  shareSomethingText: '和大家分享点什么',
  placeholderTextInput: '你想分享什么？',
  discardPostTitle: '放弃发布？',
  discardPostChanges: '放弃更改？',
  linkPreviewTitle: '链接预览',
};

export const updateToReview: Copy['updateToReview'] = {
  updateButton: '更新后写点评',
  title: '全新的点评体验来啦！',
};

export const comments: Copy['comments'] = {
  deleteComment: '删除评论',
  areYouSureYouWantToDeleteThisComment: '确定要删除这条评论吗？\n删除后无法恢复。',
  deleted: '这条评论已删除',
};
