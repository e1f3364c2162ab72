/*
 * Japanese wording for creating an account, in a longer form and a simpler one, plus the prompts
 * shown to visitors who aren't logged in. The two forms have separate validation texts with their
 * own username rules, so a change to one doesn't carry over to the other.
 */
import type { Copy } from '../../copy';

export const referral: Copy['referral'] = {
  referralCode: '招待コード',
  referralCodePlaceholder: 'お持ちの場合は入力してください',
};

/**
 * Line breaks in intro.headline are placed by hand to split the sentence into five short lines, so
 * rewording means choosing them again. usernameTooShort simply asks for a name, which fits an
 * empty field. acknowledgement ends in a colon and agreement supplies the linked title that
 * follows.
 */
export const signUp: Copy['signUp'] = {
  hide: '隠す',
  show: '表示',
  title: '登録',
  subtitle: 'コミュニティに参加しましょう',
  submit: '登録する',
  hasAccount: 'すでにアカウントをお持ちですか？',
  logIn: 'ログイン',
  loginAttempt: 'ログインしますか？',
  acknowledgement: '登録すると、次の内容を読み、同意したことになります：',
  agreement: 'ユーザー規約',
  errors: {
    emailEndsWithCon: '「.com」の間違いではありませんか？',
    emailInvalid: 'メールアドレスが正しくありません',
    emailTaken: 'このメールアドレスはすでに使われています',
    passwordTooShort: '8文字以上で入力してください',
    passwordTooLong: '99文字以内で入力してください',
    submitError: 'おっと！アカウントを作成できませんでした。もう一度お試しください。',
    usernameTooShort: 'ユーザー名を入力してください',
    usernameInvalid: '英小文字と数字だけを使い、20文字以内で入力してください',
    usernameTaken: 'このユーザー名はすでに使われています',
    connectionError: '接続できませんでした。もう一度お試しください。',
  },
  passwordPlaceholder: '8文字以上',
  usernamePlaceholder: '英数字20文字以内',
  intro: {
    headline: 'どこにいても、\nサステナブルな\n食・美容・\nファッションが\n見つかる',
    continueButton: 'はじめる',
    subtitle: {
      sheep: 'ゾルヴェラを使って食べたり、買ったり。それだけで、パートナー団体が羊のクローバーのような保護された動物たちに幸せな毎日を贈るお手伝いができます。',
      trees: 'ゾルヴェラを使って食べたり、買ったり。それだけで、パートナー団体が生態系をよみがえらせ、生物多様性を守るお手伝いができます。',
      turtle: 'ゾルヴェラを使って食べたり、買ったり。それだけで、パートナー団体がカメのマメのような野生動物たちを違法な取引から救うお手伝いができます。',
    },
  },
};

/**
 * The activity section has two body texts: one invites the visitor to allow notifications, the
 * other describes what will arrive once they are allowed.
 */
export const notLoggedInSection: Copy['notLoggedInSection'] = {
  profileBodyText: 'あなたのレビューとインパクトをプロフィールで見られます',
  signUpButtonText: '登録・ログイン',
  postReviewBodyText: '役に立つレビューや、わくわくする投稿を書いてみましょう。',
  activityNoPermissionBodyText: 'お知らせを通知で受け取りましょう',
  activityPermissionBodyText: 'あなたへのお知らせやレビューへの反応、コミュニティのニュースがここに届きます',
  activityButtonText: '通知をオンにする',
  yourFeedBodyText: 'フォローしている人の投稿やレビューを楽しみましょう',
  impactBodyText: '感想をシェアするだけで、応援したい支援先の力になれます',
};

/**
 * Entries under validation are grouped by field and then by the rule that failed. Under
 * validationAuth the Firebase codes keep their auth/ prefix, unlike the keys in firebaseAuth, so
 * the raw code is looked up here. labels.terms ends with the app's name and terms2 follows it
 * directly to form the title of the terms. continuePlatform takes the provider's name in its
 * source slot.
 */
export const simpleSignUp: Copy['simpleSignUp'] = {
  logIn: {
    header: 'おかえりなさい',
  },
  validation: {
    username: {
      required: 'ユーザー名を入力してください',
      matches: '英数字とハイフンだけを使ってください',
      min: 'ユーザー名は1文字以上で入力してください',
      max: 'ユーザー名は20文字以内で入力してください',
      exists: 'このユーザー名はすでに使われています',
    },
    email: {
      required: 'メールアドレスを入力してください',
      email: 'メールアドレスが正しくありません',
    },
    password: {
      required: 'パスワードを入力してください',
      min: 'パスワードは8文字以上で入力してください',
      matches: 'パスワードには記号、数字、英小文字、英大文字をそれぞれ1つ以上入れてください',
      max: 'パスワードは99文字未満で入力してください',
    },
    referralCode: {
      matches: '英数字とハイフンだけを使ってください',
      max: '招待コードは20文字以内で入力してください',
    },
  },
  validationAuth: {
    password: {
      'unknown-error': 'エラーが発生しました',
      'auth/wrong-password': 'パスワードが正しくありません',
      'auth/too-many-requests': 'ログインに何度も失敗したため、このアカウントは一時的に使えなくなっています。しばらくしてからお試しください。',
    },
  },
  button: {
    back: '戻る',
    login: 'ログイン',
    continueEmail: 'メールで続ける',
    continuePlatform: '{{source}}で続ける',
    forgotPassword: 'パスワードをお忘れですか？',
    watchAgain: 'もう一度見る',
    submit: '登録する',
    submitLoading: '少しお待ちください…',
    forgotPasswordSent: 'パスワード再設定のメールを送りました。\n受信トレイをご確認ください！',
  },
  labels: {
    terms: 'アプリを使うと、次の内容に同意したことになります：zorvela',
    terms2: '利用規約',
    divider: 'または',
  },
  textInput: {
    username: {
      label: 'ユーザー名',
      placeholder: 'ユーザー名',
    },
    email: {
      label: 'メールアドレス',
      placeholder: 'メールアドレス',
    },
    password: {
      label: 'パスワード',
      placeholder: 'パスワード',
    },
    referralCode: {
      label: '招待コード',
      placeholder: '招待コード（任意）',
    },
  },
  title: 'あなたのことを\n教えてください',
  detailsTitle: 'もう少し\n教えてください',
};
