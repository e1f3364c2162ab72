/*
 * Holds the Chinese texts for logging in, for changing or resetting a password, for verifying an
 * email address, and for the errors of Firebase Auth. Each group that can fail keeps its error
 * texts in a nested `errors` group.
 */
import type { Copy } from '../../copy';

export const changePassword: Copy['changePassword'] = {
  title: '密码',
  currentPasswordLabel: '当前密码',
  newPasswordLabel: '新密码',
  confirmNewPasswordLabel: '再次输入新密码',
  hideAllPasswords: '隐藏所有密码',
  showAllPasswords: '显示所有密码',
  submit: '更改',
  errors: {
    currentPasswordTooShort: '当前密码太短（至少 8 个字符）',
    incorrectPassword: '当前密码不正确',
    newPasswordsDoNotMatch: '两次输入的新密码不一致',
    newPasswordTooShort: '新密码太短（至少 8 个字符）',
    submit: '更改密码时出错了，请再试一次',
  },
  forgotPassword: '忘记密码？',
  sentForgotPasswordEmail: '重置密码的链接已发送至 {{email}}',
};

export const forgotPassword: Copy['forgotPassword'] = {
  title: '忘记密码了？',
  subtitle: '我们会发给你一个重置链接',
  errors: {
    email: '请填写有效的邮箱地址',
    submit: '哎呀，重置链接没有发送成功，请再试一次',
  },
  success: '邮件已经在路上了，请按里面的步骤操作！',
};

/**
 * `incorrectEmailDetails` and `incorrectPassword` share one wording on purpose-neutral terms: it
 * says that email and password do not match, not which of them is wrong. Keep them equal if that
 * should stay so.
 */
export const logIn: Copy['logIn'] = {
  hide: '隐藏',
  show: '显示',
  title: '登录',
  subtitle: '很高兴又见到你',
  submit: '登录',
  isNew: '第一次来 zorvela？',
  signUp: '注册',
  errors: {
    emailInvalid: '这个邮箱地址无效',
    incorrectEmailDetails: '邮箱和密码不匹配。',
    passwordTooShort: '至少 8 个字符',
    passwordTooLong: '最多 99 个字符',
    incorrectPassword: '邮箱和密码不匹配。',
    submitError: '哎呀，登录时出错了，请再试一次。',
  },
  forgotPassword: '忘记密码了？',
};

/**
 * `subtitle1` ends with "sent to", so the email address has to follow it.
 */
export const verification: Copy['verification'] = {
  title: '验证你的邮箱',
  title2: '就差一步了！',
  subtitle1: '我们已将验证链接发送至',
  resendEmail: '重新发送邮件',
  emailSent: '邮件已发送',
  accountVerified: '你的账号已通过验证',
  logIn: '登录',
  continue: '继续',
};

/**
 * The keys under `errors` are written like Firebase's error codes without their "auth/" prefix:
 * `auth/wrong-password` belongs to `wrong-password`. A renamed key would no longer match its code.
 * The hyphens need quotes here, but do not split a dotted key such as
 * `firebaseAuth.errors.wrong-password`.
 */
export const firebaseAuth: Copy['firebaseAuth'] = {
  errors: {
    'unknown-error': '出了点未知的问题',
    'wrong-password': '密码不正确',
    'too-many-requests': '登录失败次数过多，这个账号已暂时停用。请稍后再试。',
    'email-already-in-use': '这个邮箱已经被使用',
    'invalid-custom-token': '登录凭证的格式不正确',
    'invalid-email': '邮箱地址无效',
    'user-mismatch': '登录信息与之前登录的账号不一致。',
    'requires-recent-login': '为了保护你的账号，请重新登录后再试一次',
    'account-exists-with-different-credential': '这个邮箱已注册过账号，但登录方式不同。请使用当时的方式登录。',
    'user-disabled': '这个账号已被管理员停用。',
    'user-token-expired': '登录已过期，请重新登录。',
    'user-not-found': '找不到这个账号，可能已被删除。',
    'invalid-user-token': '登录已失效，请重新登录。',
    'weak-password': '这个密码无效。',
    'operation-not-allowed': '这种登录方式尚未启用，需要先在控制台开启。',
    'network-request-failed': '网络出错了，请再试一次。',
    'internal-error': '我们这边出错了，请再试一次。',
    'invalid-phone-number': '请按国际格式填写电话号码：[+][国家/地区代码][含区号的号码]',
  },
};
