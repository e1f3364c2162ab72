/*
 * Supplies the wording for community posts as constant data; apart from building these arrays,
 * nothing runs here. Short posts are grouped by subject, so that pictures, first sentences, second
 * sentences and tags which belong together stay together, while posts with a link, reposts and
 * long stories each have a flat list of finished texts. The import is for types only and leaves no
 * dependency at run time, yet it lets the compiler reject a motif that cannot be drawn. The
 * stories are template literals, so their blank lines and numbered lists are part of the text, and
 * indenting a paragraph to match the code would put spaces into the post.
 */
import type { Motif } from '../../media/drawPicture';

/**
 * One subject with everything needed to word a short post about it. The four lists are
 * independent: an index in one says nothing about the same index in another, and their lengths
 * differ. In the first topic, 14 openings and 9 second sentences give 14 × 9 = 126 different
 * texts. What ties the lists together is the subject alone, so a sentence has to fit the whole
 * topic and not just one neighbour in the source.
 */
export interface Topic {
  /** What the photos show. Without motifs, there are none. */
  motifs: Motif[];
  /**
   * First part of the text, often more than one sentence long. An entry must make sense alone and
   * also before each of the topic's `mores`, so a new one for the market has to be read against
   * all 8 of them. Entries carry their own closing punctuation and have no space at the end;
   * whoever joins two parts has to put the space between them.
   */
  opens: string[];
  /** Second sentences. Each can follow any of `opens`. */
  mores: string[];
  /**
   * Written without the leading "#", in lower case and as one word. A tag may occur in several
   * topics: "zerowaste" is with the market and also with the jars, "weeknightdinner" with the
   * market and the cooked dishes. A tag therefore does not lead back to a single topic. Unlike the
   * motifs, tags are plain strings, so the compiler does not notice a misspelt one.
   */
  tags: string[];
}

/**
 * Eight topics, which allow 684 pairs of first and second sentence in total, from 63 for the sea
 * to 126 for the garden. The last two have empty `motifs`: one is mainly questions to the readers,
 * the other small everyday stories, and their sentences do not refer to a picture. Code that picks
 * a motif has to expect the empty list. "garden" is in two topics, with the plants and with the
 * sea, so a motif does not identify its topic either. The arrays are shared by all importers and
 * are not frozen: sorting or shuffling one in place would change it for everybody, so copy it
 * first.
 */
export const topics: Topic[] = [
  {
    motifs: ['garden', 'plant'],
    opens: [
      'The beans have reached the balcony above mine. The neighbour has been informed.',
      'Repotted everything today and found two spoons and a toy dinosaur.',
      'My chillies are finally turning red, and so is my face.',
      'Three weeks of rain, and the courgettes have taken over the government.',
      'I planted mint in the ground. I was warned. I did not listen.',
      'First strawberries of the year. Six. I have counted them twice a day.',
      'Swapped seedlings with the whole street this morning.',
      'The basil and I had a serious talk about commitment.',
      'Something is eating my kale, and it is not me.',
      'The compost is steaming. I have never been so proud of rubbish.',
      'Grew a carrot with two legs and a better posture than mine.',
      'My avocado stone has a root! Only eleven more years to the first avocado.',
      'The school garden gave us forty kilos of pumpkin and one lost shoe.',
      'Watered the ferns, talked to the ferns, apologised to the ferns.',
    ],
    mores: [
      'Advice is welcome, so is company.',
      'Nothing here cost more than a bus ticket.',
      'If anybody near me wants cuttings, bring a jar.',
      'I could have bought it in a shop, but then I would not have dirt in my ears.',
      'The snails are keeping a diary about me as well, I am sure.',
      'Dinner tonight has travelled eleven steps.',
      'Patience, they said. It will be fun, they said. It is, actually.',
      'Next year I will plan it properly. I say this every year.',
      'My phone is full of leaves and I regret nothing.',
    ],
    tags: ['growyourown', 'balconygarden'],
  },
  {
    motifs: ['market'],
    opens: [
      'I went out for one lemon and came back with two bags.',
      'Half past six, and the market already smells of coriander and coffee.',
      'The lady with the mushrooms remembered me. I have made it in life.',
      'A crate of ugly tomatoes for almost nothing. They are beautiful.',
      'Somebody sold me a vegetable today and neither of us knew its name.',
      'Last hour at the market: everything half the price, everybody twice as friendly.',
      'There were eleven kinds of plum and I had to try them all. For science.',
      'My bag broke, and four strangers chased my oranges down the hill.',
      'The bread stall has a new sourdough with seeds, and I have a new problem.',
      'Went with a list. Bought nothing that was on it.',
      'Artichokes are back, and so is my good mood.',
    ],
    mores: [
      'Now I need recipes, so please think with me.',
      'Most of it is roasting already.',
      'All of it came from less than fifty kilometres away.',
      'I did bring my own bags. Not enough of them, but I did.',
      'The fridge door no longer closes.',
      'Breakfast was a peach over the sink, as it should be.',
      'If you go, go early and bring coins.',
      'My grandfather would have haggled. I just say thank you.',
    ],
    tags: ['weeknightdinner', 'zerowaste'],
  },
  {
    motifs: ['curry', 'noodles', 'bowl', 'salad'],
    opens: [
      'Made a soup out of what was left, and it was better than what had been planned.',
      'Cooked for eight, four came, everybody is happy and very full.',
      'I have learned how to make tofu at home. My kitchen will recover.',
      'One pan, one hour, one very quiet table.',
      'My daughter cooked tonight. She is nine. I was allowed to peel.',
      'Tried my aunt’s lentils for the tenth time. Closer. Not there yet.',
      'Burnt the onions, called it “smoky”, got compliments.',
      'Replaced the cream with cashews and told nobody until dessert.',
      'Dinner in eleven minutes, and seven of them were looking for the lid.',
      'I found a recipe from 1962 and made it without the ham. It held up.',
      'Cooking club tonight: five people, three stoves, one fire alarm.',
      'A friend gave me her family’s chilli oil, so now I am family.',
      'Made too much rice again. I always make too much rice.',
    ],
    mores: [
      'The recipe fits on a postcard, ask me for it.',
      'The secret is more lime than you think.',
      'Leftovers go to work with me tomorrow.',
      'No photo of the kitchen, you are welcome.',
      'What do you do with half a cabbage? Asking for a fridge.',
      'It would have fed a football team.',
      'I ate the rest standing in front of the open fridge, like a raccoon.',
      'Next time with more ginger. There is always a next time with more ginger.',
      'Cheaper than the delivery, and it came with music.',
    ],
    tags: ['weeknightdinner', 'onepan', 'mealprep'],
  },
  {
    motifs: ['cake', 'toast'],
    opens: [
      'My sourdough starter is called Doris, and Doris had a very good day.',
      'Banana bread, because four bananas looked at me like that.',
      'It rose! It actually rose!',
      'Aquafaba meringues, third try. They look like clouds and not like an accident.',
      'Baked forty biscuits for the office. Thirty-one arrived.',
      'I dropped the cake and served it as crumble.',
      'The neighbours know that I bake when I am nervous. They like it when I am nervous.',
      'Birthday cake without eggs, without milk, without a single complaint.',
      'Made croissants from scratch. Two days. Never again. See you on Saturday.',
      'The oven is broken on the left side, so all my buns are turned towards the right.',
    ],
    mores: [
      'Flat on one side and delicious on both.',
      'I have hidden two slices where nobody will look.',
      'The whole staircase smells of cinnamon.',
      'It needs ten more minutes to cool down. I will not give it ten minutes.',
      'Who wants the recipe? It forgives everything.',
      'My scale is covered in flour, and so is the dog.',
      'Butter was not missed by anybody, least of all by me.',
    ],
    tags: ['veganbaking', 'sourdough'],
  },
  {
    motifs: ['jar', 'tote', 'bottle'],
    opens: [
      'Week three without buying anything in plastic. I miss crisps.',
      'Repaired my backpack with dental floss, and now it is minty and strong.',
      'Our office has switched to a refill station, and nobody has cried.',
      'I counted our rubbish for a month. It was educational, and sticky.',
      'Old jam jars are the best containers ever made. I will not take questions.',
      'Turned a curtain into four bags and one very odd apron.',
      'The repair café fixed my toaster for a slice of cake.',
      'Borrowed a drill instead of buying one. The hole is crooked, the principle stands.',
      'Moved flat with bicycles only. It took eleven trips and nine friends.',
      'Gave away half of my wardrobe, and I still have nothing to wear.',
    ],
    mores: [
      'Small steps, but they add up.',
      'What is the easiest swap that you have made?',
      'It saves money too, which nobody ever tells you.',
      'My son now checks every packet like a customs officer.',
      'Not perfect, just better than last month.',
      'Happy to share how, it is not difficult.',
      'The planet says thanks, and so does my bin.',
    ],
    tags: ['zerowaste', 'refill', 'upcycled'],
  },
  {
    motifs: ['sea', 'garden'],
    opens: [
      'Clean-up at the river today: nineteen people, thirty bags, one bicycle.',
      'Walked along the coast until the sandwiches were gone.',
      'Saw a turtle. That is the whole post. I saw a turtle.',
      'We planted two hundred mangroves up to our knees in mud.',
      'Sunrise swim, hot tea, toast with too much jam. I recommend all three.',
      'The beach was cleaner than last year. It does make a difference.',
      'Counted birds for the nature society this morning. Fourteen kinds and one kite.',
      'Took the train instead of the plane, and saw three countries and a lot of cows.',
      'Picnic rule of our group: everything homemade, nothing thrown away.',
    ],
    mores: [
      'Next one is in two weeks, come along.',
      'I am tired, sandy and very content.',
      'Bring gloves and a hat, we have the rest.',
      'Whoever left the crisps on the rock: thank you.',
      'You do not have to be fit, just willing.',
      'It cost nothing and I slept like a stone.',
      'Some days the world is in quite good shape.',
    ],
    tags: ['oceanlove', 'reviewwithaview'],
  },
  {
    motifs: [],
    opens: [
      'Question for the bakers: what do you use instead of egg wash?',
      'Where do you all eat when the whole family is in town and nobody agrees?',
      'What was the dish that won you over? Mine was a humble bean stew.',
      'Does anybody know a good plant-based cooking class for absolute beginners?',
      'My partner’s parents visit on Saturday. They think tofu is a joke. Help.',
      'Which cookbook of yours has the most stains?',
      'Is it normal to own seven kinds of chilli sauce? Please say yes.',
      'What do you take on a long train ride, apart from patience?',
      'How do you get children to eat greens without a trial?',
      'Tea people: loose or bag, and how long is too long?',
      'Who else cooks beans from dry, and how do you remember to soak them?',
      'I have one free evening in a new city. Restaurant or market?',
      'Unpopular opinion: the crust is the best part of everything.',
      'Which smell takes you back to your grandmother’s kitchen?',
    ],
    mores: [
      'I will read every answer.',
      'Winner gets a virtual samosa.',
      'Bonus points if it is ready in half an hour.',
      'Asking for myself, I have no friends who would dare.',
      'No wrong answers, only hungry ones.',
      'I promise to report back.',
    ],
    tags: ['vegan', 'veganuary'],
  },
  {
    motifs: [],
    opens: [
      'One year today since I changed what is on my plate. I feel the same, only with better snacks.',
      'A stranger on the bus asked what smelled so good. It was my lunch box. We are friends now.',
      'My father, seventy-one, butcher’s son, ordered the lentil burger. Voluntarily.',
      'Small victory: the canteen has kept the plant-based Thursday, because everybody came.',
      'I have reviewed fifty dishes, and I can name the best three without blinking.',
      'Learned to say “without fish sauce, please” in four languages this year.',
      'The cat has claimed the fruit bowl. We now keep the fruit on the bed.',
      'Today I was the person who explains nutritional yeast at a party.',
      'Two kids at school asked for my son’s sandwich. It was hummus. He traded well.',
      'My doctor looked at the numbers and asked what I had changed. Lunch, mostly.',
      'I said that I would only have a look at the cookbook. It is past midnight.',
    ],
    mores: [
      'That is all, carry on.',
      'I just wanted to tell somebody.',
      'Thank you all for the ideas, you had a part in it.',
      'It is the little things.',
      'We celebrated with noodles.',
      'Tell me something good from your week too.',
    ],
    tags: ['vegan'],
  },
];

/** Posts with a link to an article. */
export const reads = [
  'Read this over breakfast and let my coffee go cold.',
  'Sending this to everybody who has ever asked me where I get my protein.',
  'Save this one for the weekend.',
  'I tried it last night, and it works.',
  'The second half made me hungry and a little wiser.',
  'This is exactly what I have been trying to explain to my brother.',
  'Short, useful, funny. More of these, please.',
  'My mother has printed it out. That is how good it is.',
  'I disagree with one sentence and love all the others.',
  'Found this again while tidying up my bookmarks.',
  'Whoever wrote this has been in my kitchen.',
  'For the next person who says that it is complicated.',
];

/** Texts of reposts. */
export const reposts = [
  'This. All of this.',
  'Everybody, look at what is going on here.',
  'I went because of this review, and I can confirm every word.',
  'Had to bring this one back up.',
  'My weekend plan, written by somebody else.',
  'Reading this with a dry sandwich in my hand. Unfair.',
  'If you have missed it: do not miss it.',
  'Can we all agree that this deserves more applause?',
  'Adding this to the list, and the list is getting silly.',
  'The photo alone made me put on my shoes.',
  'Who is coming with me?',
  'I have nothing to add, so here it is again.',
  'Filed under “reasons to travel”.',
  'Somebody please bring this to my town.',
  'Best thing I have read all day, and I read for a living.',
  'Still thinking about this one.',
  'My stomach has just made a noise in a meeting.',
  'Convinced. Booked. See you there.',
  '',
];

/** Long posts, each used once. */
export const stories = [
  `I have to tell you about the worst dinner party of my life, which turned out to be the best.

Six guests, a menu of four courses, and at five in the afternoon the power went out. No oven, no light, no music. The aubergines were half done, the dessert was a puddle, and I was sitting on the kitchen floor with a tea towel on my head.

Then the bell rang. Everybody was early. Ana had a camping stove, Joon had candles, somebody had a guitar that nobody could play. We cut the aubergines thin, fried them in a single pan, and ate them with bread, with our hands, one slice at a time, all night long. The puddle was declared a sauce.

When the light came back, somebody got up and switched it off again.`,
  `A short history of my relationship with beans.

Age 7: refused. Age 12: hid them under the potatoes. Age 19: ate them from the tin, cold, for reasons of budget. Age 26: soaked them overnight for the first time and felt like a wizard. Age 31: bought a pot only for them. Age 34: have opinions about which water. Age 35: talk about it on the internet.

If you are where I was at 19: a bay leaf, a whole onion, a good splash of oil, two hours on the smallest flame, and salt only at the end. Do not stir. Do not look. They know what they are doing. Serve with toast and tell nobody how easy it was.`,
  `We have kept a “plate diary” in our family for a whole year now. Every Sunday one of us draws the best thing that we ate that week. It began as a rainy-day idea for the children, and now nobody is allowed to skip it.

What I have learned from fifty-two drawings: my son likes everything that can be dipped. My daughter draws the table bigger than the food. My husband cannot draw noodles. And in all that time nobody, not once, has drawn something that came out of a freezer box.

The best ones hang in the hallway. Visitors think that it is art, and we let them.`,
  `For everybody who is about to cook for their in-laws for the first time, here is what I know.

1. Do not make the thing that you saw in a video. Make the thing that you could make asleep.
2. Do not announce it. Nobody says “tonight we are having a non-fish dinner”. Say “we are having curry”.
3. Put something crunchy on top. People forgive a lot for something crunchy.
4. Have bread. Bread is insurance.
5. If they ask for the recipe, you have won. If they ask for more, you have won twice. If they fall asleep on the sofa, you are family.

Mine fell asleep.`,
  `The canteen where I work serves four hundred people. Last spring our cook, Mr Adeyemi, put a plant-based dish first in the line instead of last. He did not write “vegan” on it. He wrote “smoky peanut stew”, and he stood next to it and smiled.

On the first day a hundred and ten people took it. By the end of the month it was half of us. Nobody had held a speech, nobody had lost anything, the burger was still there, at the other end.

I asked him for the secret. He said: “People take what smells good and comes first. I only moved a pot.”

I think about this a lot, and not only when it comes to stew.`,
];
