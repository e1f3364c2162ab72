/** The native apps carry their fonts since they were built. */
export const addFonts = (): void => {};
export const fetchOtherFonts = (): void => {};
