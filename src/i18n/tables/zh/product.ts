/*
 * Supplies the Chinese texts for brand pages, product pages, category pickers, product filters and
 * store links. Where a sentence contains a marker, the marker sits where Chinese word order wants
 * it, which is why whole sentences are stored instead of pieces.
 */
import type { Copy } from '../../copy';

export const brand: Copy['brand'] = {
  fetching: '正在加载品牌…',
  notFound: '找不到这个品牌',
  noProducts: '还没有产品，来写第一条点评吧！',
  categories: {
    food: '食品',
    'health and beauty': '健康美妆',
    apparel: '服饰',
  },
  sort: {
    'most reviewed': '点评最多',
    'best rated': '评分最高',
    recent: '最新',
  },
};

/**
 * availableAt puts the store first, so a store called 绿店 gives 绿店 有售. In kmAway the unit 公里 is
 * fixed, so the distance has to arrive in kilometres.
 */
export const product: Copy['product'] = {
  fetching: '正在加载产品…',
  noProduct: '找不到这款产品',
  description: '简介',
  allergens: '过敏原',
  ingredients: '成分',
  moreFromBrand: '同品牌的其他产品',
  seeAll: '查看全部',
  mightAlsoLike: '你可能还喜欢',
  noReviews: '这款产品还没有点评，来写第一条吧！',
  new: '新',
  sponsored: '推广',
  offers: '优惠',
  buyFromBrand: '从品牌处购买',
  retailers: {
    whereToBuy: '哪里能买到',
    suggestedByMembers: '成员推荐',
    otherBuyingOptions: '其他购买方式',
    disclaimer: '这些信息由社区成员提供，不保证这些商店仍然有货。',
    inStore: '实体店',
    loading: '正在查找商店',
    noResults: '没有找到结果',
  },
  availableAt: '{{name}} 有售',
  kmAway: '距离 {{km}} 公里',
  seeAllRetailers: '查看所有零售商',
  loadMoreReviews: '加载更多点评',
  byBrand: '来自 {{name}}',
};

export const products: Copy['products'] = {
  categories: {
    noMatch: '没有匹配的分类，请从列表中选择',
    noResults: '没有找到分类',
  },
  subcategories: {
    noMatch: '没有匹配的子分类，请从列表中选择',
    noResults: '没有找到子分类',
  },
};

/**
 * The sort labels equal those in brand.sort, so the two groups have to be edited together.
 */
export const productFilters: Copy['productFilters'] = {
  header: '筛选',
  allCategories: '所有分类',
  loading: '加载中…',
  brandCat: '品牌分类',
  category: '分类',
  subcat: '子分类',
  apply: '应用',
  sortDisplay: {
    recent: '最新',
    'most reviewed': '点评最多',
    'best rated': '评分最高',
  },
};

/**
 * 款 and 道 are the measure words for products and dishes, so the two "this" texts cannot share one
 * sentence with the noun swapped.
 */
export const rdbp: Copy['rdbp'] = {
  reviewThisProduct: '点评这款产品',
  reviewThisDish: '点评这道菜',
  reviewAProduct: '点评产品',
  reviewADish: '点评菜品',
};

export const retailer: Copy['retailer'] = {
  website: '网站',
  directions: '路线',
};

export const whereToBuy: Copy['whereToBuy'] = {
  title: '哪里能买到 {{name}}',
};
