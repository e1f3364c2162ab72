import type { Copy } from '../../copy';

export const report: Copy['report'] = {
  subtitle: {
    generalPost: "We won't notify the member",
    user: 'The member will not know who reported them',
  },
  review: {
    notVegan: 'Not vegan',
    incorrectName: 'Incorrect name',
    inappropriateContent: 'Inappropriate content',
    others: 'Something else',
  },
  generalPost: {
    harassment: "It's harassment",
    misleadingOrScam: 'Misleading or a scam',
    inappropriateContent: 'Inappropriate content',
    others: 'Something else',
  },
  salesPost: {
    harassment: "It's harassment",
    misleadingOrScam: 'Misleading or a scam',
    inappropriateContent: 'Inappropriate content',
    others: 'Something else',
  },
  editRestaurant: {
    permanentlyClosed: 'Permanently closed',
    incorrectName: 'Incorrect name',
    incorrectOpeningHours: 'Incorrect opening hours',
    incorrectAddress: 'Incorrect address',
    others: 'Something else',
  },
  dish: {
    notVegan: 'Not vegan',
    notAvailable: 'Not available',
    incorrectName: 'Incorrect name',
    duplicateDish: 'Duplicate dish',
    others: 'Something else',
  },
  brand: {
    incorrectName: 'Incorrect name',
    duplicateBrand: 'Duplicate brand',
    others: 'Something else',
  },
  product: {
    notVeganOrCrueltyFree: 'Not vegan or cruelty free',
    incorrectName: 'Incorrect name',
    duplicateProduct: 'Duplicate product',
    incorrectBrand: 'Incorrect brand',
    others: 'Something else',
  },
  user: {
    abusiveBehaviour: 'Abusive behavior',
    inappropriateContent: 'Inappropriate content',
    scam: 'Scam',
    others: 'Something else',
  },
  submitError: 'Oh no! There was an issue sending your report, please try again.',
  title: 'Why are you reporting {{type}}?',
  justBlock: "Just don't show me content from this user",
};

export const reportDetails: Copy['reportDetails'] = {
  placeholder: 'The more details you give us, the better we can help.',
  questions: {
    review: {
      notVegan: 'Why is this not vegan?',
      incorrectName: 'What is the correct name?',
      others: 'What is wrong with this review?',
    },
    generalPost: {
      misleadingOrScam: "What's misleading about this post?",
      inappropriateContent: "What's inappropriate about this post?",
      others: "What's wrong with this post?",
    },
    salesPost: {
      misleadingOrScam: "What's misleading about this post?",
      inappropriateContent: "What's inappropriate about this post?",
      others: "What's wrong with this post?",
    },
    editRestaurant: {
      incorrectName: 'What is the correct name?',
      incorrectOpeningHours: 'What are the correct opening hours?',
      incorrectAddress: 'What is the correct address?',
      others: 'What is wrong with this listing?',
    },
    dish: {
      notVegan: 'Why is this not vegan?',
      incorrectName: 'What is the correct name?',
      others: 'What is wrong with this listing?',
    },
    brand: {
      incorrectName: 'What is the correct name?',
      others: 'What is wrong with this listing?',
    },
    product: {
      notVeganOrCrueltyFree: 'Why is this not vegan or cruelty free?',
      incorrectName: 'What is the correct name?',
      incorrectBrand: 'What is the correct brand?',
      others: 'What is wrong with this listing?',
    },
    user: {
      others: 'Why are you reporting this member?',
    },
  },
  errors: {
    answer: "Telling us what's wrong will help us resolve the issue faster.",
  },
};

export const reportDone: Copy['reportDone'] = {
  title: "You're one in a million.",
  text: 'Members like you help us constantly improve zorvela. Thank you for your feedback and support.',
  userText: 'Members like you help us constantly improve zorvela. \n \n If this member is violating zorvela’s Terms and Conditions and/or Community Guidelines, we will remove or block the member.',
  done: 'Done',
};
