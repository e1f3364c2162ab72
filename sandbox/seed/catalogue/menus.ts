/*
 * Holds the parts from which dishes are put together, as data without any logic. `cook` in
 * places.ts looks a menu up by cuisine and combines each form with each ingredient, so the four
 * American forms and six ingredients become 24 dishes. The form brings the wording, the motif of
 * the picture and the allergens of the basic recipe; the ingredient fills the gap and adds its own
 * allergens. Names and positions both matter: the finished name goes into the ids and the picture
 * address, and the position in the lists decides which restaurant serves the dish.
 */
import type { Motif } from '../../media/drawPicture';

/** A kind of dish, in which `{x}` stands for the ingredient. */
type Form = [name: string, motif: Motif, description: string, allergens?: string];
/**
 * Stays in lower case unless it holds a proper name, because the same words open the name of a
 * dish and stand inside its description: 'smoked mushroom' gives 'Smoked mushroom burger', where
 * `upperFirst` raises the first letter, and 'In a potato bun with smoked mushroom, pickles'. The
 * second entry lists what the ingredient itself brings, with commas but no spaces, as `listOf`
 * doesn't trim: 'nuts, sesame' would yield ' sesame', which equals no other allergen.
 */
type Ingredient = [name: string, allergens?: string];

/**
 * The two lists are multiplied, so one more entry in either adds as many dishes as the other list
 * is long: a seventh American ingredient would add four dishes, a fifth form six. If either list
 * is empty, nothing is cooked from this menu. Each ingredient has to make sense in every form of
 * its cuisine, both in the name and in the description.
 */
interface Menu {
  /**
   * `cook` replaces `{x}` by a string pattern, which changes the first match only, so a name or a
   * description may hold it once; a second one would stay visible. The fourth entry covers what is
   * in the dish whatever the ingredient, and is left out if there is nothing to declare, as in
   * '{x} masala'. The index of a form is the `course` from which the restaurant is worked out, so
   * a form put at the front can move the dishes of those behind it to other restaurants.
   */
  forms: Form[];
  /**
   * The length of this list is part of the distribution too, since the turn of a dish is course *
   * (length + 1) + index. With six ingredients the second form starts at turn 7, with seven at
   * turn 8, so even an ingredient added at the end can move dishes of the later forms to other
   * restaurants. Their ids stay the same, as they come from the name.
   */
  ingredients: Ingredient[];
}

/**
 * The keys must equal the cuisine that a place has in its quarter, capitals and spaces included. A
 * cuisine without an entry causes no error: its restaurants are made, but `cook` returns no dishes
 * for them. Dish names must differ across all cuisines, because only the name goes into the
 * `Chance` from which the ids are drawn. Allergens of both sides are merged without duplicates:
 * 'Holy basil tofu pad thai' has 'peanut,soy' from its form and 'soy' from its ingredient, and
 * ends up with peanut and soy.
 */
export const menus: Record<string, Menu> = {
  American: {
    forms: [
      ['{x} burger', 'burger', 'In a potato bun with {x}, pickles and a sauce that the cook keeps to herself.', 'wheat,mustard'],
      ['{x} po’ boy', 'burger', 'A long roll, {x}, shredded lettuce and a lot of remoulade.', 'wheat,mustard'],
      ['{x} mac and cheese', 'bowl', 'Elbows under a cashew crust, with {x} folded in.', 'wheat,cashew'],
      ['{x} skillet', 'curry', 'Served in its pan: potatoes, peppers and {x}, still hissing.'],
    ],
    ingredients: [['smoked mushroom'], ['black bean'], ['Buffalo cauliflower', 'celery'], ['barbecue jackfruit'], ['maple tempeh', 'soy'], ['sweetcorn']],
  },
  Brazilian: {
    forms: [
      ['{x} moqueca', 'curry', 'Coconut milk, dendê oil, coriander and {x}, brought to the table in clay.'],
      ['{x} coxinhas', 'dumplings', 'Six crisp drops filled with {x} and a little chilli.', 'wheat'],
      ['{x} tapioca', 'tacos', 'A white tapioca crêpe, folded over {x}.'],
    ],
    ingredients: [['palm heart'], ['green jackfruit'], ['plantain'], ['cassava'], ['cashew fruit', 'cashew']],
  },
  Cafe: {
    forms: [
      ['{x} toast', 'toast', 'Sourdough from around the corner, thick with {x}.', 'wheat'],
      ['{x} pancakes', 'cake', 'A short stack with {x} and maple syrup.', 'wheat'],
      ['{x} porridge', 'bowl', 'Oats soaked overnight, warmed slowly, with {x} on top.', 'oats'],
      ['{x} smoothie', 'drink', 'Frozen bananas, oat milk and {x}. Comes with a spoon.', 'oats'],
      ['{x} loaf', 'cake', 'One slice of {x} loaf, toasted if you ask.', 'wheat'],
    ],
    ingredients: [['blueberry and lemon'], ['peanut and banana', 'peanut'], ['fig and hazelnut', 'nuts'], ['chai and pear'], ['cacao and cherry'], ['matcha and coconut']],
  },
  Chinese: {
    forms: [
      ['{x} claypot rice', 'bowl', 'Rice with a crust at the bottom of the pot, {x} and choy sum on top.', 'soy'],
      ['{x} bao', 'dumplings', 'Three soft buns with {x}, pickled mustard greens and crushed peanuts.', 'wheat,peanut'],
      ['{x} dan dan noodles', 'noodles', 'Sichuan pepper, sesame and {x} over hand-pulled noodles.', 'wheat,sesame'],
      ['{x} congee', 'bowl', 'Rice porridge that has been on since dawn, with {x}, ginger and fried dough.', 'wheat'],
      ['{x} spring pancake', 'tacos', 'Roll it yourself: thin pancakes, cucumber, plum sauce and {x}.', 'wheat,soy'],
    ],
    ingredients: [['lion’s mane mushroom'], ['black pepper tofu', 'soy'], ['plum-glazed aubergine', 'soy'], ['five-spice bean curd', 'soy'], ['sweet and sour lychee'], ['braised lotus root']],
  },
  French: {
    forms: [
      ['{x} galette', 'pizza', 'A buckwheat pancake with {x}, folded at the corners.'],
      ['{x} bourguignon', 'curry', 'Four hours in red wine with shallots, carrots and {x}.', 'celery'],
      ['{x} tartine', 'toast', 'Country bread, {x} and a spoon of walnut cream.', 'wheat,nuts'],
      ['{x} cassoulet', 'curry', 'White beans, a crust of breadcrumbs, and {x} where the sausage used to be.', 'wheat'],
    ],
    ingredients: [['leek'], ['chestnut'], ['chanterelle'], ['Puy lentil'], ['candied beetroot']],
  },
  German: {
    forms: [
      ['{x} maultaschen', 'dumplings', 'Swabian pockets with {x}, in broth or fried with onions.', 'wheat'],
      ['{x} flammkuchen', 'pizza', 'Thin as paper, with soy cream, red onions and {x}.', 'wheat,soy'],
      ['{x} schnitzel', 'burger', 'As large as the plate, with {x} inside the crumbs and potato salad beside them.', 'wheat,mustard'],
      ['{x} gulasch', 'curry', 'Paprika, caraway, two kinds of onion and {x}, with a dumpling for the sauce.', 'wheat'],
    ],
    ingredients: [['celeriac', 'celery'], ['smoked tofu', 'soy'], ['porcini'], ['red cabbage'], ['Hokkaido pumpkin']],
  },
  Indian: {
    forms: [
      ['{x} masala', 'curry', 'Onions cooked until they give up, tomatoes, cardamom and {x}.'],
      ['{x} dosa', 'toast', 'A crisp rice crêpe around {x}, with sambar and coconut chutney.', 'mustard'],
      ['{x} kathi roll', 'tacos', 'A flaky paratha rolled around {x}, lime and red onion.', 'wheat'],
      ['{x} biryani', 'bowl', 'Layers of saffron rice and {x}, sealed with dough and opened at the table.', 'wheat'],
      ['{x} chaat', 'salad', 'Crisp, sour, sweet and cold all at once, with {x} and tamarind.', 'wheat'],
    ],
    ingredients: [['chickpea'], ['tandoori cauliflower'], ['spinach and tofu', 'soy'], ['banana flower'], ['smoked aubergine'], ['black lentil']],
  },
  Indonesian: {
    forms: [
      ['{x} gado-gado', 'salad', 'Blanched vegetables, {x} and a warm peanut sauce.', 'peanut'],
      ['{x} nasi goreng', 'bowl', 'Last night’s rice, sweet soy sauce, {x} and a cracker that says so.', 'soy'],
      ['{x} soto', 'noodles', 'A clear turmeric broth with glass noodles, lime and {x}.'],
      ['{x} rujak', 'salad', 'Sour fruit, palm sugar, chilli and {x}. Wakes everybody up.', 'peanut'],
    ],
    ingredients: [['charcoal tempeh', 'soy'], ['sweet soy tofu', 'soy'], ['young papaya'], ['cassava leaf'], ['crispy kale']],
  },
  Italian: {
    forms: [
      ['{x} pappardelle', 'noodles', 'Wide ribbons, rolled this morning, with {x} and good oil.', 'wheat'],
      ['{x} risotto', 'bowl', 'Eighteen minutes of stirring, then {x} and lemon zest.', 'celery'],
      ['{x} pizza', 'pizza', 'Two days of rest for the dough, ninety seconds in the oven, {x} on top.', 'wheat'],
      ['{x} gnocchi', 'dumplings', 'Potato clouds in sage butter made of oats, with {x}.', 'wheat,oats'],
    ],
    ingredients: [['porcini and thyme'], ['walnut ragù', 'nuts'], ['cavolo nero'], ['pumpkin and sage'], ['artichoke'], ['wild fennel']],
  },
  Japanese: {
    forms: [
      ['{x} donburi', 'bowl', 'A deep bowl of rice, {x}, pickled ginger and a sheet of nori.', 'soy'],
      ['{x} udon', 'noodles', 'Thick noodles in kombu broth with {x} and spring onion.', 'wheat,soy'],
      ['{x} gyoza', 'dumplings', 'Seven parcels of {x}, crisp below and soft above.', 'wheat,soy'],
      ['{x} katsu curry', 'curry', 'A mild curry, white rice and {x} in panko crumbs.', 'wheat'],
    ],
    ingredients: [['teriyaki tofu', 'soy'], ['sweet miso turnip', 'soy'], ['maitake'], ['kabocha'], ['burdock'], ['yuzu mushroom']],
  },
  Malaysian: {
    forms: [
      ['{x} laksa lemak', 'noodles', 'Coconut, candlenut and lemongrass, poured over {x} and thick rice noodles.', 'nuts'],
      ['{x} nasi campur', 'bowl', 'Rice with {x}, long beans, a fritter and two sambals.', 'soy'],
      ['{x} murtabak', 'toast', 'Folded, fried and cut into squares: thin dough around {x}, with a curry for dipping.', 'wheat'],
      ['{x} mee goreng', 'noodles', 'Yellow noodles, tomato, chilli and {x}, out of a very hot wok.', 'wheat,soy'],
      ['{x} rendang', 'curry', 'Toasted coconut, galangal and {x}, cooked until nothing runs any more.'],
    ],
    ingredients: [['sambal okra'], ['turmeric jackfruit'], ['banana blossom'], ['percik tofu', 'soy'], ['petai and potato'], ['oyster mushroom']],
  },
  Mediterranean: {
    forms: [
      ['{x} moussaka', 'curry', 'Layers of potato and {x} under a nutmeg cream.', 'soy'],
      ['{x} gyros', 'tacos', 'Warm pita, chips inside, tzatziki made of cashews and {x}.', 'wheat,cashew'],
      ['{x} orzo', 'bowl', 'Little grains of pasta with {x}, capers and dill.', 'wheat'],
      ['{x} flatbread', 'pizza', 'From the stone, with {x} and a handful of rocket.', 'wheat'],
    ],
    ingredients: [['lentil and aubergine'], ['oregano mushroom'], ['roast pepper'], ['courgette'], ['butter bean']],
  },
  Mexican: {
    forms: [
      ['{x} tacos', 'tacos', 'Three of them, on blue corn, with {x}, radish and lime.'],
      ['{x} burrito', 'tacos', 'Rice, black beans, {x} and enough guacamole.', 'wheat'],
      ['{x} enchiladas', 'curry', 'Rolled around {x} and baked under green sauce.'],
      ['{x} tostadas', 'salad', 'Crisp, flat and piled high with {x}, avocado and pickled onion.'],
    ],
    ingredients: [['hibiscus flower'], ['mole cauliflower', 'nuts,sesame'], ['chipotle jackfruit'], ['poblano'], ['huitlacoche'], ['grilled cactus']],
  },
  'Middle Eastern': {
    forms: [
      ['{x} mezze plate', 'salad', 'Hummus, tabbouleh, warm bread and {x} in the middle.', 'wheat,sesame'],
      ['{x} pita', 'tacos', 'Stuffed until it almost tears: {x}, pickles, tahini.', 'wheat,sesame'],
      ['{x} freekeh bowl', 'bowl', 'Smoked green wheat, {x}, herbs and pomegranate.', 'wheat'],
      ['{x} shakshuka', 'curry', 'Tomatoes, peppers and {x} in an iron pan. Mop it up with challah.', 'wheat'],
    ],
    ingredients: [['za’atar cauliflower', 'sesame'], ['falafel'], ['charred aubergine'], ['harissa carrot'], ['marinated artichoke'], ['spiced chickpea']],
  },
  Thai: {
    forms: [
      ['{x} green curry', 'curry', 'Thai basil, pea aubergines and {x} in coconut milk.'],
      ['{x} pad thai', 'noodles', 'Tamarind, rice noodles, {x} and a wedge of lime.', 'peanut,soy'],
      ['{x} larb', 'salad', 'Chopped {x}, mint, shallots and toasted rice, with cold lettuce to scoop.', 'soy'],
      ['{x} tom yum', 'noodles', 'Hot and sour, with lemongrass, lime leaf and {x}.'],
    ],
    ingredients: [['bamboo shoot'], ['holy basil tofu', 'soy'], ['king oyster mushroom'], ['green mango'], ['crispy morning glory', 'wheat']],
  },
  Vietnamese: {
    forms: [
      ['{x} banh mi', 'burger', 'A baguette that shatters, {x}, pickled daikon and coriander.', 'wheat,soy'],
      ['{x} pho', 'noodles', 'Star anise, charred onion, flat noodles and {x}.', 'soy'],
      ['{x} bun bowl', 'salad', 'Cold rice noodles, warm {x}, herbs and a sweet-sour dressing.', 'peanut'],
      ['{x} summer rolls', 'dumplings', 'Rice paper around {x}, mint and cucumber, with peanut dip.', 'peanut'],
    ],
    ingredients: [['lemongrass tofu', 'soy'], ['caramelised mushroom'], ['grilled aubergine'], ['shredded jackfruit'], ['five-spice seitan', 'wheat']],
  },
};
