// Browsers have all of it.
export {};
