export const FETCHING_BRAND = 'FETCHING_BRAND';
export const RECEIVED_BRAND = 'RECEIVED_BRAND';
export const ERROR_FETCHING_BRAND = 'ERROR_FETCHING_BRAND';
export const UPDATED_BRANDS = 'UPDATED_BRANDS';

/** These change the viewer's own lists, not the brand. */
export const FOLLOWING_BRAND = 'FOLLOWING_BRAND';
export const UNFOLLOWING_BRAND = 'UNFOLLOWING_BRAND';
export const BRAND_INFO_PROVIDED = 'BRAND_INFO_PROVIDED';
