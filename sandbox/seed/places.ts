/*
 * Fills the sandbox world with restaurants and the dishes they serve. The table of places is plain
 * data in short tuples and comma lists; addPlaces goes through it once, adds a restaurant, takes
 * the _id that comes back and adds the dishes under it. A few single records are changed by name
 * after that, so those lines must stay behind the loop. The members must be in the world before
 * addPlaces runs, because it looks one of them up. Dish reviews and tastes look up these
 * restaurants and dishes by their exact names, so a renamed place or dish has to be renamed there
 * as well.
 */
import { pictureAddress, type Motif } from '../media/drawPicture';
import { idOf, slugIdOf } from '../world/ids';
import type { Restaurant } from '../world/rows/catalogue';
import type { World } from '../world/World';

/**
 * A row of four counts, such as [1, 14, 5, 0], that goes into the record as it stands. The
 * position carries the meaning, so zeros have to be written out.
 */
type Votes = Restaurant['price'];
/**
 * Read by position. Ingredients come after allergens, so a dish cannot have ingredients without
 * something in the allergens place. Both are comma lists, and a dish without them, like the smoked
 * king oyster tacos, gets two empty arrays. The motif also decides the pictures of the dish's
 * reviews, which read it back from the image address.
 */
type DishSeed = [name: string, motif: Motif, description: string, allergens?: string, ingredients?: string];

interface PlaceSeed {
  name: string;
  /**
   * Taken apart by position in addPlaces, so the order must be the same there. Latitude comes
   * before longitude, and south and west are negative: São Paulo has -23.5557, -46.6891. The
   * country code is also passed on to reviews of the dishes served here.
   */
  at: [address: string, neighborhood: string, locality: string, countryCode: string, latitude: number, longitude: number];
  /** Larger areas that the address names. */
  area?: Pick<Restaurant, 'sublocality_level_1' | 'administrative_area_level_1'>;
  /**
   * A comma list without spaces, in which repeats are meant to stay.
   * 'Cafe,Cafe,Mediterranean,Cafe,Mediterranean,Thai' gives the restaurant six categories, but
   * each of its dishes just the three different cuisines.
   */
  cuisines: string;
  price: Votes;
  /** Votes for unfriendly, friendly and very friendly to vegans. */
  friendly: [number, number, number];
  /**
   * Seven entries, one for each day, beginning with Sunday. Without this field a place gets 1000
   * to 2200 daily, which here happens just for the closed Wattle & Wild.
   */
  hours?: Restaurant['hours'];
  isClosed?: boolean;
  dishes: DishSeed[];
}

/**
 * Times are numbers made of hour and minutes, so 1130 is half past eleven and 800 is eight in the
 * morning. They come in pairs of opening and closing, and four numbers mean a break: 1130, 1500,
 * 1730, 2200 is closed from three to half past five. All seven days hold the same array, so
 * changing one day in place would change the whole week.
 */
const daily = (...times: number[]): Restaurant['hours'] => Array.from({ length: 7 }, () => times);
/**
 * Index 1 is Monday, as the week begins with Sunday at 0. A closed day is [null], not an empty
 * array. The day is replaced and not emptied, because the others share its array.
 */
const closedOnMonday = (...times: number[]): Restaurant['hours'] =>
  daily(...times).map((day, index) => (index === 1 ? [null] : day));

const places: PlaceSeed[] = [
  {
    name: 'Green Fork', at: ['57 Eng Hoon Street, Singapore 160057', 'Tiong Bahru', 'Singapore', 'SG', 1.2846, 103.8331],
    cuisines: 'Cafe,Cafe,Mediterranean,Cafe,Mediterranean,Thai', price: [1, 14, 5, 0], friendly: [0, 3, 22], hours: closedOnMonday(1130, 1500, 1730, 2200),
    dishes: [
      ['Oyster mushroom schnitzel', 'burger', 'Crisp from outside, tender inside, with lemon and a caper potato salad.', 'wheat', 'oyster mushrooms,breadcrumbs,potatoes,capers,lemon'],
      ['Charred cauliflower bowl', 'bowl', 'Cauliflower from the grill on freekeh, pomegranate and tahini.', 'wheat,sesame', 'cauliflower,freekeh,pomegranate,tahini'],
      ['Miso aubergine toast', 'toast', 'Thick sourdough, sticky aubergine and a lot of herbs.', 'wheat,soy,sesame', 'sourdough,aubergine,miso,sesame'],
    ],
  },
  {
    name: 'Little Lotus Kitchen', at: ['12 Kerbau Road, Singapore 219148', 'Little India', 'Singapore', 'SG', 1.3063, 103.8519],
    cuisines: 'Indian,Indian,Indian,Thai', price: [9, 12, 0, 0], friendly: [1, 6, 14], hours: daily(1100, 2230),
    dishes: [
      ['Banana leaf thali', 'curry', 'Nine little mountains of vegetables, two kinds of rice and a papadam.', 'mustard'],
      ['Jackfruit biryani', 'curry', 'Young jackfruit, saffron rice and fried onions under a dough lid.', 'wheat'],
    ],
  },
  {
    name: 'Nasi Hijau', at: ['31 Bussorah Street, Singapore 199450', 'Kampong Glam', 'Singapore', 'SG', 1.3011, 103.8598],
    cuisines: 'Malaysian,Indonesian,Malaysian', price: [16, 4, 0, 0], friendly: [0, 4, 17], hours: daily(1000, 2100),
    dishes: [
      ['Tempeh rendang', 'curry', 'Slow-cooked for six hours with coconut, galangal and toasted coconut paste.', 'soy', 'tempeh,coconut milk,galangal,lemongrass,chilli'],
      ['Green nasi lemak', 'bowl', 'Pandan rice, crisp tempeh, peanuts, cucumber and a sambal without shrimps.', 'soy,peanut'],
    ],
  },
  {
    name: 'Mushroom & Moon', at: ['208 Joo Chiat Road, Singapore 427482', 'Joo Chiat', 'Singapore', 'SG', 1.3094, 103.9023],
    cuisines: 'Japanese,Japanese,Chinese', price: [2, 15, 3, 0], friendly: [0, 5, 19], hours: closedOnMonday(1200, 2130),
    dishes: [
      ['Midnight shiitake ramen', 'noodles', 'A broth of roasted shiitake and kombu that has seen two nights.', 'wheat,soy,sesame', 'wheat noodles,shiitake,kombu,soy sauce,spring onion'],
      ['Moon dumplings', 'dumplings', 'Chive, glass noodle and wood ear, steamed and then kissed by the pan.', 'wheat,soy'],
    ],
  },
  {
    name: 'Bean Sprout Hawker', at: ['Maxwell Food Centre #01-64, Singapore 069184', 'Chinatown', 'Singapore', 'SG', 1.2804, 103.8447],
    cuisines: 'Chinese,Malaysian,Chinese', price: [24, 0, 0, 0], friendly: [2, 11, 8], hours: daily(800, 1500),
    dishes: [
      ['Laksa without the sea', 'noodles', 'Coconut, laksa leaf and puffed tofu that drinks up the soup.', 'wheat,soy'],
      ['Carrot cake, black', 'bowl', 'Radish cake fried in dark sweet soy with preserved turnip.', 'soy'],
    ],
  },
  {
    name: 'Sunroot Diner', at: ['144 Bedford Avenue, Brooklyn, NY 11249', 'Williamsburg', 'New York', 'US', 40.7193, -73.9571],
    area: { sublocality_level_1: 'Brooklyn', administrative_area_level_1: 'New York' },
    cuisines: 'American,American,Cafe', price: [0, 13, 6, 0], friendly: [0, 4, 15], hours: daily(900, 2200),
    dishes: [
      ['The Big Beet burger', 'burger', 'Beetroot and black bean, smoked cheese made of cashews, house pickles.', 'wheat,cashew'],
      ['Buttermilk-free pancakes', 'cake', 'Three of them, blueberries inside and maple syrup everywhere.', 'wheat'],
    ],
  },
  {
    name: 'Casa Cactus', at: ['1100 South Congress Avenue, Austin, TX 78704', 'South Congress', 'Austin', 'US', 30.2512, -97.7493],
    area: { administrative_area_level_1: 'Texas' },
    cuisines: 'Mexican,Mexican,American', price: [8, 9, 0, 0], friendly: [3, 9, 4], hours: daily(1100, 2300),
    dishes: [['Smoked king oyster tacos', 'tacos', 'Mushrooms from the smoker, pineapple, lime and a salsa with opinions.']],
  },
  {
    name: 'The Patient Carrot', at: ['22 Columbia Road, London E2 7NN', 'Shoreditch', 'London', 'GB', 51.5293, -0.0697],
    cuisines: 'Cafe,Mediterranean,Cafe', price: [0, 8, 10, 1], friendly: [0, 2, 18], hours: closedOnMonday(1000, 1700),
    dishes: [
      ['Sunday nut roast', 'bowl', 'With gravy worth crossing the river for, and greens from the allotment.', 'nuts,celery'],
      ['Sticky toffee pudding', 'cake', 'Dates, oat cream and no regrets.', 'wheat,oats'],
    ],
  },
  {
    name: 'Krautliebe', at: ['Oranienstraße 40, 10999 Berlin', 'Kreuzberg', 'Berlin', 'DE', 52.5006, 13.4189],
    cuisines: 'German,German,Cafe', price: [6, 11, 0, 0], friendly: [0, 6, 13], hours: daily(1200, 2300),
    dishes: [
      ['Currywurst, plant edition', 'curry', 'Seitan sausage under a sauce that took three summers to get right.', 'wheat,soy'],
      ['Käsespätzle without cow', 'noodles', 'Hand-scraped spätzle, cashew cheese and onions fried to the edge.', 'wheat,cashew'],
    ],
  },
  {
    name: 'Kinoko-tei', at: ['Shimogyo-ku, Kyoto 600-8018', 'Shimogyo', 'Kyoto', 'JP', 35.0036, 135.7681],
    cuisines: 'Japanese,Japanese', price: [0, 4, 9, 2], friendly: [1, 8, 7], hours: closedOnMonday(1130, 1430, 1700, 2100),
    dishes: [['Yuba and yuzu bowl', 'bowl', 'Fresh tofu skin, yuzu peel and rice that needs nothing else.', 'soy']],
  },
  {
    name: 'Le Radis Rose', at: ['9 rue des Récollets, 75010 Paris', 'Canal Saint-Martin', 'Paris', 'FR', 48.8747, 2.3617],
    cuisines: 'French,French,Cafe', price: [0, 6, 12, 2], friendly: [2, 10, 9], hours: closedOnMonday(1200, 1430, 1900, 2230),
    dishes: [
      ['Tarte aux oignons rôtis', 'pizza', 'Oignons doux des Cévennes, crème d’avoine et thym.', 'wheat,oats'],
      ['Salade du canal', 'salad', 'Lentilles du Puy, radis, noix et une vinaigrette bien relevée.', 'nuts,mustard'],
    ],
  },
  {
    name: 'Milpa Viva', at: ['Orizaba 76, Roma Norte, 06700 Ciudad de México', 'Roma Norte', 'Mexico City', 'MX', 19.4178, -99.1606],
    cuisines: 'Mexican,Mexican,Mexican', price: [7, 12, 1, 0], friendly: [0, 7, 12], hours: daily(1300, 2300),
    dishes: [['Tacos de flor de calabaza', 'tacos', 'Flor de calabaza, epazote y queso de almendra en tortilla azul.', 'almond']],
  },
  {
    name: 'Orto Vivo', at: ['Via Pescherie Vecchie 8, 40124 Bologna', 'Quadrilatero', 'Bologna', 'IT', 44.4934, 11.3453],
    cuisines: 'Italian,Italian', price: [1, 10, 7, 0], friendly: [1, 9, 6], hours: closedOnMonday(1200, 1500, 1900, 2300),
    dishes: [
      ['Lasagne verdi di lenticchie', 'noodles', 'Sfoglia agli spinaci, ragù di lenticchie e besciamella di mandorle.', 'wheat,almond'],
      ['Pizza dell’orto', 'pizza', 'Quello che stamattina era ancora nella terra.', 'wheat'],
    ],
  },
  {
    name: 'Folha & Flor', at: ['Rua Aspicuelta 220, Vila Madalena, São Paulo', 'Vila Madalena', 'São Paulo', 'BR', -23.5557, -46.6891],
    cuisines: 'Brazilian,Brazilian', price: [5, 10, 0, 0], friendly: [0, 3, 14], hours: daily(1130, 1600),
    dishes: [['Feijoada de cogumelos', 'curry', 'Feijão-preto, cogumelos defumados, couve, farofa e laranja.']],
  },
  {
    name: 'Tamarind Tree', at: ['100 Feet Road, Indiranagar, Bengaluru 560038', 'Indiranagar', 'Bengaluru', 'IN', 12.9719, 77.6412],
    cuisines: 'Indian,Indian', price: [13, 5, 0, 0], friendly: [1, 12, 9], hours: daily(700, 2230),
    dishes: [['Ghee-free masala dosa', 'toast', 'As long as your arm, with three chutneys and a potato heart.', 'mustard']],
  },
  {
    name: 'Wattle & Wild', at: ['88 Gertrude Street, Fitzroy VIC 3065', 'Fitzroy', 'Melbourne', 'AU', -37.8062, 144.9815],
    cuisines: 'Cafe,Cafe', price: [0, 9, 4, 0], friendly: [0, 2, 9], isClosed: true,
    dishes: [['Wattleseed smoothie', 'drink', 'Tastes of coffee, hazelnut and a walk in the bush.', 'nuts']],
  },
];

/** The pages of these begin with a picture, those of all others with a map. */
const withBanner = new Set(['Green Fork', 'Mushroom & Moon', 'The Patient Carrot', 'Krautliebe', 'Le Radis Rose']);

/**
 * Turns a missing text into an empty array. Nothing is trimmed, so a space after a comma would
 * become part of the next item.
 */
const list = (text?: string) => text?.split(',') ?? [];

/**
 * Puts the table into the world. It is meant for one run on a world that has members but not yet
 * these places.
 */
export function addPlaces({ restaurants, dishes, people }: World): void {
  for (const { name, at, area, cuisines, price, friendly, hours = daily(1000, 2200), isClosed = false, dishes: served } of places) {
    const [formatted_address, neighborhood, locality, countryCode, latitude, longitude] = at;
    const [not, quite, very] = friendly;
    // The name goes into the id, the slug, the pictures and the web address, so renaming a place
    // changes all of them. The banner depends on an exact match with withBanner; a name spelled
    // differently there just yields no banner. Spreading a missing area adds no keys. The votes
    // start empty, and addTastes pushes members into them later.
    const { _id } = restaurants.add({
      _id: idOf(`restaurant/${name}`), slugId: slugIdOf(`restaurant/${name}`), name, formatted_address, neighborhood, locality, countryCode, latitude, longitude, ...area,
      image: pictureAddress('storefront', name), banner: withBanner.has(name) ? pictureAddress('market', name) : undefined, website: `sandbox://site/places/${encodeURIComponent(name)}`,
      hours, isClosed, categories: list(cuisines), price, friendliness: { not, quite, very }, votes: [],
    });
    for (const [dish, motif, description, allergens, ingredients] of served) {
      // The id is made from the dish's name alone, without the restaurant, so dish names must be
      // unique across all places. A dish is verified if its restaurant has more than 12 votes for
      // very friendly: Krautliebe with 13 passes, Milpa Viva with 12 does not. Reviews find the
      // restaurant through the first entry of restaurants.
      dishes.add({
        _id: idOf(`dish/${dish}`), slugId: slugIdOf(`dish/${dish}`), name: dish, restaurants: [_id], vegType: 'vegan', isVerified: friendly[2] > 12, isActive: true,
        image: pictureAddress(motif, dish), cuisine: [...new Set(list(cuisines))], allergens: list(allergens), ingredients: list(ingredients), description,
      });
    }
  }
  // An id with leading zeros, which links lose.
  dishes.named('Moon dumplings').slugId = '00481516';
  // The loop makes each dish active, so the exception is set afterwards. It is the one dish of the
  // place that has closed.
  dishes.named('Wattleseed smoothie').isActive = false;

  // Just an id is made here, with no record behind it in this function. The restaurant and the
  // member must hold the same one, since it is what connects them.
  const business = idOf('business/Green Fork');
  restaurants.named('Green Fork').business = business;
  people.named('weichen').businesses.push(business);
}
