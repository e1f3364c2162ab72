/*
 * Japanese wording for logging in, recovering or changing a password and confirming an email
 * address, along with messages for Firebase Auth errors. The form texts state their length limits
 * as plain numbers, so they must follow the validation.
 */
import type { Copy } from '../../copy';

export const changePassword: Copy['changePassword'] = {
  title: 'パスワード',
  currentPasswordLabel: '現在のパスワード',
  newPasswordLabel: '新しいパスワード',
  confirmNewPasswordLabel: '新しいパスワード（確認）',
  hideAllPasswords: 'パスワードを隠す',
  showAllPasswords: 'パスワードを表示',
  submit: '変更',
  errors: {
    currentPasswordTooShort: '現在のパスワードが短すぎます（8文字以上）',
    incorrectPassword: '現在のパスワードが正しくありません',
    newPasswordsDoNotMatch: '新しいパスワードが一致しません',
    newPasswordTooShort: '新しいパスワードが短すぎます（8文字以上）',
    submit: 'パスワードを変更できませんでした。もう一度お試しください',
  },
  forgotPassword: 'パスワードをお忘れですか？',
  sentForgotPasswordEmail: 'パスワードを再設定するためのリンクを{{email}}に送りました',
};

export const forgotPassword: Copy['forgotPassword'] = {
  title: 'パスワードをお忘れですか？',
  subtitle: '再設定のためのリンクをメールで送ります',
  errors: {
    email: '有効なメールアドレスを入力してください',
    submit: 'ごめんなさい、リンクを送れませんでした。もう一度お試しください',
  },
  success: '手順を書いたメールを送りました。受信トレイをご確認ください！',
};

/**
 * incorrectEmailDetails and incorrectPassword share one sentence, so the member is told that the
 * pair doesn't match but not which half is wrong. Keep them identical to preserve that. Passwords
 * of 8 to 99 characters fit the two length messages.
 */
export const logIn: Copy['logIn'] = {
  hide: '隠す',
  show: '表示',
  title: 'ログイン',
  subtitle: 'また会えてうれしいです',
  submit: 'ログイン',
  isNew: 'ゾルヴェラは初めてですか？',
  signUp: '登録',
  errors: {
    emailInvalid: 'メールアドレスが正しくありません',
    incorrectEmailDetails: 'メールアドレスとパスワードが一致しません。',
    passwordTooShort: '8文字以上で入力してください',
    passwordTooLong: '99文字以内で入力してください',
    incorrectPassword: 'メールアドレスとパスワードが一致しません。',
    submitError: 'ごめんなさい、ログインできませんでした。もう一度お試しください。',
  },
  forgotPassword: 'パスワードをお忘れですか？',
};

/**
 * subtitle1 ends in a colon because the address the link was sent to comes after it.
 */
export const verification: Copy['verification'] = {
  title: 'メールアドレスの確認',
  title2: 'あと少しです！',
  subtitle1: '確認用のリンクを送りました：',
  resendEmail: 'メールを再送',
  emailSent: 'メールを送りました',
  accountVerified: 'アカウントを確認できました',
  logIn: 'ログイン',
  continue: '続ける',
};

/**
 * The keys are Firebase Auth error codes without their auth/ prefix, so auth/wrong-password has to
 * be cut to wrong-password before the lookup. An unlisted code finds nothing, and unknown-error is
 * there as the general message to fall back on.
 */
export const firebaseAuth: Copy['firebaseAuth'] = {
  errors: {
    'unknown-error': '不明なエラーが発生しました',
    'wrong-password': 'パスワードが正しくありません',
    'too-many-requests': 'ログインに何度も失敗したため、このアカウントは一時的に使えなくなっています。しばらくしてからお試しください。',
    'email-already-in-use': 'このメールアドレスはすでに使われています',
    'invalid-custom-token': 'カスタムトークンの形式が正しくありません',
    'invalid-email': 'メールアドレスが正しくありません',
    'user-mismatch': '入力した情報が、前回ログインしたアカウントと一致しません。',
    'requires-recent-login': '安全のため、もう一度ログインしてからやり直してください',
    'account-exists-with-different-credential': 'このメールアドレスは、別のログイン方法で登録されています。登録したときの方法でログインしてください。',
    'user-disabled': 'このアカウントは管理者によって停止されています。',
    'user-token-expired': 'ログインの有効期限が切れました。もう一度ログインしてください。',
    'user-not-found': 'アカウントが見つかりません。削除された可能性があります。',
    'invalid-user-token': 'ログイン情報が無効になりました。もう一度ログインしてください。',
    'weak-password': 'このパスワードは使えません。',
    'operation-not-allowed': 'この操作は許可されていません。コンソールでサービスを有効にする必要があります。',
    'network-request-failed': 'ネットワークに接続できませんでした。もう一度お試しください。',
    'internal-error': '内部エラーが発生しました。もう一度お試しください。',
    'invalid-phone-number': '電話番号はE.164形式で入力してください。[+][国番号][市外局番を含む電話番号]',
  },
};
