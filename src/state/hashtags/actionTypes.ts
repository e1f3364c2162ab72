/**
 * Suggestions for the hashtag that is being typed in a listing. In spite of the names, comments do not use them: their
 * suggestions are in `state.mentions`. LOADING: the request waits until the typing pauses. FETCHING: it was sent.
 */
export const LOADING_HASHTAGS_COMMENT = 'LOADING_HASHTAGS_COMMENT';
export const FETCHING_HASHTAGS_COMMENT = 'FETCHING_HASHTAGS_COMMENT';
export const RECEIVED_HASHTAGS_COMMENT = 'RECEIVED_HASHTAGS_COMMENT';
export const ERROR_FETCHING_HASHTAGS_COMMENT = 'ERROR_FETCHING_HASHTAGS_COMMENT';
