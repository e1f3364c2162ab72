import type { Copy } from '../../copy';

export const media: Copy['media'] = {
  title: 'Photos and videos',
  titleWithoutVideos: 'Photos',
  selectedPhotos: {
    uploading: 'Uploading',
    processing: 'Processing',
  },
  maximumImagesAlert: 'You can select up to 10 photos',
  minImagesAlert: 'At least 1 photo required',
  mediaUploadFailed: 'An error occurred, please try again',
  video: {
    maxDuration: 'Maximum video length is 60 seconds. Please trim your video and try again.',
    maxDurationAndSize: 'Sorry, videos must be 1 minute or less and less than 100MB.',
    playbackError: 'Something went wrong\nTap to try again',
  },
};

export const review: Copy['review'] = {
  buyButton: {
    buy: 'Buy',
    paymentSuccess: 'Your payment is being processed.',
    paymentFailure: 'Your payment was not successful.',
    paymentError: 'There was an error initiating the payment. Please try again.',
    purchaseSuccess: 'Purchase successful',
    shareDeliveryInfo: 'Follow up with seller in chat',
    give: 'Give',
    donationSuccess: 'Donation successful',
  },
  header: 'Review',
  editHeader: 'Edit Review',
  minimumChar: 'Minimum 50 characters required for the review',
  notFound: 'The post could not be found',
  goBack: 'Go back',
  communityGuidelines: 'Community Guidelines',
  postModerated: "Post removed for violating zorvela's community guidelines",
  postRemoved: 'This post has been deleted',
  reviewModerated: "Review removed for violating zorvela's community guidelines",
  reviewRemoved: 'This review has been deleted',
  creatingPost: 'Creating your post...',
  creatingReview: 'Creating your review...',
  updatingReview: 'Updating your review...',
  uploadingPhotos: 'Uploading your photos...',
  more: 'more',
  comment: {
    commentAs: 'Comment as',
    placeholder: 'Add a comment...',
    replyingTo: 'Replying to',
  },
  deletingReview: 'Deleting your review...',
  deletingGeneralPost: 'Deleting your post...',
  confirmDelete1: 'Are you sure?',
  confirmDeleteReview: 'This action cannot be undone. Proceed to delete review?',
  confirmDeleteGeneralPost: 'This action cannot be undone. Proceed to delete post?',
  chatWithSeller: 'Chat',
  currency: 'SGD',
  reportReceived1: 'We received your report',
  reportReceived2: 'Thank you for your report, we are looking into it.',
  originalPostDeleted: 'The original post has been deleted',
  originalPostUnavailable: 'The original post is no longer available',
  buyerTermsOfUse: "By making a purchase you accept zorvela's",
  soldOut: 'Sold out',
  pendingModeration: 'Pending moderation',
  ended: 'Ended',
};

export const reviewModal: Copy['reviewModal'] = {
  edit: 'Edit',
  delete: 'Delete',
  share: 'Share',
  report: 'Report',
  reviewOf: 'Review of',
  generalPost: 'Post',
  salesPost: 'Listing',
  markAsSold: 'Mark as Sold',
  markAsAvailable: 'Mark as Available',
  confirmDelete1: 'Are you sure?',
  confirmDeleteReview: 'This action cannot be undone. Proceed to delete review?',
  confirmDeleteGeneralPost: 'This action cannot be undone. Proceed to delete post?',
  endCampaign: 'End campaign',
  restartCampaign: 'Restart campaign',
};

export const generalPost: Copy['generalPost'] = {
  shareSomethingText: 'Share something with the community',
  placeholderTextInput: 'What do you want to share?',
  discardPostTitle: 'Discard your post?',
  discardPostChanges: 'Discard your changes?',
  linkPreviewTitle: 'Link Preview',
};

export const updateToReview: Copy['updateToReview'] = {
  updateButton: 'UPDATE TO REVIEW',
  title: 'We have a new Review experience!',
};

export const comments: Copy['comments'] = {
  deleteComment: 'Delete comment',
  areYouSureYouWantToDeleteThisComment: 'Are you sure you want to delete this comment?\nThis action cannot be undone.',
  deleted: 'This comment has been deleted',
};
