/*
 * Japanese wording for joining: entering an invitation code, choosing a diet and picking
 * interests. These are constants without logic, and Copy checks their keys at compile time.
 */
import type { Copy } from '../../copy';

export const ambassadorAttribution: Copy['ambassadorAttribution'] = {
  header: '招待',
  apply: '適用',
  enterCode: 'アンバサダーの招待コードを入力',
  referredBy: '招待した人：',
};

/**
 * The keys are lookup values and stay in English; just the right-hand side is translated.
 * identitiesSubText covers five of the eight identities, so a lookup for vegan, vegan curious or
 * other yields undefined and the caller must cope with that.
 */
export const chooseIdentity: Copy['chooseIdentity'] = {
  title: 'ようこそ',
  subtitle: 'あなたにいちばん近いのは？',
  continue: '続ける',
  identities: {
    'vegan / plant-based': 'ヴィーガン／プラントベース',
    vegan: 'ヴィーガン',
    'vegan curious': 'ヴィーガンに興味あり',
    vegetarian: 'ベジタリアン',
    flexitarian: 'フレキシタリアン',
    pescatarian: 'ペスカタリアン',
    omnivore: 'なんでも食べる',
    other: 'その他',
  },
  identitiesSubText: {
    'vegan / plant-based': '動物を搾取したものや動物由来のものを、食べない・使わない',
    vegetarian: '肉や魚介類を食べない',
    flexitarian: '植物由来の食事が中心で、たまに肉も食べる',
    pescatarian: 'ベジタリアンの食事に魚介類を取り入れている',
    omnivore: '植物由来のものも肉も食べる',
  },
};

/**
 * The headers carry <strong> tags and \n breaks inside the string, so they need a renderer that
 * understands the tags. Keep each pair closed and around the emphasised words when rewording.
 */
export const onboarding: Copy['onboarding'] = {
  preSignup: {
    step1: {
      header: '見つける',
      subheader: 'あなたと好みの合う人たちが愛する、ヴィーガンフードとサステナブルな商品に出会えます。',
    },
    step2: {
      header: 'インパクト',
      subheader: 'あなたの選択が誰かを動かし、ゾルヴェラの寄付プログラムを通じて世界を変える力になります。',
    },
    step3: {
      header: 'コミュニティ',
      subheader: '動物や地球を同じように大切に思う仲間と、お気に入りをシェアしましょう。',
    },
    signUp: '登録',
    haveAccount: 'アカウントをお持ちの方はこちら',
    continue: '続ける',
  },
  interests: {
    header: 'ゾルヴェラを\n<strong>あなた好み</strong>に\nしましょう',
    submitButton: '次へ',
    subHeader: '興味のあることを選んでください',
  },
  hashtags: {
    header: '気になる<strong>話題</strong>で\nつながりましょう',
    submitButton: '準備完了！',
    backButton: '戻る',
    subHeader: 'フォローする話題を選んでください',
  },
  categories: {
    plantBased: {
      text: 'プラントベースフード',
    },
    sustainability: {
      text: 'サステナビリティ',
    },
    beauty: {
      text: 'クルエルティフリーの美容',
    },
    goingVegan: {
      text: 'ヴィーガンを始める',
    },
    animalRescue: {
      text: '動物の保護',
    },
    recipes: {
      text: 'レシピ',
    },
  },
};
