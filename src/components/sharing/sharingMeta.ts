import { generateSlugFromModel } from '@/app/utils/slugs';
import { i18n } from '@/i18n/i18n';
import type { ArticleRecord } from '@/state/records/article';
import type { BrandRecord } from '@/state/records/brand';
import type { CollectionRecord } from '@/state/records/collection';
import type { DishRecord } from '@/state/records/dish';
import type { ProductRecord } from '@/state/records/product';
import type { RestaurantRecord } from '@/state/records/restaurant';
import type { ReviewRecord } from '@/state/records/review';
import type { UserRecord } from '@/state/records/user';

import { createSharingUrl } from './createSharingUrl';
import { generateInviteLink, isInviterAmbassador, type Inviter } from './generateInviteLink';
import { sharePayload, type SharePayload } from './sharePayload';

/** Any field may be missing: members also share from lists and from pages that are still loading. */
type Known<Entity> = { [Field in keyof Entity]?: Entity[Field] | null };

const { t } = i18n;

/** The address of a page of the web site. `name` is encoded, since members have chosen it. */
const pageUrl = (folder: string, name = '', rest = '') =>
  createSharingUrl(`/${folder}/${encodeURIComponent(name)}${rest}`);

/** The name of a record that another one refers to; undefined if only its id is known. */
const nameOf = (reference: unknown): string | undefined =>
  typeof reference === 'object' && reference !== null && 'name' in reference ? String(reference.name ?? '') : undefined;

const slugOf = (record: unknown, kind: string) => generateSlugFromModel(record as { _id?: string }, kind);

export const articleSharingMeta = ({ slug, title }: Known<ArticleRecord>): SharePayload =>
  sharePayload({ url: pageUrl('articles', slug ?? ''), title: t('sharing.article', { articleTitle: title }) });

export const brandSharingMeta = (brand: Known<BrandRecord>): SharePayload =>
  sharePayload({
    url: pageUrl('brands', slugOf(brand, 'brand')),
    title: t('sharing.brand', { brandName: brand.name }),
  });

export const collectionSharingMeta = (collection: Known<CollectionRecord>): SharePayload =>
  sharePayload({
    url: pageUrl('collections', slugOf(collection, 'collection')),
    title: t('sharing.collection', {
      collectionName: collection.name,
      authorUsername: collection.user?.username,
    }),
  });

const dish = (record: Known<DishRecord>): SharePayload =>
  sharePayload({
    url: pageUrl('dishes', slugOf(record, 'dish')),
    title: t('sharing.dish', { dishName: record.name, restaurantName: nameOf(record.restaurants?.[0]) }),
  });

function product(record: Known<ProductRecord>): SharePayload {
  const productName = record.name;
  const brandName = nameOf(record.brand);
  return sharePayload({
    url: pageUrl('products', slugOf(record, 'product')),
    title: brandName
      ? t('sharing.productWithBrand', { productName, brandName })
      : t('sharing.product', { productName, brandName: record.brandName }),
  });
}

const restaurant = (record: Known<RestaurantRecord>): SharePayload =>
  sharePayload({
    url: pageUrl('restaurants', slugOf(record, 'restaurant')),
    title: t('sharing.restaurant', { restaurantName: record.name }),
  });

/** Takes the tag without its "#". */
const hashtag = (tag: string): SharePayload =>
  sharePayload({ url: pageUrl('hashtags', tag), title: t('sharing.hashtag', { tag }) });

const store = (username: string): SharePayload =>
  sharePayload({ url: pageUrl('users', username, '/store'), title: t('profile.store.noName', { name: username }) });

/** Shares that the member has given to this many partners. */
const challenge = (partnerCount: number): SharePayload =>
  sharePayload({
    url: createSharingUrl('/challenge/just-donated?utm_source=app&utm_medium=donationpage'),
    title: t('sharing.challenge.title'),
    message: t(`sharing.challenge.message.${partnerCount === 1 ? 'singleCause' : 'multipleCauses'}`),
  });

async function review(record: Known<ReviewRecord>): Promise<SharePayload> {
  const id = record._id ?? '';
  const username = record.user?.username;
  switch (record.type) {
    case 'dish':
      return sharePayload({
        url: pageUrl('reviews', id),
        title: t('sharing.reviewDish', {
          reviewerUsername: username,
          dishName: nameOf(record.dish),
          restaurantName: nameOf(record.restaurant),
        }),
      });
    case 'general':
      return sharePayload({
        url: pageUrl('posts', id, '?utm_source=app&utm_medium=post-sharing'),
        title: t('sharing.general', { authorUsername: username }),
      });
    case 'sales':
      return sharePayload({
        url: pageUrl('listings', id),
        title: t('sharing.listing', { authorUsername: username, listingTitle: record.sales?.title }),
      });
    default:
      return sharePayload({
        url: pageUrl('reviews', id),
        title: t('sharing.reviewProduct', {
          reviewerUsername: username,
          productName: nameOf(record.product),
          brandName: nameOf(record.brand),
        }),
      });
  }
}

async function invitation(inviter: Inviter): Promise<SharePayload> {
  const { username } = inviter;
  const url = await generateInviteLink(inviter);
  const text = isInviterAmbassador(inviter) ? 'sharing.ambassadorReferral' : 'sharing.userReferral';
  return sharePayload({
    url,
    title: username ? `${username} has invited you to zorvela!` : 'You have been invited to zorvela!',
    message: t(text, { referralCode: username?.toUpperCase() }),
  });
}

/** The analytics names of screens from which members share an invitation in place of their profile. */
const invitingScreens = ['profile', 'settings', 'review_reward'];

/** Shares a profile or, from an inviting screen, an invitation by its owner. */
async function user(record: Known<UserRecord> & Inviter, screen = ''): Promise<SharePayload> {
  if (invitingScreens.includes(screen)) return invitation(record);
  const username = record.username ?? '';
  return sharePayload({
    url: pageUrl('users', username, '?utm_source=app&utm_medium=profilepage'),
    title: `Be inspired by ${username} on zorvela`,
    message: t('sharing.user', { username }),
  });
}

/** The content of the share sheet, by what is shared. */
export const sharingMeta = { dish, product, restaurant, hashtag, store, challenge, review, user };
