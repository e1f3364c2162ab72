/*
 * Supplies the Chinese texts for member profiles: followers and followed items, applauded content,
 * suggested members, a member's store, and blocking or reporting someone. Most of it is constant,
 * but one store error takes the contact address from the settings, so that module has to be loaded
 * first. Many texts come in a viewer and a user version, the first speaking to members about their
 * own profile and the second describing someone else's.
 */
import { settings } from '@/app/settings';

import type { Copy } from '../../copy';

/**
 * offerToBlockMember ends in 你可以, "you can", so the blockMember text or a similar action has to
 * follow it.
 */
export const blockMember: Copy['blockMember'] = {
  alertTitle: '屏蔽这位成员？',
  alertMessage: '应用将会重启，之后你不会再看到对方的任何内容。',
  offerToBlockMember: '如果不想再看到 {{username}} 的内容和评论，你可以',
  blockMember: '屏蔽 {{username}}',
};

export const followers: Copy['followers'] = {
  header: '粉丝',
  following: '已关注',
  fetchingFollowing: '正在加载成员…',
  fetching: '正在加载粉丝…',
  viewerNoFollowersTitle: '分享你的探索之旅',
  viewerNoFollowers: '大家都爱听故事！你分享得越多，关注你的人就越多。',
  viewerNoFollowing: '关注带给你灵感的成员，看看他们在分享什么',
  userNoFollowersTitle: '有朋友一起更有趣',
  userNoFollowers: '关注对方，第一时间看到新分享的纯素选择',
  userNoFollowingTitle: '还没有关注任何人',
  userNoFollowing: '对方关注的成员会出现在这里',
};

export const likedBy: Copy['likedBy'] = {
  fetching: '正在加载成员…',
  headerFollowed: '关注这份清单的人',
  headerLiked: '为它鼓掌的人',
};

/**
 * The type value lands in the middle of a sentence without spaces: with 文章, fetching reads
 * 正在加载你鼓过掌的文章. It therefore has to be a Chinese noun such as the section labels, not a section
 * key.
 */
export const likedItems: Copy['likedItems'] = {
  header: '我鼓过掌的',
  liked: '鼓过掌',
  sections: {
    reviews: '点评',
    articles: '文章',
    collections: '清单',
  },
  noLikedTitle: '看到喜欢的了吗？',
  fetching: '正在加载你鼓过掌的{{type}}',
  noLiked: '遇到{{type}}，就为带给你灵感的成员鼓鼓掌吧！',
};

export const likedReviews: Copy['likedReviews'] = {
  header: '我鼓过掌的点评',
  liked: '鼓过掌',
  fetching: '正在加载你鼓过掌的点评',
  noLiked: '你鼓过掌的点评会出现在这里',
};

/**
 * Singular and plural are equal, and both start with the measure word 位, so they follow a count,
 * as in 3 位推荐成员.
 */
export const suggestedUsers: Copy['suggestedUsers'] = {
  titleSingular: '位推荐成员',
  titlePlural: '位推荐成员',
  in: '位于',
  seeAll: '查看全部',
  suggestedMembers: '推荐成员',
};

export const suggestedUserCard: Copy['suggestedUserCard'] = {
  followers: '粉丝',
  donated: '已捐赠',
};

/**
 * The error footer is a template literal, so the address is filled in once, when the module loads;
 * a later change of the setting does not reach this text. The double-brace markers are different:
 * they stay in the string, and with field set to 店铺名称 the required text reads 请填写店铺名称. following
 * and followingSingular hold equal words because Chinese nouns do not change with number. The \n
 * in storyPlaceholder is a real line break.
 */
export const profile: Copy['profile'] = {
  viewerNoPostsTitle: '还没有帖子',
  viewerNoPosts: '和大家分享点什么吧！',
  createReview: '写点评',
  createPost: '发帖',
  viewerNoReviewsTitle: '今天就带来一点改变',
  viewerNoReviews: '每次尝试纯素，你都在为有意义的公益项目筹款',
  userNoPostsTitle: '还没有帖子',
  userNoPosts: '这位成员的帖子会出现在这里',
  userNoReviewsTitle: '有朋友一起更有趣',
  userNoReviews: '关注对方，第一时间看到新分享的纯素选择',
  following: {
    people: '成员',
    hashtags: '话题',
    brands: '品牌',
    restaurants: '餐厅',
    collections: '清单',
  },
  followingSingular: {
    people: '成员',
    hashtags: '话题',
    brands: '品牌',
    restaurants: '餐厅',
    collections: '清单',
  },
  notFollowingTitles: {
    people: '寻找灵感',
    hashtags: '关注你的兴趣',
    brands: '新品抢先知',
    restaurants: '不错过好味道',
    collections: '收集好推荐',
  },
  notFollowing: {
    people: '关注带给你灵感的人，让首页每天都有新惊喜！',
    hashtags: '关注感兴趣的话题，打造你自己的首页。',
    brands: '关注品牌，了解它们的新品，也发现你可能错过的好产品！',
    restaurants: '关注你喜欢的餐厅，看看大家怎么说。',
    collections: '关注清单，收获其他成员推荐的好菜品和好产品。',
  },
  editProfile: '编辑个人资料',
  vouchers: '优惠券',
  settings: '设置',
  updateAvatar: '更换头像',
  updateAvatarError: '更换头像时出错了，请再试一次。',
  chooseNewPhoto: '选择新照片',
  setAvatar: '设为头像',
  notFound: '找不到这位成员',
  share: '分享个人主页',
  userReferralTip: '送好友 1 美元用于捐赠，你也能获得 1 美元的 zorvela 股权。我们请客 🐣',
  viewerNoListingsTitle: '开始出售你的可持续好物',
  viewerNoListings: '你在市集发布的商品会出现在这里',
  createListing: '发布第一件商品',
  userNoListingsTitle: '还没有商品',
  userNoListings: '这位成员的商品会出现在这里',
  store: {
    sustainabilityStoryTitle: '可持续故事',
    listingsGridTitle: '商品',
    edit: {
      title: '编辑店铺',
      hint: '你正在查看自己的店铺',
      storyTitle: '你的故事',
      storyPlaceholder: '分享你的可持续故事吧！\n为了减少对环境的影响，你做了哪些努力？',
      photoTitle: '你的照片',
      error: {
        title: '更新店铺时出错了',
        body: '请再试一次。',
        footer: `如果问题仍然存在，请写信至 ${settings.contactEmail} 联系我们`,
      },
      inputs: {
        storeName: '店铺名称',
        story: '你的可持续故事和开店故事',
        storyHeadline: '标题',
        required: '请填写{{field}}',
      },
    },
    imagesTitle: '照片',
    goToStore: '进店逛逛',
    noName: '{{name}} 的店铺',
    story: {
      hide: '收起',
      expand: '展开完整故事',
    },
    addToStore: '添加到店铺',
  },
};

export const userBottomSheet: Copy['userBottomSheet'] = {
  share: '分享这个主页',
  report: '举报这位成员',
  block: '屏蔽这位成员',
  close: '取消',
};
