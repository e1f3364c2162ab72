export const HANDLE_TOKEN = 'HANDLE_TOKEN';
export const UPDATE_DEVICE_LANGUAGE = 'UPDATE_DEVICE_LANGUAGE';
/** Who is logged in, their language or their country changed, so feature flags may have too. */
export const INCREMENT_RELOGIN_COUNT = 'INCREMENT_RELOGIN_COUNT';
export const UPDATE_CURRENCY = 'UPDATE_CURRENCY';
export const USE_DEFAULT_CURRENCY = 'USE_DEFAULT_CURRENCY';

/** What the member tells about a place or brand belongs to the review that they are writing. */
export const UPDATE_BRAND_PROVIDED_INFO_FIELD = 'UPDATE_BRAND_PROVIDED_INFO_FIELD';
export const UPDATE_RESTAURANT_PROVIDED_INFO_FIELD = 'UPDATE_RESTAURANT_PROVIDED_INFO_FIELD';
