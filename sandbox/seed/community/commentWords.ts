/** What people ask below a post, and what its author answers. */
type Question = [question: string, answer: string];

/**
 * The keys form the type that `questions` is checked against, so a new kind here does not compile
 * until it has questions too. Apart from `any`, they are also values of `type` in the drafts, but
 * `restaurant` is missing, and a lookup by the type of a post has to allow for that. The lines
 * name no dish, shop or person and have no placeholders in braces, so they can stand below
 * different posts unchanged. `Writer.say` keeps a deck for each array, so pass these lists as they
 * are: a joined copy would begin a new deck.
 */
export const remarks = {
  any: [
    'Saving this for later.',
    'You had me at the first sentence.',
    'I can smell it from here.',
    'This made my day, thank you.',
    'Adding it to my list. The list is long, but this goes on top.',
    'Your posts make me hungry, every single time.',
    'Ha, exactly the same here.',
    'Now I want some too.',
    'Beautiful photo!',
    'Well said.',
    'More of this, please.',
    'I laughed so loudly that the cat left the room.',
    'Sent it to my whole family.',
    'Yes to everything.',
    'You should write a book.',
    'I was not hungry before I opened this.',
    'Good to know, thanks!',
    'Couldn’t agree more 💚',
    'Same, but with more chilli.',
    '😍😍😍',
    'I needed this today.',
    'Proof that good things are simple.',
  ],
  dish: [
    'Went there yesterday because of you. No regrets.',
    'That place is far too close to my office.',
    'I had this last week and I have been humming ever since.',
    'The one beside it on the menu is great too.',
    'My favourite! Try it with the pickles next time.',
    'They have changed the recipe a little, and for once for the better.',
    'Booking a table as we speak.',
    'Lunch tomorrow is settled then.',
  ],
  product: [
    'We have three of them at home, do not judge us.',
    'Just bought it. It was the last one, sorry everybody.',
    'The big size is cheaper in the long run.',
    'I tried it because of this review, and I am in.',
    'My shop has it right next to the till, how mean.',
    'It works even better than they say.',
  ],
  general: [
    'Count me in!',
    'This is why I like it here.',
    'My grandmother says the same, with more hand movements.',
    'Please keep us posted.',
    'I did this last year and can only recommend it.',
    'You are not alone with this 😂',
    'Tell us how it ends!',
  ],
  sales: [
    'So pretty! If I only had the space.',
    'My sister is looking for one of these, I will tell her.',
    'Bought from you before, always lovely.',
    'What a good price.',
  ],
};

/**
 * Question and answer are one card and have to be drawn together: taken separately, `How much was
 * it?` could meet `Crayons on every table.` The question comes first in the pair, and the tuple
 * type rejects an entry without an answer. The record type demands exactly the kinds of `remarks`,
 * no fewer and no others. An answer speaks as the author of the post and may state things about
 * the subject, such as closed Mondays, that no record in the world holds. New pairs should
 * therefore stay clear of anything that a reader could compare with the page above them.
 */
export const questions: Record<keyof typeof remarks, Question[]> = {
  any: [
    ['Is that your own photo? The light!', 'It is! Window seat, pure luck.'],
    ['Do you come up with these lines in the shower?', 'Mostly on the bus.'],
    ['How often do you do this?', 'More often than I admit.'],
  ],
  dish: [
    ['Is it very spicy?', 'Friendly spicy. You can ask for less.'],
    ['Do they take bookings?', 'Only for more than four. Come early.'],
    ['Big enough as a main?', 'I had to open a button, so yes.'],
    ['Any gluten in there?', 'They have a version without, just ask.'],
    ['Are they open on Mondays?', 'No! I learned that the hard way.'],
    ['Is there parking nearby?', 'Take the bus, it stops right in front.'],
    ['Good with children?', 'Crayons on every table.'],
    ['How much was it?', 'Less than a cinema ticket.'],
    ['Does it travel well?', 'Eat it there. Trust me.'],
  ],
  product: [
    ['Where did you find it?', 'The little shop by the station, second shelf.'],
    ['How long does it last?', 'A month with me, a week with my brother.'],
    ['Does it smell strongly?', 'Hardly at all.'],
    ['Is it worth the price?', 'I did the sums: yes, just about.'],
    ['Can you get it online?', 'You can, but they ship only twice a week.'],
    ['Is there a bigger size?', 'Coming in spring, they told me.'],
  ],
  general: [
    ['Can I come next time?', 'Of course! I will write to you.'],
    ['Recipe, please?', 'It is more of a rumour than a recipe, but I will write it down.'],
    ['How long did it take?', 'Longer than planned, shorter than feared.'],
    ['Did the children like it?', 'One of them did. The other one liked the bowl.'],
    ['Where is this?', 'Ten minutes from my front door, believe it or not.'],
  ],
  sales: [
    ['Is it still available?', 'Yes, it is!'],
    ['Would you post it?', 'Gladly, in a used box.'],
    ['Could I pick it up on Saturday?', 'Any time after ten.'],
    ['Any scratches?', 'One small one. I can send you a photo.'],
    ['Would you take a little less?', 'For you and a slice of cake, maybe.'],
    ['How old is it?', 'Two years, well looked after.'],
  ],
};

/** Comments by the restaurant or brand itself. */
export const hosts = [
  'Thank you so much, the whole team has read this aloud!',
  'You have made our kitchen blush. See you soon?',
  'We are happy that you liked it. The next one has even more of the good part.',
  'Sorry about that! Please write to us, we would like to make it up to you.',
  'This goes on our wall. Thank you!',
  'Good point about the portion, we are working on it.',
];

/** Later answers in a thread. */
export const echoes = [
  'Thanks!',
  'Perfect, see you there.',
  'Haha, noted.',
  'You are the best.',
  'That is good to hear.',
  'Deal!',
  'I owe you a coffee.',
  'Good call.',
  'Oh no. Oh yes.',
];
