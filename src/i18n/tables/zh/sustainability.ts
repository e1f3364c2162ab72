/*
 * Holds the Chinese names and explanations of the sustainability labels for dishes, products and
 * listings, with a heading and introductions to go with them. The labels are lists of label and
 * description pairs, unlike the keyed groups of texts in the other tables.
 */
import type { Copy } from '../../copy';

/**
 * A bare text at the top level of the table, so its whole key is `header`; the headers inside
 * groups, such as `review.header`, are separate texts.
 */
export const header: Copy['header'] = '可持续标签';

export const infoHeading: Copy['infoHeading'] = {
  dish: '可持续标签能帮助其他成员更好地了解菜品和背后的餐厅。',
  product: '可持续标签能帮助其他成员更好地了解产品和背后的品牌。',
};

/**
 * `TextKey` leaves lists out, so a single label has no typed key; `GroupKey` offers the whole
 * list, as `sustainabilityLabels.dish`. Within a list, an entry is known only by its position and
 * its label. The same label can stand in several lists with another description: "升级再造" is worded
 * differently for products and listings, and "女性商家" speaks of a restaurant under `dish` but of a
 * brand under `product`. Look a label up in the list of its own kind, and edit each copy
 * separately.
 */
export const sustainabilityLabels: Copy['sustainabilityLabels'] = {
  dish: [
    {
      label: '本地食材',
      description: '大部分食材在附近种植或制作，运输路程更短，送到时更新鲜，也支持了当地农民。',
    },
    {
      label: 'zerowaste',
      description: '餐厅尽量不浪费：食材从根到叶都用上，剩余的拿去堆肥，也不用一次性用品。',
    },
    {
      label: '环保外带',
      description: '外带包装可以重复使用、回收或堆肥，也可以自带餐盒。',
    },
    {
      label: '有机',
      description: '食材种植时不使用合成农药和化肥，让土壤、水源和野生动植物保持健康。',
    },
    {
      label: '少数族群商家',
      description: '餐厅由少数族群的成员经营，他们在创业者中往往占比偏低。支持这样的餐厅，能让机会更公平。',
    },
    {
      label: '女性商家',
      description: '餐厅由女性拥有或管理。支持这样的餐厅，有助于缩小女性在商业领域仍面临的差距。',
    },
    {
      label: '彩虹商家',
      description: '餐厅由 LGBTQ+ 社群的成员经营。支持这样的餐厅，能让每个人在商业世界里都有归属感。',
    },
  ],
  product: [
    {
      label: '公平贸易',
      description: '种植和制作产品的人得到合理报酬，在安全的环境中工作。包装上通常有公平贸易认证标志。',
    },
    {
      label: 'zerowaste',
      description: '帮你减少生活中的浪费：没有多余包装、经久耐用，或能代替用一次就丢的东西。',
    },
    {
      label: '良心制造',
      description: '参与制作的每个人都受到尊重：报酬合理、工作安全、不用童工，也不伤害动物。',
    },
    {
      label: '可堆肥',
      description: '产品或包装能在几个月内变成堆肥，把养分还给土壤。有些材料需要工业堆肥设备。',
    },
    {
      label: '可降解',
      description: '产品或包装会随时间自然分解，不留下有害物质。',
    },
    {
      label: '可回收',
      description: '产品或包装可以回收，做成新的东西。具体能回收哪些，请看当地的回收规定。',
    },
    {
      label: '升级再造',
      description: '用原本会被丢掉的材料制成，让它们以更好的样子重获新生。',
    },
    {
      label: '可重复使用',
      description: '可以用了又用，代替那些用一次就丢的东西。',
    },
    {
      label: '环保包装',
      description: '包装尽量精简，采用再生、可回收或可堆肥的材料。',
    },
    {
      label: '无棕榈油',
      description: '不含棕榈油。棕榈种植园是雨林和雨林动物消失的主要原因之一。',
    },
    {
      label: '少数族群商家',
      description: '品牌由少数族群的成员经营，他们在创业者中往往占比偏低。支持这样的品牌，能让机会更公平。',
    },
    {
      label: '女性商家',
      description: '品牌由女性拥有或管理。支持这样的品牌，有助于缩小女性在商业领域仍面临的差距。',
    },
    {
      label: '彩虹商家',
      description: '品牌由 LGBTQ+ 社群的成员经营。支持这样的品牌，能让每个人在商业世界里都有归属感。',
    },
  ],
  listing: [
    {
      label: '升级再造',
      description: '用原本会被丢掉的材料制成，以更好的样子重获新生。',
    },
    {
      label: '良心制造',
      description: '制作时尊重每一位参与者：报酬合理、工作安全，也不伤害动物。',
    },
    {
      label: '本地经济',
      description: '在附近制作、在附近出售。买下它，能把钱留在街坊邻里，也省去长途运输。',
    },
    {
      label: '二手好物',
      description: '曾有过一位爱惜它的主人，正等着下一位。买二手，就省下了做新东西的资源。',
    },
    {
      label: '公益倡导',
      description: '为公益发声，或把部分收入捐给为公益奔走的人。',
    },
  ],
};
