/*
 * Covers the Japanese texts around the feed: its empty and end states, sharing and reposting, and
 * hiding content.
 */
import type { Copy } from '../../copy';

/**
 * Apart from the welcome and its explanation, the entries point to other places to start from, for
 * a member whose feed is still empty.
 */
export const emptyFeed: Copy['emptyFeed'] = {
  welcome: 'ゾルヴェラへようこそ',
  explain: 'メンバーやブランド、レストランをフォローすると、フィードがにぎやかになります',
  explore: 'ゾルヴェラを見てまわる',
  country: 'お住まいの国のレビューを見る',
  discover: '見つける',
  products: '商品',
  dishes: '料理',
  articles: '記事',
};

/**
 * followUsers and seeMoreReviews are two halves of one sentence and must stay in that order.
 * header and newHeader hold the same two labels, so reword both.
 */
export const feed: Copy['feed'] = {
  header: {
    following: 'フォロー中',
    country: '国別',
  },
  title: 'フィード',
  endOfFeed: 'フィードはここまでです！',
  followUsers: 'ほかのメンバーをフォローすると',
  seeMoreReviews: 'もっとレビューを楽しめます。',
  noCountryReviews: 'この国のレビューはまだありません',
  newHeader: {
    following: 'フォロー中',
    country: '国別',
  },
};

/**
 * close reads キャンセル (cancel) here but 閉じる (close) in moreActions.
 */
export const shareBottomSheet: Copy['shareBottomSheet'] = {
  repost: 'ゾルヴェラでリポスト',
  share: 'ほかのアプリでシェア',
  close: 'キャンセル',
};

/**
 * follow and unfollow are the two sides of one toggle, chosen by whether the member is already
 * followed.
 */
export const moreActions: Copy['moreActions'] = {
  follow: 'フォロー',
  unfollow: 'フォローをやめる',
  close: '閉じる',
  filters: '絞り込み',
};

/**
 * like and likes are equal because the Japanese noun does not change with the count; both keys
 * remain so that a lookup by number works.
 */
export const shared: Copy['shared'] = {
  likeButton: {
    like: '拍手',
    likes: '拍手',
  },
};

/**
 * originalPostDeleted says the post was removed; originalPostUnavailable says just that it can no
 * longer be shown, without giving a reason.
 */
export const repost: Copy['repost'] = {
  seeOriginalPost: '元の投稿を見る',
  originalPostDeleted: '元の投稿は削除されました',
  originalPostUnavailable: '元の投稿は表示できなくなりました',
  seeListing: '出品を見る',
};

/**
 * hide labels the action, and the alert texts ask for confirmation and state the consequence.
 */
export const blockContent: Copy['blockContent'] = {
  hide: '非表示にする',
  alertTitle: 'この内容を非表示にしますか？',
  alertMessage: '今後、この内容は表示されません。',
};

/**
 * A neutral empty message that does not blame filters or the connection.
 */
export const personalisedFeed: Copy['personalisedFeed'] = {
  noItems: '表示するものがありません',
};
