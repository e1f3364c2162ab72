/*
 * Supplies the Chinese texts for a new member's first steps: the introduction before signing up,
 * the invitation code, the choice of a diet identity, and the choice of interests and hashtags.
 */
import type { Copy } from '../../copy';

export const ambassadorAttribution: Copy['ambassadorAttribution'] = {
  header: '邀请',
  apply: '应用',
  enterCode: '输入大使邀请码',
  referredBy: '邀请人',
};

/**
 * Five of the eight identities have an explanation; vegan, vegan curious and other have none, so a
 * lookup in identitiesSubText for those yields undefined. The keys of the two groups have to match
 * exactly, spaces and slash included.
 */
export const chooseIdentity: Copy['chooseIdentity'] = {
  title: '欢迎你',
  subtitle: '哪一种最像你？',
  continue: '继续',
  identities: {
    'vegan / plant-based': '纯素 / 纯植物饮食',
    vegan: '纯素食者',
    'vegan curious': '对纯素感兴趣',
    vegetarian: '素食者',
    flexitarian: '弹性素食者',
    pescatarian: '鱼素者',
    omnivore: '荤素都吃',
    other: '其他',
  },
  identitiesSubText: {
    'vegan / plant-based': '不吃也不用任何取自动物、利用或剥削动物的东西',
    vegetarian: '不吃肉类、禽类和海鲜',
    flexitarian: '平时吃植物性食物，偶尔吃点肉',
    pescatarian: '以素食为主，也吃海鲜',
    omnivore: '植物性食物和肉都吃',
  },
};

/**
 * The strong tags are part of the two header strings and mark the words to be emphasised. A
 * translation may move them to other words but has to keep them paired.
 */
export const onboarding: Copy['onboarding'] = {
  preSignup: {
    step1: {
      header: '发现',
      subheader: '找到纯素美食和可持续产品，都是和你志趣相投的人真心喜欢的。',
    },
    step2: {
      header: '影响力',
      subheader: '你的选择能带动更多人，还会通过 zorvela 的捐赠计划让世界变得更好。',
    },
    step3: {
      header: '社区',
      subheader: '把你的发现分享给同样关心动物和地球的人。',
    },
    signUp: '注册',
    haveAccount: '我已有账号',
    continue: '继续',
  },
  interests: {
    header: '先来打造真正<strong>属于你</strong>的 zorvela',
    submitButton: '下一步',
    subHeader: '选择你的兴趣',
  },
  hashtags: {
    header: '加入你关心的<strong>讨论</strong>',
    submitButton: '我准备好了！',
    backButton: '返回',
    subHeader: '选择想关注的话题',
  },
  categories: {
    plantBased: {
      text: '纯植物美食',
    },
    sustainability: {
      text: '可持续生活',
    },
    beauty: {
      text: '零残忍美妆',
    },
    goingVegan: {
      text: '开始纯素生活',
    },
    animalRescue: {
      text: '动物救助',
    },
    recipes: {
      text: '食谱',
    },
  },
};
