/*
 * Supplies the Chinese texts for a dish page, for empty dish lists and for the dish filters.
 */
import type { Copy } from '../../copy';

export const dish: Copy['dish'] = {
  description: '简介',
  allergens: '过敏原',
  ingredients: '食材',
  noReviews: '这道菜还没有点评，来写第一条吧！',
  noDish: '找不到这道菜',
  notAvailable: '这道菜已经不供应了',
  fetching: '正在加载菜品…',
  seeAllLocations: '查看所有门店',
  multipleLocations: '多家门店有售',
  sponsored: '推广',
};

export const dishes: Copy['dishes'] = {
  noDishes: '没有找到菜品',
  noFiltered: '没有符合筛选条件的菜品',
};

/**
 * anyPrice is a full phrase that makes sense by itself, while priceDisplay.all is the short 不限 for
 * use among the price levels. The sort keys stay in English because they are identifiers.
 */
export const dishFilters: Copy['dishFilters'] = {
  sort: '排序',
  cuisines: '菜系',
  price: '价格',
  anyPrice: '价格不限',
  apply: '应用',
  loading: '加载中…',
  allCuisines: '所有菜系',
  sortDisplay: {
    recent: '最新',
    'most reviewed': '点评最多',
    'best rated': '评分最高',
  },
  priceDisplay: {
    all: '不限',
    '$': '$',
    '$$': '$$',
    '$$$': '$$$',
    '$$$$': '$$$$',
  },
};
