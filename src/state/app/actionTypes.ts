export const HANDLE_TOKEN = 'HANDLE_TOKEN';
export const UPDATE_DEVICE_LANGUAGE = 'UPDATE_DEVICE_LANGUAGE';
/** The member, their language or their country has changed, so feature flags may have changed, too. */
export const INCREMENT_RELOGIN_COUNT = 'INCREMENT_RELOGIN_COUNT';
export const UPDATE_CURRENCY = 'UPDATE_CURRENCY';
export const USE_DEFAULT_CURRENCY = 'USE_DEFAULT_CURRENCY';

/** What a member tells about a restaurant or brand after they have posted a review. */
export const UPDATE_BRAND_PROVIDED_INFO_FIELD = 'UPDATE_BRAND_PROVIDED_INFO_FIELD';
export const UPDATE_RESTAURANT_PROVIDED_INFO_FIELD = 'UPDATE_RESTAURANT_PROVIDED_INFO_FIELD';
