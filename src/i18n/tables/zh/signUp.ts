/*
 * Holds the Chinese texts for creating an account: two sets of form texts, `signUp` and
 * `simpleSignUp`, the field for a referral code, and the invitations shown to people who are not
 * logged in. The two sets word their labels and validation messages separately, so a changed rule
 * for usernames or passwords has to be looked up in both.
 */
import type { Copy } from '../../copy';

export const referral: Copy['referral'] = {
  referralCode: '邀请码',
  referralCodePlaceholder: '有邀请码就填在这里',
};

/**
 * `acknowledgement` ends with "our" and `agreement` names the document, so the two form one
 * sentence in that order. The password minimum of 8 characters stands both in
 * `errors.passwordTooShort` and in `passwordPlaceholder`.
 */
export const signUp: Copy['signUp'] = {
  hide: '隐藏',
  show: '显示',
  title: '注册',
  subtitle: '加入社区',
  submit: '注册',
  hasAccount: '已经有账号了？',
  logIn: '登录',
  loginAttempt: '想要登录？',
  acknowledgement: '注册即表示你已阅读并同意我们的',
  agreement: '用户协议',
  errors: {
    emailEndsWithCon: '你想输入的是 .com 吗？',
    emailInvalid: '这个邮箱地址无效',
    emailTaken: '这个邮箱已经被使用',
    passwordTooShort: '至少 8 个字符',
    passwordTooLong: '最多 99 个字符',
    submitError: '哎呀，创建账号时出错了，请再试一次。',
    usernameTooShort: '请起一个用户名',
    usernameInvalid: '只能使用小写字母和数字，最多 20 个',
    usernameTaken: '这个用户名已经有人用了',
    connectionError: '网络连接出错了，请再试一次。',
  },
  passwordPlaceholder: '至少 8 个字符',
  usernamePlaceholder: '最多 20 个字母或数字',
  intro: {
    headline: '无论在哪，都能找到可持续的美食、美妆和时尚',
    continueButton: '开始吧',
    subtitle: {
      sheep: '每次用 zorvela 找美食、买好物，你都在和我们的合作伙伴一起，让绵羊团团这样获救的农场动物过上幸福生活。',
      trees: '每次用 zorvela 找美食、买好物，你都在和我们的合作伙伴一起，修复生态系统，保护生物多样性。',
      turtle: '每次用 zorvela 找美食、买好物，你都在和我们的合作伙伴一起，从非法野生动物交易中救出小龟豆豆这样的动物。',
    },
  },
};

/**
 * Two texts cover the activity list: `activityNoPermissionBodyText` asks to turn notifications on,
 * and `activityPermissionBodyText` tells what will appear there.
 */
export const notLoggedInSection: Copy['notLoggedInSection'] = {
  profileBodyText: '在个人主页查看你的点评和影响力',
  signUpButtonText: '注册或登录',
  postReviewBodyText: '写一条有用的点评，或发点有启发的内容。',
  activityNoPermissionBodyText: '开启通知，随时了解与你有关的动态',
  activityPermissionBodyText: '与你和你的点评有关的通知，以及社区新鲜事，都会出现在这里',
  activityButtonText: '开启通知',
  yourFeedBodyText: '看看你关注的人发布的帖子和点评',
  impactBodyText: '只要分享你的看法，就能支持你关心的公益项目',
};

/**
 * Unlike `firebaseAuth`, two keys in `validationAuth.password` keep the "auth/" prefix. Dotted
 * keys are split only at dots, so `simpleSignUp.validationAuth.password.auth/wrong-password` gives
 * four names, the last of them `auth/wrong-password`. A dot within a key would break that lookup.
 * `labels.terms` and `labels.terms2` join into one sentence, in that order.
 */
export const simpleSignUp: Copy['simpleSignUp'] = {
  logIn: {
    header: '欢迎回来，',
  },
  validation: {
    username: {
      required: '请填写用户名',
      matches: '只能使用数字、字母和连字符',
      min: '用户名至少需要 1 个字符',
      max: '用户名不能超过 20 个字符',
      exists: '这个用户名已经有人用了',
    },
    email: {
      required: '请填写邮箱',
      email: '邮箱地址无效',
    },
    password: {
      required: '请填写密码',
      min: '密码至少需要 8 个字符',
      matches: '密码须包含至少一个符号、一个数字、一个小写字母和一个大写字母',
      max: '密码须少于 99 个字符',
    },
    referralCode: {
      matches: '只能使用数字、字母和连字符',
      max: '邀请码不能超过 20 个字符',
    },
  },
  validationAuth: {
    password: {
      'unknown-error': '出了点意外',
      'auth/wrong-password': '密码不正确',
      'auth/too-many-requests': '登录失败次数过多，这个账号已暂时停用。请稍后再试。',
    },
  },
  button: {
    back: '返回',
    login: '登录',
    continueEmail: '使用邮箱继续',
    continuePlatform: '使用 {{source}} 继续',
    forgotPassword: '忘记密码？',
    watchAgain: '再看一遍',
    submit: '注册',
    submitLoading: '请稍等…',
    forgotPasswordSent: '重置密码的邮件已发送。\n去收件箱看看吧！',
  },
  labels: {
    terms: '使用本应用，即表示你同意 zorvela 的',
    terms2: '使用条款',
    divider: '或',
  },
  textInput: {
    username: {
      label: '用户名',
      placeholder: '用户名',
    },
    email: {
      label: '邮箱',
      placeholder: '你的邮箱地址',
    },
    password: {
      label: '密码',
      placeholder: '密码',
    },
    referralCode: {
      label: '邀请码',
      placeholder: '邀请码（选填）',
    },
  },
  title: '让我们\n认识一下你',
  detailsTitle: '简单介绍一下自己',
};
