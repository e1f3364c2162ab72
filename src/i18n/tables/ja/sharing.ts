/*
 * Japanese messages that members send to people outside the app, one for each kind of thing
 * shared. Slots are named, so each sentence can place them in whatever order Japanese needs.
 */
import type { Copy } from '../../copy';

/**
 * Where # or @ is already written before a slot, pass the bare value: tag "vegan" gives #vegan,
 * and passing "#vegan" would double the sign. A product has two variants, and productWithBrand is
 * for when the brand name is known, since an unfilled slot would spoil the sentence.
 */
export const sharing: Copy['sharing'] = {
  challenge: {
    title: '食べて、レビューして、動物を応援しよう',
    message: {
      singleCause: 'このアプリでプラントベースのレビューを書いて、応援したい支援先に寄付しました！ダウンロードして、一緒にいいことを始めませんか？ #ゾルヴェラインパクト',
      multipleCauses: 'このアプリでプラントベースのレビューを書いて、応援したいいくつもの支援先に寄付しました！ダウンロードして、一緒にいいことを始めませんか？ #ゾルヴェラインパクト',
    },
  },
  userSelf: 'ゾルヴェラで、ヴィーガンフードやクルエルティフリーの商品を見つけてレビューしています。よかったらフォローしてください！',
  article: 'この記事、きっと気に入ると思います：{{articleTitle}}',
  brand: 'ゾルヴェラですてきなブランドを見つけました：{{brandName}}',
  collection: 'ゾルヴェラにある@{{authorUsername}}さんのリスト「{{collectionName}}」、ぜひ見てみてください！',
  dish: 'これ、食べてみたくないですか？{{restaurantName}}の「{{dishName}}」',
  general: '{{authorUsername}}さんの投稿、ぜひ見てみてください！',
  hashtag: 'ゾルヴェラで「#{{tag}}」の人気レビューや新着レビューをチェックしてみてください！',
  product: 'ゾルヴェラで見つけたプラントベース商品です：{{productName}}',
  productWithBrand: 'ゾルヴェラで見つけたプラントベース商品です：{{brandName}}の「{{productName}}」',
  restaurant: 'ゾルヴェラですてきなレストランを見つけました：{{restaurantName}}',
  reviewDish: '{{restaurantName}}の「{{dishName}}」を{{reviewerUsername}}さんがレビューしています。ゾルヴェラで読んでみてください',
  reviewProduct: '{{brandName}}の「{{productName}}」を{{reviewerUsername}}さんがレビューしています。ゾルヴェラで読んでみてください',
  user: 'ヴィーガンフードやクルエルティフリーの商品をレビューしている@{{username}}さんを、ゾルヴェラでフォローしてみてください！',
  userReferral: 'ゾルヴェラで、一緒に自分らしいインパクトを見つけませんか？\n \n招待コード「{{referralCode}}」を使うと、寄付に使えるUS$1がもらえます 🐣',
  ambassadorReferral: '地球のために動き出した人たちが集まるゾルヴェラに、参加しませんか？招待コード「{{referralCode}}」を入力すると、私とつながれます 🐋',
  listing: 'ゾルヴェラのマーケットで見つけました：{{listingTitle}}',
};
