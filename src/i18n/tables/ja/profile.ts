/*
 * Japanese wording for member profiles: followers, claps, suggested members, the member's shop and
 * blocking. Nearly all of it is fixed text with double-brace slots filled at display time. The
 * exception is the shop's error footer, which reads the contact address from settings while this
 * module loads, so settings must be ready by then. Several lists come in two voices, where viewer
 * keys speak to the owner of the profile and user keys speak about somebody else.
 */
import { settings } from '@/app/settings';

import type { Copy } from '../../copy';

/**
 * The alert tells the member that the app restarts and the posts disappear, so it has to change if
 * blocking ever works differently. The username slot is followed by さん, so pass the bare name
 * without an honorific.
 */
export const blockMember: Copy['blockMember'] = {
  alertTitle: 'このメンバーをブロックしますか？',
  alertMessage: 'アプリが再起動し、このメンバーの投稿は表示されなくなります。',
  offerToBlockMember: '{{username}}さんの投稿やコメントを今後見たくない場合は、ブロックできます',
  blockMember: '{{username}}さんをブロック',
};

export const followers: Copy['followers'] = {
  header: 'フォロワー',
  following: 'フォロー中',
  fetchingFollowing: 'メンバーを読み込んでいます…',
  fetching: 'フォロワーを読み込んでいます…',
  viewerNoFollowersTitle: '毎日の冒険をシェアしよう',
  viewerNoFollowers: 'みんな、誰かの体験を聞くのが大好きです！シェアするほど、フォロワーが増えていきます。',
  viewerNoFollowing: '刺激をくれるメンバーをフォローして、投稿をチェックしましょう',
  userNoFollowersTitle: '友だちがいると、もっと楽しい',
  userNoFollowers: 'フォローして、このメンバーのヴィーガンな選択をいち早くチェックしましょう',
  userNoFollowingTitle: 'まだ誰もフォローしていません',
  userNoFollowing: 'このメンバーがフォローした人がここに表示されます',
};

/**
 * The action is worded as clapping (拍手) rather than liking, here and in the two constants below;
 * keep the term the same across them.
 */
export const likedBy: Copy['likedBy'] = {
  fetching: 'メンバーを読み込んでいます…',
  headerFollowed: 'フォローしている人',
  headerLiked: '拍手した人',
};

/**
 * The type slot takes a plain noun that fits before a particle. With レビュー, fetching becomes
 * 拍手したレビューを読み込んでいます, the same sentence that likedReviews spells out in full.
 */
export const likedItems: Copy['likedItems'] = {
  header: '拍手したもの',
  liked: '拍手済み',
  sections: {
    reviews: 'レビュー',
    articles: '記事',
    collections: 'リスト',
  },
  noLikedTitle: '気に入ったものはありましたか？',
  fetching: '拍手した{{type}}を読み込んでいます',
  noLiked: '{{type}}に拍手して、刺激をくれたメンバーに感謝を伝えましょう！',
};

export const likedReviews: Copy['likedReviews'] = {
  header: '拍手したレビュー',
  liked: '拍手済み',
  fetching: '拍手したレビューを読み込んでいます',
  noLiked: '拍手したレビューがここに表示されます',
};

/**
 * Singular and plural titles are identical because Japanese nouns don't change with number; both
 * keys stay because Copy asks for them.
 */
export const suggestedUsers: Copy['suggestedUsers'] = {
  titleSingular: 'おすすめのメンバー',
  titlePlural: 'おすすめのメンバー',
  in: 'エリア：',
  seeAll: 'すべて見る',
  suggestedMembers: 'おすすめのメンバー',
};

export const suggestedUserCard: Copy['suggestedUserCard'] = {
  followers: 'フォロワー',
  donated: '寄付済み',
};

/**
 * The maps following, followingSingular, notFollowingTitles and notFollowing share the same five
 * keys, so a new kind of followed item needs an entry in each. The footer under store.edit.error
 * is a template literal, evaluated once at load, unlike the double-brace slots. In inputs.required
 * the field slot takes a label such as ショップ名, giving ショップ名を入力してください.
 */
export const profile: Copy['profile'] = {
  viewerNoPostsTitle: '投稿はまだありません',
  viewerNoPosts: 'コミュニティのみんなに何かシェアしてみましょう！',
  createReview: 'レビューを書く',
  createPost: '投稿を書く',
  viewerNoReviewsTitle: '今日から始めるインパクト',
  viewerNoReviews: 'ヴィーガンのものを試してレビューするたびに、支援先への寄付が集まります',
  userNoPostsTitle: '投稿はまだありません',
  userNoPosts: 'このメンバーの投稿がここに表示されます',
  userNoReviewsTitle: '友だちがいると、もっと楽しい',
  userNoReviews: 'フォローして、このメンバーのヴィーガンな選択をいち早くチェックしましょう',
  following: {
    people: 'メンバー',
    hashtags: 'ハッシュタグ',
    brands: 'ブランド',
    restaurants: 'レストラン',
    collections: 'リスト',
  },
  followingSingular: {
    people: 'メンバー',
    hashtags: 'ハッシュタグ',
    brands: 'ブランド',
    restaurants: 'レストラン',
    collections: 'リスト',
  },
  notFollowingTitles: {
    people: '刺激をもらおう',
    hashtags: '好きなことをフォローしよう',
    brands: '新しい商品に出会おう',
    restaurants: 'お気に入りのお店を見逃さない',
    collections: 'みんなのおすすめを見逃さない',
  },
  notFollowing: {
    people: '刺激をくれる人をフォローすると、フィードに毎日新しい発見が届きます！',
    hashtags: '気になるハッシュタグをフォローして、フィードを自分好みにしましょう。',
    brands: 'ブランドをフォローすると、新商品やまだ知らない商品に出会えます！',
    restaurants: '好きなレストランをフォローして、みんなの感想をチェックしましょう。',
    collections: 'リストをフォローして、メンバーおすすめの料理や商品をチェックしましょう。',
  },
  editProfile: 'プロフィールを編集',
  vouchers: 'クーポン',
  settings: '設定',
  updateAvatar: '写真を編集',
  updateAvatarError: '写真を更新できませんでした。もう一度お試しください。',
  chooseNewPhoto: '新しい写真を選ぶ',
  setAvatar: 'プロフィール写真に設定',
  notFound: 'メンバーが見つかりません',
  share: 'プロフィールをシェア',
  userReferralTip: '友だちに寄付用の$1を贈ると、あなたにも$1分のzorvelaエクイティが届きます。私たちからのプレゼントです 🐣',
  viewerNoListingsTitle: 'サステナブルなものを出品しよう',
  viewerNoListings: 'マーケットに出品したものがここに表示されます',
  createListing: 'はじめて出品する',
  userNoListingsTitle: '出品はまだありません',
  userNoListings: 'このメンバーの出品がここに表示されます',
  store: {
    sustainabilityStoryTitle: 'サステナビリティへの思い',
    listingsGridTitle: '出品',
    edit: {
      title: 'ショップを編集',
      hint: '自分のショップを見ています',
      storyTitle: 'あなたのストーリー',
      storyPlaceholder: 'サステナビリティへの思いを聞かせてください！\n環境への負担を減らすために、どんなことに取り組んでいますか？',
      photoTitle: 'あなたの写真',
      error: {
        title: 'ショップを更新できませんでした',
        body: 'もう一度お試しください。',
        footer: `うまくいかないときは、こちらへご連絡ください：${settings.contactEmail}`,
      },
      inputs: {
        storeName: 'ショップ名',
        story: 'サステナビリティと出品への思い',
        storyHeadline: '見出し',
        required: '{{field}}を入力してください',
      },
    },
    imagesTitle: '写真',
    goToStore: 'ショップを見る',
    noName: '{{name}}さんのショップ',
    story: {
      hide: '閉じる',
      expand: '続きを読む',
    },
    addToStore: 'ショップに追加',
  },
};

export const userBottomSheet: Copy['userBottomSheet'] = {
  share: 'このプロフィールをシェア',
  report: 'このメンバーを報告',
  block: 'このメンバーをブロック',
  close: 'キャンセル',
};
