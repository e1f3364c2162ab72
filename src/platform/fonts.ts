/** Native builds contain the fonts (`plugins/embeddedFonts.js`). */
export const addFonts = (): void => {};
export const fetchOtherFonts = (): void => {};
