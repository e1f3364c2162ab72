import type { SandboxApp } from './frame/viewer';
import { register as account } from './domains/account';
import { register as articles } from './domains/articles';
import { register as auth } from './domains/auth';
import { register as brands } from './domains/brands';
import { register as categories } from './domains/categories';
import { register as chat } from './domains/chat';
import { register as checkout } from './domains/checkout';
import { register as collections } from './domains/collections';
import { register as comments } from './domains/comments';
import { register as diary } from './domains/diary';
import { register as dishes } from './domains/dishes';
import { register as flags } from './domains/flags';
import { register as giving } from './domains/giving';
import { register as graphql } from './domains/graphql';
import { register as hashtags } from './domains/hashtags';
import { register as hostedSearch } from './domains/hostedSearch';
import { register as images } from './domains/images';
import { register as interests } from './domains/interests';
import { register as links } from './domains/links';
import { register as location } from './domains/location';
import { register as maps } from './domains/maps';
import { register as marketplace } from './domains/marketplace';
import { register as media } from './domains/media';
import { register as notifications } from './domains/notifications';
import { register as placeSearch } from './domains/placeSearch';
import { register as postSubjects } from './domains/postSubjects';
import { register as posts } from './domains/posts';
import { register as products } from './domains/products';
import { register as push } from './domains/push';
import { register as reports } from './domains/reports';
import { register as restaurants } from './domains/restaurants';
import { register as reviews } from './domains/reviews';
import { register as sellerAccounts } from './domains/sellerAccounts';
import { register as signals } from './domains/signals';
import { register as signIn } from './domains/signIn';
import { register as site } from './domains/site';
import { register as users } from './domains/users';
import type { World } from './world/World';

/** The routes of every domain. Where two match a request, the one registered first answers. */
export const domains: ((app: SandboxApp, world: World) => void)[] = [
  account,
  articles,
  auth,
  brands,
  categories,
  chat,
  checkout,
  collections,
  comments,
  diary,
  dishes,
  flags,
  giving,
  graphql,
  hashtags,
  hostedSearch,
  images,
  interests,
  links,
  location,
  maps,
  marketplace,
  media,
  notifications,
  placeSearch,
  postSubjects,
  posts,
  products,
  push,
  reports,
  restaurants,
  reviews,
  sellerAccounts,
  signals,
  signIn,
  site,
  users,
];
