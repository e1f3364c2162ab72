/*
 * Supplies the Chinese texts for reporting content, in the order a report runs: choosing a reason,
 * answering a follow-up question, and the closing thanks. Reasons and questions are both grouped
 * by the kind of thing reported and share their key names. A renamed reason therefore has to be
 * renamed in both groups, or its question can no longer be found under the same key.
 */
import type { Copy } from '../../copy';

/**
 * generalPost and salesPost list the same four reasons but are kept apart, so either can change
 * alone. The type marker in title follows 举报 directly, so its value has to read as the object of
 * "report". Just generalPost and user have a subtitle.
 */
export const report: Copy['report'] = {
  subtitle: {
    generalPost: '我们不会通知这位成员',
    user: '对方不会知道是谁举报的',
  },
  review: {
    notVegan: '不是纯素',
    incorrectName: '名称有误',
    inappropriateContent: '内容不当',
    others: '其他问题',
  },
  generalPost: {
    harassment: '骚扰他人',
    misleadingOrScam: '误导或诈骗',
    inappropriateContent: '内容不当',
    others: '其他问题',
  },
  salesPost: {
    harassment: '骚扰他人',
    misleadingOrScam: '误导或诈骗',
    inappropriateContent: '内容不当',
    others: '其他问题',
  },
  editRestaurant: {
    permanentlyClosed: '已永久停业',
    incorrectName: '名称有误',
    incorrectOpeningHours: '营业时间有误',
    incorrectAddress: '地址有误',
    others: '其他问题',
  },
  dish: {
    notVegan: '不是纯素',
    notAvailable: '已不供应',
    incorrectName: '名称有误',
    duplicateDish: '菜品重复',
    others: '其他问题',
  },
  brand: {
    incorrectName: '名称有误',
    duplicateBrand: '品牌重复',
    others: '其他问题',
  },
  product: {
    notVeganOrCrueltyFree: '不是纯素或零残忍',
    incorrectName: '名称有误',
    duplicateProduct: '产品重复',
    incorrectBrand: '品牌有误',
    others: '其他问题',
  },
  user: {
    abusiveBehaviour: '辱骂或攻击他人',
    inappropriateContent: '内容不当',
    scam: '诈骗',
    others: '其他问题',
  },
  submitError: '哎呀，举报没有发送成功，请再试一次。',
  title: '你为什么要举报{{type}}？',
  justBlock: '只是不想再看到这位成员的内容',
};

/**
 * Not every reason has a question. Harassment, duplicates, a permanently closed restaurant and an
 * unavailable dish have none, and for a user others is the sole entry. A lookup such as
 * questions.brand.duplicateBrand gives undefined, so a caller has to allow for that.
 */
export const reportDetails: Copy['reportDetails'] = {
  placeholder: '你说得越详细，我们越能帮上忙。',
  questions: {
    review: {
      notVegan: '为什么它不是纯素？',
      incorrectName: '正确的名称是什么？',
      others: '这条点评有什么问题？',
    },
    generalPost: {
      misleadingOrScam: '这条帖子哪里有误导？',
      inappropriateContent: '这条帖子哪里不当？',
      others: '这条帖子有什么问题？',
    },
    salesPost: {
      misleadingOrScam: '这条帖子哪里有误导？',
      inappropriateContent: '这条帖子哪里不当？',
      others: '这条帖子有什么问题？',
    },
    editRestaurant: {
      incorrectName: '正确的名称是什么？',
      incorrectOpeningHours: '正确的营业时间是什么？',
      incorrectAddress: '正确的地址是什么？',
      others: '这条信息有什么问题？',
    },
    dish: {
      notVegan: '为什么它不是纯素？',
      incorrectName: '正确的名称是什么？',
      others: '这条信息有什么问题？',
    },
    brand: {
      incorrectName: '正确的名称是什么？',
      others: '这条信息有什么问题？',
    },
    product: {
      notVeganOrCrueltyFree: '为什么它不是纯素或零残忍？',
      incorrectName: '正确的名称是什么？',
      incorrectBrand: '正确的品牌是什么？',
      others: '这条信息有什么问题？',
    },
    user: {
      others: '你为什么要举报这位成员？',
    },
  },
  errors: {
    answer: '告诉我们哪里有问题，我们就能更快解决。',
  },
};

/**
 * userText is the variant for a reported member and adds what may happen to that person. Its line
 * breaks with a space between them leave a blank-looking line between the two paragraphs.
 */
export const reportDone: Copy['reportDone'] = {
  title: '有你真好。',
  text: '有你这样的成员，zorvela 才能越来越好。谢谢你的反馈和支持。',
  userText: '有你这样的成员，zorvela 才能越来越好。\n \n如果这位成员违反了 zorvela 的条款与条件或社区准则，我们会移除或屏蔽对方。',
  done: '完成',
};
