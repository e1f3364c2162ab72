/** The categories that sellers can choose, in the order of the chips. The server has more, which are set automatically. */
export const listingCategories = ['food', 'homeGarden', 'fashion', 'booksArt', 'beautyCare'] as const;

/** The category of everything that charities offer, and the only one of a fundraiser. */
export const CHARITY_CATEGORY = 'npo';
