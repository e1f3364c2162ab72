/*
 * English wording for the giving side of the app: earning credit through reviews, choosing a
 * cause, the donation history and the reward shown after a review. Amounts are slots in double
 * braces, often straight after a dollar sign. These strings must stay in ordinary quotes, because
 * in backticks JavaScript would read the dollar sign and first brace as the start of an
 * expression. Amounts are passed without a currency sign, since the text supplies it.
 */
import type { Copy } from '../../copy';

/**
 * With amount 5, redeemNow reads "Give $5". communityGuideline starts with a space because it is
 * joined to subText, and without it "our" and "community" would run together. The date slot in
 * diaryEntryModal.title has no preposition before it, so the value brings its own: "on Monday"
 * gives "How did you make an impact on Monday". Region keys are the values looked up and must
 * match exactly, including the space in 'Asia Pacific'. donatingToSingle names the partner, while
 * donatingToMultiple gives a number of selections.
 */
export const challenge: Copy['challenge'] = {
  challengeCard: {
    title: 'Challenge',
    donated: 'donated',
    pendingApproval: 'pending approval',
    redeemNow: 'Give ${{amount}}',
    moreReviews_one: 'more reviews',
    moreReviews_others: 'more reviews',
    moreReviews: 'more comments',
  },
  counter: {
    title: 'Community impact',
    message: 'Given to impactful causes or invested into zorvela by members.',
  },
  howItWorks: {
    title: 'How to drive change',
    step1: 'Review a vegan dish, or a vegan and sustainable product.',
    step2: 'Every review raises money for impact.',
    step3: 'Support a cause you believe in. Or invest in the zorvela community equity program.',
    subText: 'Be sure your reviews follow our',
    communityGuideline: ' community guidelines',
  },
  dailyReminder: {
    notificationTitle: 'Did you make an impact today?',
    notificationMessage: 'Every conscious choice matters',
    getDailyReminder: 'Get a daily reminder',
  },
  diaryEntryModal: {
    onDay: 'on',
    edit: 'Edit',
    save: 'Save',
    placeholder: 'Reflect on your day…',
    private: 'Your notes are private and only visible to you',
    closeAlert: {
      title: 'Discard changes?',
    },
    error: 'There was an error saving your note, please try again.',
    title: 'How did you make an impact {{date}}',
  },
  impactDiary: {
    title: 'Did you make an impact today?',
  },
  partners: {
    title: 'Find your impact',
    redemptionHistoryTitle: 'Your impact',
    view: 'View',
    desc1: 'Our non-profit partners protect farm animals, make food more secure and conserve nature. Pick the cause closest to your heart and help it along.',
    desc2: 'With the zorvela community equity program, members can invest their donation credits into the company. If zorvela holds an initial public offering, they would receive share equity of that amount.',
    desc3: 'We reserve the right to cancel donation credits raised from abuse of any kind.',
    submitting: 'Submitting...',
  },
  redemptionInfo: {
    give: 'Give',
    subHeader: 'Causes we support',
    beingReviewed: 'Your donation is being reviewed',
    thanks: 'Thank you!',
    confirm: 'Confirm your donation',
    errorHeader: 'Error',
    cancel: 'Cancel',
    yes: 'Yes',
    tryAgain: 'Try again',
    error: 'There was an error submitting your donation. Please try again.',
    remainingToGive: 'Balance remaining:',
    regions: {
      International: 'International',
      Africa: 'Africa',
      'Asia Pacific': 'Asia Pacific',
      Europe: 'Europe',
      'Middle East': 'Middle East',
      'North America': 'North America',
      'South America': 'South America',
    },
    donatingToSingle: 'You are giving US${{amount}} to {{partnerName}}',
    donatingToMultiple: 'You are giving US${{amount}} to {{number}} selections',
    donationExceeded: 'The most you can donate is ${{amount}}',
    discoverListings: {
      banner: 'You can now support non-profits on the marketplace! 100% of what you give goes to them.',
      cta: 'Discover',
    },
  },
  redemptionHistory: {
    donationHistory: 'Donation history',
    donatedTitle: 'Raised',
    pendingTitle: 'Pending',
    thankYou: 'Thank you for supporting our partners',
    subheader: 'Amounts are in US$.',
    fetching: 'Checking your donations...',
    noRedemptions: 'Donations you make will appear here',
    pending: 'Thank you! These amounts will go to the partners you chose once your reviews are approved.',
    userHeader: "{{username}}'s Donation History",
    fetchingUser: "Checking {{username}}'s donations",
    noUserRedemptions: 'Donations made by {{username}} will appear here',
  },
  givingProgress: {
    redeemNow: 'Give now',
    notCounted: 'Your review has no photos and will not count towards your progress. Edit your post to add photos.',
    donateButton: 'Pick a cause',
    amountToDonate: 'You have US${{amount}} to give',
  },
  reviewsNeeded: '{{reviewsToGo}} more to go!',
};

/**
 * The labels in partnerDetails stand beside a partner's own data, so they hold no slots.
 */
export const giveToPartners: Copy['giveToPartners'] = {
  partnerDetails: {
    location: 'Location',
    description: 'Description',
    raised: 'Raised',
    website: 'Website',
  },
  partnerInfo: {
    moreDetails: 'more details',
    moreWays: 'More ways to give',
  },
};

/**
 * youWillGetRewardSoon covers the time between posting a review and receiving its reward, so it
 * promises no amount.
 */
export const impact: Copy['impact'] = {
  fetchError: 'There was an error fetching your impact, please try again.',
  youWillGetRewardSoon: {
    message: 'Thanks for reviewing! You will get your reward soon',
  },
  yourImpact: {
    zorvelaEquity: 'zorvela Equity',
    donated: 'Donated',
  },
};

/**
 * title wraps the amount in a <reward> tag for the renderer to style; with rewardAmount 2 it
 * contains <reward>US$2</reward>. youGot and forYourReview are the two sides of a sentence with
 * the amount between them, and inviteAFriend runs on into andIncreaseYourImpact. The
 * carbonFootprintSaved slot needs its unit included, since the text adds none: "1.2 kg" gives "You
 * saved 1.2 kg CO₂e!".
 */
export const reviewReward: Copy['reviewReward'] = {
  title: 'Amazing, you got <reward>US${{rewardAmount}}</reward>',
  youGot: 'You got',
  forYourReview: 'for your review',
  ofZorvelaEquity: 'of zorvela Equity',
  learnMore: 'Learn more',
  toDonate: 'to donate to your favourite partner!',
  didYouKnow: 'Did you know you can get up to $2?',
  howToCreateGreatReviews: 'How to create great reviews',
  inviteAFriend: 'Invite a friend',
  andIncreaseYourImpact: 'and increase your impact!',
  hereIsTheBreakdown: "Here's the breakdown",
  zorvelaEquity: 'zorvela Equity',
  impactCredit: 'Impact credit',
  increaseYourImpactWhenYou: 'Increase your impact when you',
  guideToGoodReviews: 'Get up to US$2 with our guide to good reviews',
  giveNow: 'Give now',
  increaseYourImpact: 'Increase your impact',
  carbonFootprint: 'You saved {{carbonFootprintSaved}} CO₂e!',
  carbonFootprintSaved: 'Saved {{carbonFootprintSaved}}',
  carbonFootprintExplanation: 'Estimated CO₂ emissions saved by choosing this product over a non-vegan alternative',
};

/**
 * One label for each stage of a review's impact. beforeVariableRewards states a fixed US$1 and
 * takes no slot, so it suits only reviews that earned that amount.
 */
export const impactStatus: Copy['impactStatus'] = {
  seeImpact: 'See Impact',
  pendingImpact: 'Pending Impact',
  ineligibleForImpact: 'Ineligible for Impact',
  beforeVariableRewards: 'Impact: US$1 awarded',
};
