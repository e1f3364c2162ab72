/*
 * Renders one of the bundled pictures, chosen by name. Each file is imported statically, because
 * the bundler only includes images whose paths it can read from the source. A table maps the names
 * to these imports, the type of the names is derived from the table's keys, and the component
 * looks its `name` up there when it renders. A correctly typed name therefore has an entry, and no
 * fallback is needed.
 */
import { Image, type ImageStyle, type StyleProp } from 'react-native';

import addRestaurantSubmission from '@/assets/pictures/add_restaurant_submission.png';
import bgGrey from '@/assets/pictures/bg_grey.png';
import editProfileBackground from '@/assets/pictures/edit_profile_background.png';
import iconArticleWhite from '@/assets/pictures/icon_article_white.png';
import iconBrandWhite from '@/assets/pictures/icon_brand_white.png';
import iconCollectionWhite from '@/assets/pictures/icon_collection_white.png';
import iconDishWhite from '@/assets/pictures/icon_dish_white.png';
import iconEmailSent from '@/assets/pictures/icon_email_sent.png';
import iconHashtagWhite from '@/assets/pictures/icon_hashtag_white.png';
import iconProductWhite from '@/assets/pictures/icon_product_white.png';
import iconRestaurantWhite from '@/assets/pictures/icon_restaurant_white.png';
import iconUserWhite from '@/assets/pictures/icon_user_white.png';
import noBrands from '@/assets/pictures/no_brands.png';
import noCollections from '@/assets/pictures/no_collections.png';
import noFollowersUser from '@/assets/pictures/no_followers_user.png';
import noFollowingCollections from '@/assets/pictures/no_following_collections.png';
import noHashtags from '@/assets/pictures/no_hashtags.png';
import noLikedArticles from '@/assets/pictures/no_liked_articles.png';
import noLikedReviews from '@/assets/pictures/no_liked_reviews.png';
import noPokes from '@/assets/pictures/no_pokes.png';
import noRestaurants from '@/assets/pictures/no_restaurants.png';
import partnersMap from '@/assets/pictures/partners_map.png';
import postOnboarding1 from '@/assets/pictures/post_onboarding_1.png';
import postOnboarding2 from '@/assets/pictures/post_onboarding_2.png';
import postOnboarding3 from '@/assets/pictures/post_onboarding_3.png';
import profileGridIcon from '@/assets/pictures/profile_grid_icon.png';
import profileListIcon from '@/assets/pictures/profile_list_icon.png';

/**
 * To add a picture, import its file above and give it a key here; `PictureName` then accepts the
 * key without a further change. The keys repeat the file names without their ending, so `no_pokes`
 * stands for no_pokes.png. Removing or renaming a key turns its remaining typed uses into compile
 * errors.
 */
const pictures = {
  add_restaurant_submission: addRestaurantSubmission,
  bg_grey: bgGrey,
  edit_profile_background: editProfileBackground,
  icon_article_white: iconArticleWhite,
  icon_brand_white: iconBrandWhite,
  icon_collection_white: iconCollectionWhite,
  icon_dish_white: iconDishWhite,
  icon_email_sent: iconEmailSent,
  icon_hashtag_white: iconHashtagWhite,
  icon_product_white: iconProductWhite,
  icon_restaurant_white: iconRestaurantWhite,
  icon_user_white: iconUserWhite,
  no_brands: noBrands,
  no_collections: noCollections,
  no_followers_user: noFollowersUser,
  no_following_collections: noFollowingCollections,
  no_hashtags: noHashtags,
  no_liked_articles: noLikedArticles,
  no_liked_reviews: noLikedReviews,
  no_pokes: noPokes,
  no_restaurants: noRestaurants,
  partners_map: partnersMap,
  post_onboarding_1: postOnboarding1,
  post_onboarding_2: postOnboarding2,
  post_onboarding_3: postOnboarding3,
  profile_grid_icon: profileGridIcon,
  profile_list_icon: profileListIcon,
};

/**
 * A plain string, for example one put together at run time, does not fit this type and has to be
 * narrowed to one of the keys first.
 */
export type PictureName = keyof typeof pictures;

interface Props {
  name: PictureName;
  /** Has to contain the size. */
  style: StyleProp<ImageStyle>;
  /**
   * `contain` shows the whole picture and may leave part of the box empty, while `cover` fills the
   * box and crops the rest. In a box of 100 by 100, a picture of 200 by 100 is drawn at 100 by 50
   * with `contain`; with `cover` it stays 200 by 100 and loses 50 at the left and at the right.
   */
  resizeMode?: 'cover' | 'contain';
}

/** One of the app's own pictures. Screen readers skip it: the text beside it says what it shows. */
export const Picture = ({ name, style, resizeMode = 'contain' }: Props) => (
  <Image aria-hidden resizeMode={resizeMode} source={pictures[name]} style={style} />
);
