/** Browsers know the names of countries by themselves. */
export {};
