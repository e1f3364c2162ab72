/*
 * Japanese wording for reporting content, from choosing a reason through giving details to the
 * closing thanks. The first two constants are linked by their keys: what is being reported selects
 * a group, and the reason selects a text within it. A reason renamed in one must be renamed in the
 * other, or its follow-up question will no longer be found.
 */
import type { Copy } from '../../copy';

/**
 * Each group lists the reasons that suit one kind of content, and every group ends with others.
 * The subtitle map covers just generalPost and user, so the remaining kinds have no subtitle to
 * show.
 */
export const report: Copy['report'] = {
  subtitle: {
    generalPost: '投稿したメンバーには通知されません',
    user: '誰が報告したかは、相手に知られません',
  },
  review: {
    notVegan: 'ヴィーガンではない',
    incorrectName: '名前が間違っている',
    inappropriateContent: '不適切な内容',
    others: 'その他',
  },
  generalPost: {
    harassment: '嫌がらせ',
    misleadingOrScam: '誤解を招く内容、または詐欺',
    inappropriateContent: '不適切な内容',
    others: 'その他',
  },
  salesPost: {
    harassment: '嫌がらせ',
    misleadingOrScam: '誤解を招く内容、または詐欺',
    inappropriateContent: '不適切な内容',
    others: 'その他',
  },
  editRestaurant: {
    permanentlyClosed: '閉店している',
    incorrectName: '名前が間違っている',
    incorrectOpeningHours: '営業時間が間違っている',
    incorrectAddress: '住所が間違っている',
    others: 'その他',
  },
  dish: {
    notVegan: 'ヴィーガンではない',
    notAvailable: '提供されていない',
    incorrectName: '名前が間違っている',
    duplicateDish: '同じ料理が重複している',
    others: 'その他',
  },
  brand: {
    incorrectName: '名前が間違っている',
    duplicateBrand: '同じブランドが重複している',
    others: 'その他',
  },
  product: {
    notVeganOrCrueltyFree: 'ヴィーガンまたはクルエルティフリーではない',
    incorrectName: '名前が間違っている',
    duplicateProduct: '同じ商品が重複している',
    incorrectBrand: 'ブランドが間違っている',
    others: 'その他',
  },
  user: {
    abusiveBehaviour: '攻撃的な言動',
    inappropriateContent: '不適切な内容',
    scam: '詐欺',
    others: 'その他',
  },
  submitError: 'おっと！報告を送信できませんでした。もう一度お試しください。',
  title: '{{type}}を報告する理由を教えてください',
  justBlock: 'このメンバーの投稿を見たくないだけ',
};

/**
 * Questions exist for some reasons only. A review reported as notVegan has one, while
 * inappropriateContent under review has none, so a lookup can give undefined and the caller must
 * handle a reason without a question.
 */
export const reportDetails: Copy['reportDetails'] = {
  placeholder: '詳しく教えていただくほど、適切に対応できます。',
  questions: {
    review: {
      notVegan: 'ヴィーガンではないと思う理由は何ですか？',
      incorrectName: '正しい名前は何ですか？',
      others: 'このレビューのどこに問題がありますか？',
    },
    generalPost: {
      misleadingOrScam: 'この投稿のどこが誤解を招きますか？',
      inappropriateContent: 'この投稿のどこが不適切ですか？',
      others: 'この投稿のどこに問題がありますか？',
    },
    salesPost: {
      misleadingOrScam: 'この出品のどこが誤解を招きますか？',
      inappropriateContent: 'この出品のどこが不適切ですか？',
      others: 'この出品のどこに問題がありますか？',
    },
    editRestaurant: {
      incorrectName: '正しい名前は何ですか？',
      incorrectOpeningHours: '正しい営業時間を教えてください',
      incorrectAddress: '正しい住所を教えてください',
      others: 'この情報のどこが間違っていますか？',
    },
    dish: {
      notVegan: 'ヴィーガンではないと思う理由は何ですか？',
      incorrectName: '正しい名前は何ですか？',
      others: 'この情報のどこが間違っていますか？',
    },
    brand: {
      incorrectName: '正しい名前は何ですか？',
      others: 'この情報のどこが間違っていますか？',
    },
    product: {
      notVeganOrCrueltyFree: 'ヴィーガンまたはクルエルティフリーではないと思う理由は何ですか？',
      incorrectName: '正しい名前は何ですか？',
      incorrectBrand: '正しいブランドは何ですか？',
      others: 'この情報のどこが間違っていますか？',
    },
    user: {
      others: 'このメンバーを報告する理由は何ですか？',
    },
  },
  errors: {
    answer: '何が問題かを教えていただけると、早く解決できます。',
  },
};

/**
 * userText replaces the general thanks when a member is reported, adding what happens if rules
 * were broken. Its "\n \n" leaves a blank line between the two paragraphs.
 */
export const reportDone: Copy['reportDone'] = {
  title: 'あなたがいてくれてよかった！',
  text: 'あなたのようなメンバーのおかげで、ゾルヴェラは日々よくなっています。ご意見と応援をありがとうございます。',
  userText: 'あなたのようなメンバーのおかげで、ゾルヴェラは日々よくなっています。\n \nこのメンバーがゾルヴェラの利用規約やコミュニティガイドラインに違反している場合は、削除またはブロックします。',
  done: '完了',
};
