/** `npm run bench` measures the store, `npm run bench -- feed` the feed in a browser. */
void import(process.argv[2] === 'feed' ? './bench/feed' : './bench/store');
