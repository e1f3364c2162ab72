/*
 * Supplies the Chinese texts for articles, the explore page, search and hashtag pages. The same
 * handful of content types, such as products, articles, lists and members, recurs under several
 * groups, so a renamed type has to be changed in each of them to keep the wording consistent.
 */
import type { Copy } from '../../copy';

export const article: Copy['article'] = {
  comments: '评论',
  addComment: '写评论…',
  noResponse: '来写第一条评论吧！',
  noArticle: '找不到这篇文章',
  sections: {
    all: '全部',
    recipes: '食谱',
    destinations: '目的地',
    colleges: '校园',
    lifestyle: '生活方式',
    health: '健康',
    innovation: '创新',
  },
};

/**
 * The lists under filters have no keys, so a label is known by its position and reordering changes
 * what an index means. The articles list has the same six labels as article.sections without 全部,
 * but in another order: 健康 is third here and fifth among those six there. The rate of one dollar
 * per review is fixed in donationTitle.
 */
export const explore: Copy['explore'] = {
  search: '搜索',
  sections: {
    nearYou: '你的附近',
    inYourCity: '同城',
    donations: '捐赠',
    articles: '文章',
    brands: '品牌',
    recipes: '食谱',
    lists: '清单',
  },
  donationTitle: '1 条点评 = 1 美元捐款',
  donationSubtitle: '每条点评都在为你关心的公益项目筹款',
  donationButton: '写点评',
  viewAll: '查看全部',
  viewMap: '查看地图',
  help: '帮大家发现更多纯素选择',
  addReview: '写点评',
  chooseCategory: '选择分类',
  filters: {
    dishes: ['无'],
    products: ['食品', '健康美妆', '服饰'],
    articles: ['食谱', '目的地', '健康', '校园', '生活方式', '创新'],
  },
  badgeTitle: '新',
};

/**
 * locationTitle needs just the country, locationQueryTitle the country and the query. With 日本 and
 * 拉面 the latter reads 在 日本 没有找到“拉面”.
 */
export const search: Copy['search'] = {
  header: '搜索',
  noResults: {
    noResults: '没有找到结果',
    locationCta: '搜索所有地区',
    locationTitle: '在 {{country}} 没找到想要的？',
    locationQueryTitle: '在 {{country}} 没有找到“{{query}}”',
  },
  homeNoResults: '没有找到结果',
  searchFor: {
    products: '搜索产品',
    articles: '搜索文章',
    collections: '搜索清单',
    users: '搜索成员',
    hashtags: '搜索话题',
  },
  searchPlaceholders: {
    products: '产品',
    articles: '文章',
    collections: '清单',
    users: '成员',
    hashtags: '话题',
  },
  showingResultsFor: '搜索结果：',
  searchingFor: '正在搜索',
  fetchingMore: '正在加载更多结果…',
  findMore: '查找更多结果',
  recentSearches: '最近搜索',
  noRecentSearches: '没有最近的搜索',
  sections: {
    products: '产品',
    articles: '文章',
    collections: '清单',
    users: '成员',
    hashtags: '话题',
  },
  filters: {
    header: '筛选',
    sort: '排序',
    loading: '加载中…',
    reset: '重置',
    apply: '应用',
    noResults: '没有找到结果',
    popularity: '热度',
    distance: '距离',
    within: '范围',
    nearest: '最近',
    popular: '热门',
    sortDisplay: {
      'best rated': '评分最高',
      'most reviewed': '点评最多',
    },
    brandCategory: '品牌分类',
    category: '分类',
    subcategory: '子分类',
    anyCategory: '不限分类',
  },
  seeAll: '查看全部',
};

export const tags: Copy['tags'] = {
  noReviews: '这个话题下还没有点评',
  writeOne: '来写一条吧！',
  sections: {
    recent: '最新',
    popular: '热门',
  },
};
