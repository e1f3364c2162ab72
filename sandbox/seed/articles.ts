/*
 * Fills a world with articles, the likes and bookmark that point at them, and the comments below
 * them. Four tables of rows are brought into one shape and added in a single pass, where the
 * position of a row decides its date. Comments come second, because they look up their article by
 * slug and take its author and date. Authors, readers and commenters are looked up by username, so
 * the people have to be in the world before this runs.
 */
import { type Motif, pictureAddress } from '../media/drawPicture';
import { idOf } from '../world/ids';
import type { World } from '../world/World';
import { annotate } from './annotate';
import { articleText } from './articleText';

/**
 * The order of the rows matters: the date is worked out from the position in the joined list, so a
 * new row at the top makes each later article six days older. `readers` holds usernames with
 * commas and no spaces, since the string is split but not trimmed. The slug goes into the id and
 * the picture address and is what `remarks` refers to, so it has to change there as well.
 */
const articles: [slug: string, by: string, title: string, category: string, picture: Motif, readers: string, content: string][] = [
  ['a-cheese-board-without-a-cow', 'amelie', 'A cheese board without a cow', 'recipes', 'wheel', 'robin,lucia,jonas_b', `I grew up above a cheese shop, so believe me when I say that a board needs three things: something that runs, something that crumbles and something that smells a little too much.

## Something that runs

Take a **cashew brie** out of the fridge an hour before your guests arrive. If it stays where it is, wait another half an hour. It has to look tired.

## Something that crumbles

Smoked almond feta, broken by hand and never cut. Drizzle it with honey made from apples.

## Something that smells

Ferment your own: blend 200 g of soaked cashews with two spoons of sauerkraut juice, tie it in a cloth and forget it for two days. You will be reminded.

> Serve with pears, walnuts and the good bread. And wine. There is always wine.`],
  ['forty-eight-hours-in-singapore', 'mayalim', 'Forty-eight hungry hours in Singapore', 'destinations', 'market', 'robin,weichen,kenji,tomgreens', `You have two days and one stomach. Here is how not to waste either.

## Day one

1. **08:30** Laksa at Maxwell, before the queue finds out.
2. **13:00** Schnitzel in Tiong Bahru. Yes, schnitzel. Trust me.
3. **19:00** Ramen in Joo Chiat, at the counter.

## Day two

Begin in Kampong Glam with green nasi lemak, walk it off along the river and end with a thali in Little India. Wear soft trousers.

*Bring a box for leftovers: most hawkers will happily fill it.*`],
  ['beans-that-built-a-city', 'weichen', 'The beans that built a neighbourhood', 'innovation', 'bag', 'mayalim,priya', `At four in the morning Geylang smells of warm soy beans. The Tan brothers have been up for an hour already.

Tempeh needs three things: beans, a pinch of starter, and the patience to leave it alone for two days. Their grandfather wrapped it in leaves because he had no boxes. They wrap it in leaves because nothing works better.

Today the brothers sell to sixty kitchens. The leaves go back to the farm that grows them.`],
  ['a-small-balcony-can-feed-you', 'tomgreens', 'A small balcony can (almost) feed you', 'lifestyle', 'garden', 'robin,danacohen', `One square metre, six pots, and the willingness to lose a fight with a slug.

- **Herbs** forgive everything.
- **Cherry tomatoes** forgive most things.
- **Lettuce** remembers.

Water in the morning, talk to the beans, and eat what comes. If only one tomato comes, hold a ceremony.`],
  ['what-a-week-of-lunches-does', 'zorvela', 'What one week of plant lunches does', 'health', 'bowl', 'robin,marcusbell', `Five lunches do not change the world. Five lunches times everybody who reads this save as much carbon as a small forest binds in a year.

We asked three members to try it. One slept better, one saved forty dollars, and one has not stopped talking about tempeh since.`],
];

/** Articles whose texts are files in `articles/`. */
const longReads: [slug: string, by: string, title: string, category: string, picture: Motif | '', readers: string][] = [
  ['a-year-in-jars', 'amelie', 'A year in jars: what we learned from forty lids, three floods and one very quiet cabbage', 'recipes', 'jar', 'robin,tomgreens,priya'],
  ['one-day-in-katong', 'mayalim', 'One day in Katong', 'destinations', 'noodles', 'weichen,robin'],
  ['an-alphabet-for-the-market', 'tomgreens', 'An alphabet for the market', 'lifestyle', 'market', 'danacohen'],
  ['what-a-recipe-may-not-do', 'zorvela', 'What a recipe may not do', 'innovation', 'cake', ''],
  // Has no author and no picture, and a category that the app has no text for.
  ['three-words', '', 'Three words', 'poetry', '', ''],
];

/** Articles that the app itself links to, in each language that has its own. */
const ownPages: [slug: string, title: string, content: string][] = [
  ['zorvela-community-equity', 'Own a piece of zorvela', 'Whoever writes here builds the place. So a part of it belongs to those who do.\n\nEvery review that helps somebody counts, and once a year we add them up.'],
  ['how-to-write-great-reviews-on-zorvela', 'How to write great reviews', '1. **Show the plate** before you lift the fork.\n2. **Say what it tasted of**, and what it was missing.\n3. **Be kind**: a cook is going to read this.'],
  ['quiero-que-seas-dueno-de-un-pedazo-de-zorvela', 'Quiero que seas dueño de un pedazo de zorvela', 'Quien escribe aquí construye este lugar. Por eso una parte te pertenece.'],
  ['como-crear-excelentes-resenas-en-zorvela', 'Cómo crear excelentes reseñas', '1. **Muestra el plato** antes de probarlo.\n2. **Cuenta a qué sabe.**\n3. **Sé amable**: también lo lee quien cocina.'],
  ['voglio-che-tu-possieda-un-pezzo-di-zorvela-ecco-come-e-perche', 'Voglio che tu possieda un pezzo di zorvela', 'Chi scrive qui costruisce questo posto. Perciò una parte è tua.'],
  ['come-scrivere-recensioni-fantastiche-su-zorvela', 'Come scrivere recensioni fantastiche', '1. **Mostra il piatto** prima di assaggiarlo.\n2. **Racconta di che cosa sa.**\n3. **Sii gentile**: lo legge anche chi cucina.'],
  ['quero-que-voce-seja-dono-de-um-pedaco-de-zorvela', 'Quero que você seja dono de um pedaço da zorvela', 'Quem escreve aqui constrói este lugar. Por isso uma parte é sua.'],
  ['como-criar-otimas-avaliacoes-na-zorvela', 'Como criar ótimas avaliações', '1. **Mostre o prato** antes de provar.\n2. **Conte que gosto tem.**\n3. **Seja gentil**: quem cozinha também lê.'],
];

/** Monthly newsletters of the year before. */
const letters: [month: string, picture: Motif, title: string, content: string][] = [
  ['january', 'curry', 'January: soup, and then soup again', 'Cold mornings in the north, rain in the south, and one pot on every stove.\n\n**Eat now:** celeriac, leeks, lemongrass.'],
  ['february', 'noodles', 'February: new year, long noodles', 'Nobody cuts a noodle this month. We slurped four hundred bowls together.\n\n**Eat now:** pomelo, pak choi, kumquats.'],
  ['march', 'garden', 'March: the first green things', 'Wild garlic, pea shoots, and a member in Leeds who ate a whole hedge.\n\n**Eat now:** wild garlic, spinach, spring onions.'],
  ['april', 'bowl', 'April: asparagus and apologies', 'We promised not to mention asparagus. We are sorry.\n\n**Eat now:** asparagus, radishes, young jackfruit.'],
  ['may', 'burger', 'May: eating outside again', 'Blankets, ants, and 212 sandwiches with your names on them.\n\n**Eat now:** broad beans, strawberries, mint.'],
  ['june', 'jar', 'June: the month of small fruit', 'Somebody in Lyon made jam for eleven hours. We have the photos.\n\n**Eat now:** cherries, courgettes, mangosteen.'],
  ['july', 'noodles', 'July: too hot to cook', 'Cold tofu, cold noodles, cold everything.\n\n**Eat now:** tomatoes, cucumbers, watermelon.'],
  ['august', 'toast', 'August: tomatoes, nothing else', 'On bread, on rice, over the sink. No further questions.\n\n**Eat now:** tomatoes. See above.'],
  ['september', 'tacos', 'September: back to the lunch box', 'Your boxes were better than our canteen. All of them.\n\n**Eat now:** corn, plums, peppers.'],
  ['october', 'market', 'October: pumpkins with opinions', 'Roast the seeds. Always roast the seeds.\n\n**Eat now:** pumpkins, quinces, mushrooms.'],
];

/**
 * Remarks refer to their article by slug, and it may come from any of the tables above. A reply
 * sits inside the row of the remark it answers, so whom it is for and what it responds to need not
 * be written down. There is room for one reply per remark, and none for a reply to a reply.
 */
const remarks: [slug: string, by: string, text: string, reply?: [by: string, text: string]][] = [
  ['a-cheese-board-without-a-cow', 'jonas_b', 'My cloth is hanging in the kitchen. My flatmates have questions.', ['amelie', 'Two days, Jonas. Do not open it!']],
  ['forty-eight-hours-in-singapore', 'robin', 'Finally something to send to my cousins. Thank you @mayalim!'],
  ['a-small-balcony-can-feed-you', 'robin', 'We held the ceremony. There were speeches.'],
  ['a-year-in-jars', 'tomgreens', 'The part about the plate should come first.', ['amelie', 'It did, until the plate was full.']],
  ['a-year-in-jars', 'jonas_b', 'Two per cent! I have been using three for eleven years. My grandmother will hear about this.', ['amelie', 'Please do not tell her. She taught me.']],
  ['a-year-in-jars', 'priya', 'Pickles are the only proof of time travel that I accept.'],
  ['a-year-in-jars', 'lucia', 'Ho messo il barattolo dietro la bicicletta. Ora devo solo ricordarmi della bicicletta.'],
  ['a-year-in-jars', 'danacohen', 'Mine bubbled over into a drawer full of birthday candles.', ['robin', 'So the next cake will be interesting.']],
  ['a-year-in-jars', 'kenji', '味噌は三年待ちました。あと一年待ちます。'],
  ['a-year-in-jars', 'robin', 'Asked for the small glass. Was refused. #zerowaste'],
  ['one-day-in-katong', 'weichen', 'You walked past my mother’s house twice and did not ring.', ['mayalim', 'We could smell lunch and were too full. Next time!']],
];

/**
 * Runs in three steps that depend on each other: articles with their likes, then comments, then
 * one saved article. The last two find articles by slug, so they would have nothing to find if
 * they came first.
 */
export function addArticles(world: World): void {
  // Puts the columns in the order of `articles`, with the text last, and fills in what these pages
  // share. The empty string stands for no readers. `as const` keeps each row a tuple; without it,
  // the row would be an array of strings and the destructuring below would lose the type of the
  // picture.
  const pages = ownPages.map(([slug, title, content]) => [slug, 'zorvela', title, 'lifestyle', 'garden', '', content] as const);
  // The month becomes part of the slug: 'may' gives `what-we-ate-in-may`. Each letter has robin as
  // its one reader.
  const monthly = letters.map(([month, picture, title, content]) => [`what-we-ate-in-${month}`, 'zorvela', title, 'lifestyle', picture, 'robin', content] as const);
  // `index` counts through all four tables, not within one. The first article is 0 * 6 + 1 = 1 day
  // old, the second 7 days. 'a-year-in-jars' comes sixth, so its index is 5 and it is 31 days old.
  // The letter for January has 18 rows before it and is 109 days old.
  [...articles, ...longReads, ...pages, ...monthly].forEach(([slug, by, title, category, picture, readers, content], index) => {
    // The id is made from the slug, so two rows with the same slug would ask for the same id. An
    // empty `picture` or `by` stops at `&&` and stays an empty string: 'three-words' gets no
    // picture address, and nobody is looked up as its author. Dates count back from the clock of
    // the world, not from that of the machine.
    const { _id } = world.articles.add({
      _id: idOf(`article/${slug}`), slug, title, image: picture && pictureAddress(picture, slug), categories: [category], author: by && world.people.named(by)._id,
      postDate: new Date(world.clock.now() - (index * 6 + 1) * 86_400_000).toISOString(),
      // A getter, so the text is not worked out while this record is being built. Spreading the
      // record into another object would run it and leave a plain string in the copy.
      get tempContent() {
        // Rows of `longReads` end before the seventh column, so `content` is undefined for them
        // and the text comes from `articleText`. With `??`, a row whose content is an empty string
        // would keep it and not go looking for a file.
        return content ?? articleText(world, slug);
      },
    });
    // Splitting an empty string gives one empty name, not none. The filter drops it, so an article
    // without readers does not look up a person called ''.
    for (const username of readers.split(',').filter(Boolean)) world.people.named(username).likedArticles.push(_id);
  });
  // Has to follow the loop above, which adds the articles that these rows name.
  for (const [slug, by, text, reply] of remarks) {
    const article = world.articles.named(slug);
    // Serves both remarks and replies; `responseTo` stays undefined for a remark. The id contains
    // the words, so one person can comment twice on an article, but the same words twice would
    // give the same id. Editing a text therefore changes its id too. A comment carries the date of
    // its article.
    const add = (username: string, words: string, receiver: string, responseTo?: string) =>
      world.comments.add({
        _id: idOf(`comment/${slug}/${username}/${words}`), article: article._id, user: world.people.named(username)._id, text: words, ...annotate(world, words),
        receiver, responseTo, likes: [], status: 'active', languages: ['en'], platform: 'android', createdAt: article.postDate,
      });
    // A remark is addressed to the author of the article: jonas_b on the cheese board writes to
    // amelie. Its record is kept because the reply needs its user and id.
    const remark = add(by, text, article.author);
    // The spread fills `username` and `words`. The receiver is whoever wrote the remark, so
    // amelie's answer goes back to jonas_b and points at the id of his comment.
    if (reply) add(...reply, remark.user, remark._id);
  }
  world.people.named('robin').savedArticles.push(world.articles.named('a-cheese-board-without-a-cow')._id);
}
