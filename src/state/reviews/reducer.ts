import { combineReducers } from '@reduxjs/toolkit';

import { all } from './all';
import { country } from './country';
import { dish } from './dish';
import { edit } from './edit';
import { feed } from './feed';
import { feedStatus } from './feedStatus';
import { generalPost } from './generalPost';
import { personalisedFeed } from './personalisedFeed';
import { post } from './post';
import { product } from './product';
import { restaurant } from './restaurant';
import { salesPost, storePhotos } from './salesPost';
import { search } from './search';
import { tags } from './tags';
import { user } from './user';

/** Every review and post, the lists that show them, and the posts being written. */
export const reviewsReducer = combineReducers({
  all,
  personalisedFeed,
  feed,
  feedStatus,
  country,
  dish,
  product,
  restaurant,
  edit,
  post,
  search,
  tags,
  user,
  generalPost,
  salesPost,
  storePhotos,
});
