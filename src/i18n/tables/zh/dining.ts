/*
 * Supplies the Chinese texts for finding restaurants and dishes: the cuisine picker, the search
 * screen with its filters and empty states, and the requests for location access. The data is
 * constant and typed by slices of Copy.
 */
import type { Copy } from '../../copy';

/**
 * The limit of three cuisines is written into both choose and fullySelected, so a different limit
 * means editing both texts.
 */
export const cuisines: Copy['cuisines'] = {
  header: '菜系',
  choose: '最多选 3 个',
  apply: '应用',
  noResults: '没有匹配的菜系，请从列表中选择',
  fullySelected: '已选 3 / 3 个菜系',
  noSelected: '还没有选择菜系',
  filter: '筛选菜系',
};

/**
 * subtitleIOS14 also asks for precise location, because from iOS 14 a user can grant access to an
 * approximate position alone. The noResults texts pair each cause with its remedy: without a query
 * the user is sent to another place, with a query to clear the search, and with narrow filters to
 * loosen them. The dollar signs under priceDisplay are both key and label, so they look
 * untranslated on purpose.
 */
export const dining: Copy['dining'] = {
  header: '美食',
  dishes: '菜品',
  restaurants: '餐厅',
  search: '搜索',
  restaurantsOrCuisines: '餐厅或菜系',
  searchHere: '在这里搜索',
  resultsNear: '附近的结果：',
  currentLocation: '当前位置',
  yourCurrentLocation: '你的当前位置',
  here: '这里',
  change: '更改',
  searchForALocation: '搜索地点',
  useCurrentLocation: '使用当前位置',
  searchForLocationBy: '按城市、街区或街道搜索',
  addressLookupError: '地点搜索服务出错了',
  locationDenied: {
    title: '发现身边的纯素美食',
    subtitle: '在设置中允许访问位置，看看周围有什么',
    subtitleIOS14: '在设置中允许访问位置并打开“精确位置”，看看周围有什么',
    skip: '以后再说',
    settings: '打开设置',
  },
  locationPermOverlay: {
    title: '看看周围有哪些纯素选择',
    cta: '允许访问位置',
  },
  seeMoreResults: '查看更多结果',
  thisPlaceHasNoReviews: '这里还没有点评',
  filters: {
    filters: '筛选',
    loading: '加载中…',
    reset: '重置',
    apply: '应用',
    option: '显示',
    optionDisplay: {
      restaurants: '餐厅',
      dishes: '菜品',
    },
    sort: '排序',
    sortDisplay: {
      recommended: '推荐',
      distance: '距离',
    },
    price: '价格',
    priceDisplay: {
      all: '不限',
      '$': '$',
      '$$': '$$',
      '$$$': '$$$',
      '$$$$': '$$$$',
    },
  },
  addRestaurant: {
    ctaText: '没找到你想去的餐厅？',
    ctaSubtext: '告诉我们，我们来添加',
  },
  endOfResults: {
    end: '已经到底啦',
  },
  noResults: {
    noQueryUsed: {
      ctaText: '附近没有结果',
      ctaSubtext: '换个地点，发现更多纯素选择',
      buttonText: '更改地点',
    },
    queryUsed: {
      ctaText: '没有找到结果',
      ctaSubtext: '检查一下有没有错别字，或换个词试试',
      buttonText: '清除搜索',
    },
    changeFilters: {
      ctaText: '没有符合筛选条件的结果',
      ctaSubtext: '减少几个条件再试试',
      buttonText: '更改筛选',
    },
  },
  closed: '已打烊',
};

export const locationPermission: Copy['locationPermission'] = {
  title: '发现附近的纯素选择',
  subtitle: '允许访问位置，看看周围的餐厅和菜品',
  allow: '允许',
  notNow: '以后再说',
};
