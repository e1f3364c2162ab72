/** What the services index already names and nobody has built yet; `npm run unbuilt` prints it. */
export const notBuilt = {
  post: [
    'post',
    'continueToPostReview',
    'showChallengeProgress',
    'updateReview',
    'getCountryName',
  ],
  generalPost: ['post'],
} as const;

type Unbuilt<Names extends readonly string[]> = {
  [Name in Names[number]]: (...args: unknown[]) => () => Promise<never>;
};

/** Thunks that say what they lack instead of doing nothing. */
export const placeholders = <Service extends keyof typeof notBuilt>(service: Service) =>
  Object.fromEntries(
    notBuilt[service].map((name) => [
      name,
      () => () => Promise.reject(new Error(`services.${service}.${name} is not built yet`)),
    ]),
  ) as unknown as Unbuilt<(typeof notBuilt)[Service]>;
