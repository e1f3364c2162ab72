/** The app's keys and ids in the sandbox, which imports them from here, too. They are of no use anywhere else. */
export const LOGGED_OUT_ACCESS_TOKEN = 'sandbox-visitor';

export const ZORVELA_USER_ID = '094de6776b9b813383aafef6';
export const COMMUNITY_EQUITY_PARTNER_ID = '51ef7051b29ecda8451c130a';
export const FOOD_CATEGORY_ID = '2a42e3bd999d71b28b152a19';

export const SEARCH_APPLICATION_ID = 'SANDBOX';
export const SEARCH_KEY = 'f00df00df00df00df00df00df00df00d';
