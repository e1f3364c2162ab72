/*
 * Words in Japanese how reviews turn into donations: progress, giving to partner organisations,
 * the history of gifts, a daily diary and the reward shown after a review. Amounts arrive through
 * slots with the currency sign written in the text, so the values should be bare numbers. Some
 * limits and rewards are fixed in the sentences and do not follow a changed rule by themselves.
 */
import type { Copy } from '../../copy';

/**
 * The regions keys, such as 'Asia Pacific', are lookup values and keep their English spelling and
 * spaces. donatingToSingle names the partner, while donatingToMultiple gives a count: number 3 and
 * amount 6 read "3件の支援先にUS$6を寄付します". In redemptionHistory, the texts with a username slot are for
 * another member's history and the rest for one's own. reviewsNeeded with 2 reads あと2件！.
 * notCounted explains why progress may lag behind the number of reviews: those without a photo are
 * not counted.
 */
export const challenge: Copy['challenge'] = {
  challengeCard: {
    title: 'チャレンジ',
    donated: '寄付済み',
    pendingApproval: '承認待ち',
    redeemNow: '${{amount}}を寄付',
    moreReviews_one: 'レビューをもっと見る',
    moreReviews_others: 'レビューをもっと見る',
    moreReviews: 'コメントをもっと見る',
  },
  counter: {
    title: 'みんなのインパクト',
    message: 'メンバーが支援先に寄付したり、ゾルヴェラに投資したりした金額の合計です。',
  },
  howItWorks: {
    title: '世界を変える3ステップ',
    step1: 'ヴィーガンの料理や、サステナブルなヴィーガン商品をレビューします。',
    step2: 'レビューするたびに、支援先への寄付が集まります。',
    step3: '共感できる支援先を応援しましょう。ゾルヴェラのコミュニティ・エクイティ制度に投資することもできます。',
    subText: 'レビューを書くときのお約束：',
    communityGuideline: 'コミュニティガイドライン',
  },
  dailyReminder: {
    notificationTitle: '今日はどんないいことをしましたか？',
    notificationMessage: '思いやりのある選択は、ひとつひとつが大切です',
    getDailyReminder: '毎日リマインダーを受け取る',
  },
  diaryEntryModal: {
    onDay: 'この',
    edit: '編集',
    save: '保存',
    placeholder: '一日を振り返ってみましょう…',
    private: 'メモは非公開です。あなただけが見られます',
    closeAlert: {
      title: '変更を破棄しますか？',
    },
    error: 'メモを保存できませんでした。もう一度お試しください。',
    title: '{{date}}、どんないいことをしましたか？',
  },
  impactDiary: {
    title: '今日はどんないいことをしましたか？',
  },
  partners: {
    title: '自分らしいインパクトを見つけよう',
    redemptionHistoryTitle: 'あなたのインパクト',
    view: '見る',
    desc1: 'パートナーの非営利団体は、家畜の保護、食の安定、自然の保全に取り組んでいます。いちばん心に響いた支援先を選んで、応援しましょう。',
    desc2: 'ゾルヴェラのコミュニティ・エクイティ制度では、インパクトクレジットを会社に投資できます。ゾルヴェラが株式を公開した場合、その金額に相当する株式を受け取れます。',
    desc3: '不正な方法で得られたインパクトクレジットは、取り消すことがあります。',
    submitting: '送信しています…',
  },
  redemptionInfo: {
    give: '寄付する',
    subHeader: '支援先',
    beingReviewed: '寄付の内容を確認しています',
    thanks: 'ありがとうございます！',
    confirm: '寄付の確認',
    errorHeader: 'エラー',
    cancel: 'キャンセル',
    yes: 'はい',
    tryAgain: 'もう一度試す',
    error: '寄付を送信できませんでした。もう一度お試しください。',
    remainingToGive: '寄付できる残高：',
    regions: {
      International: '世界各地',
      Africa: 'アフリカ',
      'Asia Pacific': 'アジア太平洋',
      Europe: 'ヨーロッパ',
      'Middle East': '中東',
      'North America': '北米',
      'South America': '南米',
    },
    donatingToSingle: '{{partnerName}}にUS${{amount}}を寄付します',
    donatingToMultiple: '{{number}}件の支援先にUS${{amount}}を寄付します',
    donationExceeded: '寄付できるのは${{amount}}までです',
    discoverListings: {
      banner: 'マーケットで非営利団体を応援できるようになりました！寄付は100%団体に届きます。',
      cta: '見てみる',
    },
  },
  redemptionHistory: {
    donationHistory: '寄付の履歴',
    donatedTitle: '寄付済み',
    pendingTitle: '承認待ち',
    thankYou: 'パートナー団体への応援、ありがとうございます',
    subheader: '金額は米ドルです。',
    fetching: '寄付の履歴を確認しています…',
    noRedemptions: '寄付をすると、ここに表示されます',
    pending: 'ありがとうございます！レビューが承認されると、選んだパートナー団体にこの金額が届きます。',
    userHeader: '{{username}}さんの寄付の履歴',
    fetchingUser: '{{username}}さんの寄付の履歴を確認しています',
    noUserRedemptions: '{{username}}さんの寄付がここに表示されます',
  },
  givingProgress: {
    redeemNow: '今すぐ寄付する',
    notCounted: '写真のないレビューは達成状況に数えられません。投稿を編集して、写真を追加しましょう。',
    donateButton: '支援先を選ぶ',
    amountToDonate: 'US${{amount}}を寄付できます',
  },
  reviewsNeeded: 'あと{{reviewsToGo}}件！',
};

/**
 * The partnerDetails entries are short headings for values placed next to them, while those in
 * partnerInfo are prompts to go further.
 */
export const giveToPartners: Copy['giveToPartners'] = {
  partnerDetails: {
    location: '所在地',
    description: '活動内容',
    raised: '集まった寄付',
    website: 'ウェブサイト',
  },
  partnerInfo: {
    moreDetails: '詳しく見る',
    moreWays: 'ほかの方法で応援する',
  },
};

/**
 * youWillGetRewardSoon covers the time between a review and its reward, so it promises no amount.
 */
export const impact: Copy['impact'] = {
  fetchError: 'インパクトを読み込めませんでした。もう一度お試しください。',
  youWillGetRewardSoon: {
    message: 'レビューありがとうございます！ごほうびはまもなく届きます',
  },
  yourImpact: {
    zorvelaEquity: 'ゾルヴェラ・エクイティ',
    donated: '寄付済み',
  },
};

export const reviewReward: Copy['reviewReward'] = {
  title: 'すばらしい！<reward>US${{rewardAmount}}</reward>を獲得しました',
  youGot: '獲得：',
  forYourReview: 'レビューのごほうび',
  ofZorvelaEquity: '分のゾルヴェラ・エクイティ',
  learnMore: '詳しく見る',
  toDonate: 'をお気に入りのパートナー団体に寄付できます！',
  didYouKnow: '最大$2もらえるのをご存じですか？',
  howToCreateGreatReviews: 'すてきなレビューの書き方',
  inviteAFriend: '友だちを招待',
  andIncreaseYourImpact: 'して、インパクトを広げましょう！',
  hereIsTheBreakdown: '内訳はこちら',
  zorvelaEquity: 'ゾルヴェラ・エクイティ',
  impactCredit: 'インパクトクレジット',
  increaseYourImpactWhenYou: 'インパクトを広げるには',
  guideToGoodReviews: 'すてきなレビューの書き方を見て、最大US$2をもらおう',
  giveNow: '今すぐ寄付する',
  increaseYourImpact: 'インパクトを広げよう',
  carbonFootprint: 'CO₂eを{{carbonFootprintSaved}}減らせました！',
  carbonFootprintSaved: '{{carbonFootprintSaved}}削減',
  carbonFootprintExplanation: 'ヴィーガンではない商品の代わりに選ぶことで減らせた、CO₂排出量の推定値です',
};

/**
 * Labels for the state of a review's impact: awaiting approval, or not eligible.
 * beforeVariableRewards states a fixed 1 dollar, so it fits just those reviews that earned exactly
 * that.
 */
export const impactStatus: Copy['impactStatus'] = {
  seeImpact: 'インパクトを見る',
  pendingImpact: 'インパクト承認待ち',
  ineligibleForImpact: 'インパクト対象外',
  beforeVariableRewards: 'インパクト：US$1獲得',
};
