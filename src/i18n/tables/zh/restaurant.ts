/*
 * Holds the Chinese texts for suggesting a new restaurant, a restaurant's page with its outlets,
 * and the request to businesses for more vegan choices. Each constant is typed by the entry of the
 * same name in `Copy`, so the compiler checks its keys against that entry. The import is of a type
 * only and loads nothing at run time.
 */
import type { Copy } from '../../copy';

export const addRestaurant: Copy['addRestaurant'] = {
  closeActionButton: '关闭',
  title: '添加新餐厅',
  emailLabel: '你的邮箱',
  nameLabel: '你的名字',
  remarksLabel: '备注',
  remarksPlaceholder: '还有什么需要我们留意的吗？',
  restaurantNameLabel: '餐厅名称',
  restaurantNamePlaceholder: '填写餐厅名称',
  restaurantAddressLabel: '餐厅地址',
  restaurantAddressPlaceholder: '完整地址',
  restaurantCityLabel: '所在城市',
  restaurantCityPlaceholder: '城市',
  restaurantCountryLabel: '所在国家/地区',
  restaurantCountryPlaceholder: '国家/地区',
  submitLabel: '提交',
  submitSuccessHead: '谢谢你的推荐！',
  submitSuccessBody: '多添加一家餐厅，就能帮社区里的更多人找到身边的纯素选择。',
  submitSuccessFoot: '收到我们的邮件，就说明已经添加了',
  submitError: '提交时出错了，请再试一次。',
  request: '请我们添加',
  didNotFind: '没找到你想要的餐厅？',
  errors: {
    noName: '请填写你的名字',
    noEmail: '请填写你的邮箱',
    invalidEmail: '这个邮箱地址无效',
    noRestaurantName: '请填写餐厅名称',
    noAddress: '请填写地址',
    noCity: '请填写城市',
    noCountry: '请填写国家/地区',
  },
};

export const multipleLocations: Copy['multipleLocations'] = {
  allOutlets: '所有门店',
  availableAt: '有售门店',
};

/**
 * `poked` is both this group and a text inside it, so the text's dotted key is `poked.poked`,
 * while `poked` alone names the group. In `noPokes`, the names in double braces are placeholders:
 * translate the words around them, but keep the names as they are.
 */
export const poked: Copy['poked'] = {
  header: '我的提议',
  fetching: '正在加载你提议过的商家',
  noPokesTitle: '什么是提议？',
  sections: {
    restaurants: '餐厅',
    brands: '品牌',
  },
  poked: '已提议',
  noPokes: '点击“提议”后，我们会向商家（{{restaurantOrBrand}}）转达你的心愿，请他们增加更多纯素选择（{{dishOrProduct}}）。',
};

export const pokeModal: Copy['pokeModal'] = {
  pokeGrammar: '提议',
  description: '提供更多可持续的纯素选择',
  drivechange: '推动改变',
  explanation: '我们会发邮件给店主和经理，转达你的提议，请他们提供更多可持续的纯素选择',
  whatDoesItDo: '提议后会怎样？',
  youPoked: '你已提议',
  alreadyPoked: '提供更多可持续的纯素选择',
  pokeBusiness: '提议这家店提供更多可持续的纯素选择',
};

export const restaurant: Copy['restaurant'] = {
  call: '电话',
  map: '地图',
  menu: '菜单',
  website: '网站',
  closed: '已永久停业',
  noReviews: '还没有点评',
  dishes: '菜品',
  seeAllOutlets: '查看所有门店',
  today: '今天',
  fetching: '正在加载餐厅…',
  notFound: '找不到这家餐厅',
  openingHours: '营业时间',
  tellUsMore: '多说说这家店',
  noDishes: '还没有菜品，来写第一条点评吧！',
  moreOutlets: '更多门店',
};
