import type { Copy } from '../../copy';

export const ambassadorAttribution: Copy['ambassadorAttribution'] = {
  header: 'Referral',
  apply: 'Apply',
  enterCode: "Enter an ambassador's referral code",
  referredBy: 'Referred by',
};

export const chooseIdentity: Copy['chooseIdentity'] = {
  title: 'Welcome',
  subtitle: 'What best describes you?',
  continue: 'Continue',
  identities: {
    'vegan / plant-based': 'vegan / plant-based',
    vegan: 'vegan',
    'vegan curious': 'vegan curious',
    vegetarian: 'vegetarian',
    flexitarian: 'flexitarian',
    pescatarian: 'pescatarian',
    omnivore: 'omnivore',
    other: 'other',
  },
  identitiesSubText: {
    'vegan / plant-based': 'You don’t consume anything that uses, exploits, or is derived from animals',
    vegetarian: 'You don’t consume meat, poultry or seafood',
    flexitarian: 'You consume plant-based food with the occasional inclusion of meat',
    pescatarian: 'You consume seafood as the only type of meat in a vegetarian diet',
    omnivore: 'You consume both plant-based food and meat',
  },
};

export const onboarding: Copy['onboarding'] = {
  preSignup: {
    step1: {
      header: 'Discover',
      subheader: 'Find vegan food and sustainable products that people like you love.',
    },
    step2: {
      header: 'Impact',
      subheader: 'Your choices inspire others and create world-changing impact with zorvela’s giving program.',
    },
    step3: {
      header: 'Community',
      subheader: 'Share what you find with people who care about animals and the planet as much as you do.',
    },
    signUp: 'Sign up',
    haveAccount: 'I already have an account',
    continue: 'Continue',
  },
  interests: {
    header: 'Let’s start by making zorvela truly <strong>yours</strong>',
    submitButton: 'Next',
    subHeader: 'Select your interests',
  },
  hashtags: {
    header: 'Be part of <strong>conversations</strong> you care about',
    submitButton: "I'm all set!",
    backButton: 'Back',
    subHeader: 'Select topics to follow',
  },
  categories: {
    plantBased: {
      text: 'Plant-based food',
    },
    sustainability: {
      text: 'Sustainability',
    },
    beauty: {
      text: 'Cruelty-free beauty',
    },
    goingVegan: {
      text: 'Going vegan',
    },
    animalRescue: {
      text: 'Animal rescue',
    },
    recipes: {
      text: 'Recipes',
    },
  },
};
