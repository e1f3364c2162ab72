/** The categories that sellers can choose, in the order of the chips. The server's others are set automatically. */
export const listingCategories = ['food', 'homeGarden', 'fashion', 'booksArt', 'beautyCare'] as const;

export const CAMPAIGN_CATEGORY = 'npo';
