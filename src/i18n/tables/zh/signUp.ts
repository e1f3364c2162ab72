import type { Copy } from '../../copy';

export const referral: Copy['referral'] = {
  referralCode: 'Referral Code',
  referralCodePlaceholder: 'Enter a code if you have one',
};

export const signUp: Copy['signUp'] = {
  hide: 'Hide',
  show: 'Show',
  title: 'Sign Up',
  subtitle: 'Join the community',
  submit: 'Sign up',
  hasAccount: 'Already have an account?',
  logIn: 'Log in',
  loginAttempt: 'Trying to log in?',
  acknowledgement: 'By signing up, you acknowledge that you have read and agreed to our',
  agreement: 'User Agreement',
  errors: {
    emailEndsWithCon: 'Did you mean .com?',
    emailInvalid: 'That email is invalid',
    emailTaken: 'That email is already taken',
    passwordTooShort: 'Minimum 8 characters',
    passwordTooLong: 'Maximum 99 characters',
    submitError: 'Oh no. There was a problem creating your account. Please try again.',
    usernameTooShort: 'Please choose a username',
    usernameInvalid: 'Up to 20 lowercase letters and numbers only',
    usernameTaken: 'That username is already taken',
    connectionError: 'We had a connection error. Please try again.',
  },
  passwordPlaceholder: 'Minimum 8 characters',
  usernamePlaceholder: 'Up to 20 alphanumeric characters only',
  intro: {
    headline: 'Find sustainable food, beauty and fashion, anywhere',
    continueButton: 'Get started',
    subtitle: {
      sheep: 'When you use zorvela to eat and shop, you help our partners give rescued farm animals like Clover the sheep a happy life.',
      trees: 'When you use zorvela to eat and shop, you help our partners restore ecosystems and preserve biodiversity.',
      turtle: 'When you use zorvela to eat and shop, you help our partners rescue animals like Pebble the turtle from the illegal wildlife trade.',
    },
  },
};

export const notLoggedInSection: Copy['notLoggedInSection'] = {
  profileBodyText: 'See your reviews and impact on your profile',
  signUpButtonText: 'Sign up or log in',
  postReviewBodyText: 'Write a helpful review or post something inspiring.',
  activityNoPermissionBodyText: 'Get notifications for your activity',
  activityPermissionBodyText: 'Notifications on your activity, reviews, and community news will appear here',
  activityButtonText: 'Turn on notifications',
  yourFeedBodyText: 'Discover posts and reviews from people you follow',
  impactBodyText: 'Support a cause you care about, just by sharing your opinion',
};

export const simpleSignUp: Copy['simpleSignUp'] = {
  logIn: {
    header: 'Welcome back,',
  },
  validation: {
    username: {
      required: 'Username is required',
      matches: 'Please use only numbers, letters, and dashes',
      min: 'Username must be at least 1 character long',
      max: 'Username must not exceed 20 characters',
      exists: 'Username already taken',
    },
    email: {
      required: 'Email is required',
      email: 'Email is invalid',
    },
    password: {
      required: 'Password is required',
      min: 'Password must be at least 8 characters long',
      matches: 'Password must contain at least one symbol, a number, a lowercase and uppercase characters',
      max: 'Password must be shorter than 99 characters',
    },
    referralCode: {
      matches: 'Please use only numbers, letters, and dashes',
      max: 'Referral code must not exceed 20 characters',
    },
  },
  validationAuth: {
    password: {
      'unknown-error': 'An error has occurred',
      'auth/wrong-password': 'Password does not match',
      'auth/too-many-requests': 'Access to this account has been temporarily disabled due to many failed login attempts. Try again later.',
    },
  },
  button: {
    back: 'Back',
    login: 'Login',
    continueEmail: 'Continue with email',
    continuePlatform: 'Continue with {{source}}',
    forgotPassword: 'Forgot password?',
    watchAgain: 'Watch again',
    submit: 'Sign up',
    submitLoading: 'One moment...',
    forgotPasswordSent: 'Password reset email has been sent.\nCheck your inbox!',
  },
  labels: {
    terms: 'By using the app, you agree to zorvela’s',
    terms2: 'Terms of Use',
    divider: 'OR',
  },
  textInput: {
    username: {
      label: 'Username',
      placeholder: 'Username',
    },
    email: {
      label: 'Email',
      placeholder: 'Your email address',
    },
    password: {
      label: 'Password',
      placeholder: 'Password',
    },
    referralCode: {
      label: 'Invite code',
      placeholder: 'Invite code (optional)',
    },
  },
  title: 'Let’s get to\nknow you',
  detailsTitle: 'Tell us a bit about you',
};
