/*
 * Supplies the Chinese texts for the home feed, its empty state, and the actions on a post such as
 * sharing, reposting and hiding.
 */
import type { Copy } from '../../copy';

export const emptyFeed: Copy['emptyFeed'] = {
  welcome: '欢迎来到 zorvela',
  explain: '关注成员、品牌和餐厅，你的首页就会热闹起来',
  explore: '探索 zorvela',
  country: '看看你所在地区的点评',
  discover: '发现',
  products: '产品',
  dishes: '菜品',
  articles: '文章',
};

/**
 * followUsers and seeMoreReviews are two halves of one sentence, "follow more members" and "and
 * you will see more reviews", so they have to be reworded together. header and newHeader currently
 * hold the same labels.
 */
export const feed: Copy['feed'] = {
  header: {
    following: '关注动态',
    country: '地区动态',
  },
  title: '动态',
  endOfFeed: '动态都看完啦！',
  followUsers: '关注更多成员',
  seeMoreReviews: '就能看到更多点评。',
  noCountryReviews: '这个地区还没有点评',
  newHeader: {
    following: '关注动态',
    country: '地区动态',
  },
};

export const shareBottomSheet: Copy['shareBottomSheet'] = {
  repost: '转发到 zorvela',
  share: '分享到其他应用',
  close: '取消',
};

export const moreActions: Copy['moreActions'] = {
  follow: '关注',
  unfollow: '取消关注',
  close: '关闭',
  filters: '筛选',
};

/**
 * Both forms are equal because Chinese has no plural. The text opens with the measure word 次, so
 * it needs a number before it, as in 5 次鼓掌.
 */
export const shared: Copy['shared'] = {
  likeButton: {
    like: '次鼓掌',
    likes: '次鼓掌',
  },
};

export const repost: Copy['repost'] = {
  seeOriginalPost: '查看原帖',
  originalPostDeleted: '原帖已删除',
  originalPostUnavailable: '原帖已无法查看',
  seeListing: '查看商品',
};

export const blockContent: Copy['blockContent'] = {
  hide: '隐藏',
  alertTitle: '隐藏这条内容？',
  alertMessage: '你将不会再看到它。',
};

export const personalisedFeed: Copy['personalisedFeed'] = {
  noItems: '这里还没有内容',
};
