/*
 * Supplies the Chinese texts for the giving side of the app: reviews earn money, the money goes to
 * partner projects or into company equity, and a diary and a history record it. The texts follow
 * that path from the progress card through choosing a partner and confirming to the past
 * donations. All of it is constant data, and amounts are inserted as bare numbers because 美元 is
 * already in the sentences.
 */
import type { Copy } from '../../copy';

/**
 * The moreReviews_one and moreReviews_others texts are equal since Chinese does not inflect for
 * number, and both start with the measure word 条, so a count goes in front. Region keys are
 * English identifiers with spaces and must stay as they are. Confirming a donation has two
 * sentences: a single partner is named, several are counted, so number = 3 and amount = 5 gives
 * 你将向 3 个项目捐赠 5 美元. donationExceeded states the upper limit, not the amount that was entered.
 */
export const challenge: Copy['challenge'] = {
  challengeCard: {
    title: '挑战',
    donated: '已捐赠',
    pendingApproval: '待审核',
    redeemNow: '捐赠 {{amount}} 美元',
    moreReviews_one: '条点评待完成',
    moreReviews_others: '条点评待完成',
    moreReviews: '更多评论',
  },
  counter: {
    title: '大家的影响力',
    message: '成员们捐给公益项目或投资 zorvela 的总额。',
  },
  howItWorks: {
    title: '如何带来改变',
    step1: '点评一道纯素菜品，或一款纯素又可持续的产品。',
    step2: '每条点评都在为公益筹款。',
    step3: '支持你认同的公益项目，或投资 zorvela 社区股权计划。',
    subText: '请确保你的点评遵守我们的',
    communityGuideline: '社区准则',
  },
  dailyReminder: {
    notificationTitle: '今天你带来改变了吗？',
    notificationMessage: '每个用心的选择都有意义',
    getDailyReminder: '每天提醒我',
  },
  diaryEntryModal: {
    onDay: '在',
    edit: '编辑',
    save: '保存',
    placeholder: '记录今天的感想…',
    private: '日记是私密的，只有你自己能看到',
    closeAlert: {
      title: '放弃更改？',
    },
    error: '保存日记时出错了，请再试一次。',
    title: '{{date}}，你带来了哪些改变',
  },
  impactDiary: {
    title: '今天你带来改变了吗？',
  },
  partners: {
    title: '找到你的公益方向',
    redemptionHistoryTitle: '你的影响力',
    view: '查看',
    desc1: '我们的公益合作伙伴保护农场动物、改善粮食安全、守护自然。选一个最打动你的项目，助它一臂之力吧。',
    desc2: '通过 zorvela 社区股权计划，成员可以把影响力积分投资到公司。如果 zorvela 首次公开募股，成员将获得等值的股权。',
    desc3: '对于以任何滥用方式获得的影响力积分，我们保留取消的权利。',
    submitting: '正在提交…',
  },
  redemptionInfo: {
    give: '捐赠',
    subHeader: '我们支持的公益项目',
    beingReviewed: '你的捐赠正在审核',
    thanks: '谢谢你！',
    confirm: '确认捐赠',
    errorHeader: '出错了',
    cancel: '取消',
    yes: '确定',
    tryAgain: '重试',
    error: '提交捐赠时出错了，请再试一次。',
    remainingToGive: '剩余可捐：',
    regions: {
      International: '国际',
      Africa: '非洲',
      'Asia Pacific': '亚太',
      Europe: '欧洲',
      'Middle East': '中东',
      'North America': '北美',
      'South America': '南美',
    },
    donatingToSingle: '你将向 {{partnerName}} 捐赠 {{amount}} 美元',
    donatingToMultiple: '你将向 {{number}} 个项目捐赠 {{amount}} 美元',
    donationExceeded: '最多可捐赠 {{amount}} 美元',
    discoverListings: {
      banner: '现在可以在市集上支持公益组织了！你的捐赠会 100% 交到他们手中。',
      cta: '去看看',
    },
  },
  redemptionHistory: {
    donationHistory: '捐赠记录',
    donatedTitle: '已筹得',
    pendingTitle: '待审核',
    thankYou: '谢谢你支持我们的合作伙伴',
    subheader: '金额单位为美元。',
    fetching: '正在加载你的捐赠…',
    noRedemptions: '你的捐赠会出现在这里',
    pending: '谢谢你！点评通过审核后，这些款项就会送到你选择的合作伙伴手中。',
    userHeader: '{{username}} 的捐赠记录',
    fetchingUser: '正在加载 {{username}} 的捐赠',
    noUserRedemptions: '{{username}} 的捐赠会出现在这里',
  },
  givingProgress: {
    redeemNow: '立即捐赠',
    notCounted: '你的点评没有照片，不会计入进度。编辑一下，补上照片吧。',
    donateButton: '选择公益项目',
    amountToDonate: '你有 {{amount}} 美元可以捐赠',
  },
  reviewsNeeded: '还差 {{reviewsToGo}} 条！',
};

export const giveToPartners: Copy['giveToPartners'] = {
  partnerDetails: {
    location: '所在地',
    description: '简介',
    raised: '已筹得',
    website: '网站',
  },
  partnerInfo: {
    moreDetails: '更多详情',
    moreWays: '更多支持方式',
  },
};

export const impact: Copy['impact'] = {
  fetchError: '加载你的影响力时出错了，请再试一次。',
  youWillGetRewardSoon: {
    message: '谢谢你的点评！奖励很快就到',
  },
  yourImpact: {
    zorvelaEquity: 'zorvela 股权',
    donated: '已捐赠',
  },
};

/**
 * The reward tags in title mark the part to be styled and have to stay as a matching pair round
 * the amount. ofZorvelaEquity begins with 的, so it has to come straight after an amount. The
 * carbonFootprintSaved marker is placed without a unit in the text, so its value has to carry one.
 * The two-dollar maximum is written out in both didYouKnow and guideToGoodReviews.
 */
export const reviewReward: Copy['reviewReward'] = {
  title: '太棒了，你获得了 <reward>{{rewardAmount}} 美元</reward>',
  youGot: '你获得了',
  forYourReview: '点评奖励',
  ofZorvelaEquity: '的 zorvela 股权',
  learnMore: '了解更多',
  toDonate: '可以捐给你最喜欢的合作伙伴！',
  didYouKnow: '你知道吗？最多可以获得 2 美元！',
  howToCreateGreatReviews: '怎样写出好点评',
  inviteAFriend: '邀请好友',
  andIncreaseYourImpact: '还能扩大你的影响力！',
  hereIsTheBreakdown: '奖励明细',
  zorvelaEquity: 'zorvela 股权',
  impactCredit: '影响力积分',
  increaseYourImpactWhenYou: '想扩大影响力，可以',
  guideToGoodReviews: '看看点评指南，最多可得 2 美元',
  giveNow: '立即捐赠',
  increaseYourImpact: '扩大你的影响力',
  carbonFootprint: '你减少了 {{carbonFootprintSaved}} 的碳排放！',
  carbonFootprintSaved: '减碳 {{carbonFootprintSaved}}',
  carbonFootprintExplanation: '与非纯素的同类产品相比，选择它预计可减少的二氧化碳排放',
};

/**
 * beforeVariableRewards has one dollar fixed in its text, in contrast to the reward title above,
 * which takes the amount as a value.
 */
export const impactStatus: Copy['impactStatus'] = {
  seeImpact: '查看影响力',
  pendingImpact: '影响力待审核',
  ineligibleForImpact: '不计入影响力',
  beforeVariableRewards: '影响力：已奖励 1 美元',
};
