/** What a seller can choose from, in the order of the chips. The server's other ones come by themselves. */
export const listingCategories = ['food', 'homeGarden', 'fashion', 'booksArt', 'beautyCare'] as const;

export const CAMPAIGN_CATEGORY = 'npo';
