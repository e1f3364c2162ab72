/**
 * Holds the cities and quarters that places and shops are generated from, and knows how each
 * country writes an address. A quarter gives the raw material: streets, a position, a postal code
 * or its beginning, and restaurants with their cuisines. `postalCode` completes that beginning
 * with the function for the country, if there is one, and its result is the whole code that the
 * `address` of a city expects. The order of the data counts too, because `rememberHistory` takes
 * restaurants from the start of the first city.
 */
export interface Quarter {
  /**
   * The functions in `shops` build on this name: 'Katong' becomes 'Katong Wholefoods' or 'Lim’s
   * Provisions, Katong'.
   */
  name: string;
  /**
   * Latitude comes first, the reverse of GeoJSON. South and west are negative, so both numbers are
   * below zero in São Paulo and only the second in New York.
   */
  at: [latitude: number, longitude: number];
  /** Its postal code, or as much of it as all its addresses share. */
  post: string;
  /**
   * Written the way the `address` of the city needs them. Streets in Tokyo bring their ward along,
   * because the function there does not add it. Some quarters have a single street, so a choice
   * among them has to work with a list of one.
   */
  streets: string[];
  /** Its restaurants, each with its cuisine. */
  places: [name: string, cuisine: string][];
  /** The larger area around the quarter, for its addresses. */
  borough?: string;
}

/**
 * What differs from city to city is kept here as data and small functions, so a new city needs an
 * entry in `cities` and, if its postal codes are only beginnings, one in `openCodes`.
 */
export interface City {
  /**
   * The English name. The `address` functions write the city themselves, which lets Rome appear as
   * 'Roma' and Mexico City as 'Ciudad de México'; a change here does not reach the addresses.
   */
  name: string;
  countryCode: string;
  state?: string;
  /** How people write an address here; `post` is a whole postal code. */
  address: (place: { number: number; street: string; post: string }) => string;
  /** Functions that make the names of shops from that of their quarter. */
  shops: ((quarter: string) => string)[];
  /**
   * `rememberHistory` walks through these in order, and through the places within each, so for the
   * first city a new quarter changes which restaurants it picks.
   */
  quarters: Quarter[];
}

/**
 * Singapore has to stay first: `rememberHistory` reads `cities[0]` and takes 24 places, which are
 * those of the seven quarters from Katong to Jurong East (5 + 4 + 3 + 3 + 3 + 3 + 3). It makes
 * their ids from the names alone, so renaming a restaurant changes its id, and two with one name
 * would share theirs.
 */
export const cities: City[] = [
  {
    name: 'Singapore', countryCode: 'SG',
    // With number 12 in Katong, the code is '42' and '0012': '12 East Coast Road, Singapore
    // 420012'.
    address: ({ number, street, post }) => `${number} ${street}, Singapore ${post}`,
    shops: [(quarter) => `${quarter} Wholefoods`, (quarter) => `${quarter} Minimart`, (quarter) => `Scoop & Refill ${quarter}`, (quarter) => `Lim’s Provisions, ${quarter}`],
    quarters: [
      { name: 'Katong', at: [1.305, 103.905], post: '42', streets: ['East Coast Road', 'Ceylon Road', 'Tembeling Road'], places: [['Nonya Larder', 'Malaysian'], ['Ah Poh’s Popiah', 'Chinese'], ['Salted Lime', 'Vietnamese'], ['The Slow Wok', 'Chinese'], ['Pomelo Street', 'Thai']] },
      { name: 'Holland Village', at: [1.3112, 103.7958], post: '27', streets: ['Lorong Mambong', 'Lorong Liput'], places: [['Wild Thyme Table', 'Mediterranean'], ['Two Figs', 'Cafe'], ['Basil & Barley', 'Italian'], ['Halia Garden', 'Indonesian']] },
      { name: 'Bukit Timah', at: [1.3405, 103.776], post: '58', streets: ['Cheong Chin Nam Road', 'Jalan Jurong Kechil'], places: [['Rain Tree Café', 'Cafe'], ['Daun Kari', 'Malaysian'], ['Kampai Tofu Bar', 'Japanese']] },
      { name: 'Serangoon Gardens', at: [1.3639, 103.866], post: '55', streets: ['Kensington Park Road', 'Maju Avenue'], places: [['Fried Carrot Cake Club', 'Malaysian'], ['Madras Tiffin Room', 'Indian'], ['Spice & Sprout', 'Indian']] },
      { name: 'Bishan', at: [1.3508, 103.8485], post: '57', streets: ['Bishan Street 13', 'Bishan Street 22'], places: [['Lotus Root Society', 'Chinese'], ['Bishan Bean House', 'Chinese'], ['Park View Pancakes', 'Cafe']] },
      { name: 'Tampines', at: [1.3526, 103.9447], post: '52', streets: ['Tampines Street 81', 'Tampines Central 1'], places: [['Tamarind Tiffin', 'Indian'], ['Sambal Sisters', 'Malaysian'], ['Noodle Weather', 'Vietnamese']] },
      { name: 'Jurong East', at: [1.3329, 103.7436], post: '60', streets: ['Jurong East Street 24', 'Jurong Gateway Road'], places: [['West Side Wrap', 'Middle Eastern'], ['Lakeside Lentils', 'Indian'], ['Soba Signal', 'Japanese']] },
      { name: 'Woodlands', at: [1.436, 103.7865], post: '73', streets: ['Woodlands Avenue 6', 'Admiralty Drive'], places: [['Causeway Kitchen', 'Malaysian'], ['Batik Bowl', 'Indonesian']] },
      { name: 'Punggol', at: [1.4043, 103.9022], post: '82', streets: ['Tebing Lane', 'Punggol Place'], places: [['Jetty Seven', 'Thai'], ['Tidepool Tacos', 'Mexican']] },
      { name: 'Queenstown', at: [1.3011, 103.7986], post: '14', streets: ['Tanglin Halt Road', 'Commonwealth Crescent'], places: [['Tanglin Halt Tempeh House', 'Indonesian'], ['Old Chang’s Vegetables', 'Chinese'], ['Commonwealth Dumpling Club', 'Chinese']] },
      { name: 'Geylang', at: [1.318, 103.887], post: '38', streets: ['Sims Avenue', 'Lorong 27 Geylang'], places: [['Lorong 27 Soya', 'Chinese'], ['Midnight Porridge', 'Chinese'], ['Beirut on Sims', 'Middle Eastern']] },
      { name: 'Toa Payoh', at: [1.3343, 103.8563], post: '31', streets: ['Lorong 4 Toa Payoh', 'Kim Keat Link'], places: [['Dragon Playground Café', 'Cafe'], ['Kopi & Kale', 'Cafe'], ['Block 190 Vegetarian', 'Chinese']] },
      { name: 'Robertson Quay', at: [1.2905, 103.8383], post: '23', streets: ['Mohamed Sultan Road', 'Unity Street'], places: [['River & Rye', 'American'], ['Trattoria Basilico', 'Italian'], ['Quay to Kyoto', 'Japanese']] },
      { name: 'Tanjong Pagar', at: [1.2766, 103.8429], post: '08', streets: ['Duxton Hill', 'Keong Saik Road'], places: [['Duxton Pho', 'Vietnamese'], ['Larb Story', 'Thai'], ['The Quiet Fork', 'French'], ['Curry Puff & Sons', 'Malaysian']] },
    ],
  },
  {
    name: 'Kuala Lumpur', countryCode: 'MY',
    // The code stands before the city and is already whole, as `openCodes` has no entry for MY:
    // '12, Jalan Maarof, 59100 Kuala Lumpur'.
    address: ({ number, street, post }) => `${number}, ${street}, ${post} Kuala Lumpur`,
    shops: [(quarter) => `Kedai Hijau ${quarter}`],
    quarters: [
      { name: 'Bangsar', at: [3.13, 101.671], post: '59100', streets: ['Jalan Telawi 3', 'Jalan Maarof'], places: [['Pucuk Paku', 'Malaysian'], ['Banana Leaf Bangsar', 'Indian'], ['Kopitiam Kacang', 'Malaysian']] },
    ],
  },
  {
    name: 'New York', countryCode: 'US', state: 'New York',
    // City and state are fixed text here, so quarters in Queens and Brooklyn also get 'New York,
    // NY'. Their `borough` is not part of the line.
    address: ({ number, street, post }) => `${number} ${street}, New York, NY ${post}`,
    shops: [(quarter) => `${quarter} Food Co-op`, (quarter) => `${quarter} Natural Market`],
    quarters: [
      { name: 'East Village', borough: 'Manhattan', at: [40.7265, -73.9815], post: '10009', streets: ['Avenue B', 'East 7th Street'], places: [['Avenue B Beets', 'American'], ['Saint Seitan', 'American'], ['Little Saigon Social', 'Vietnamese']] },
      { name: 'Harlem', borough: 'Manhattan', at: [40.8116, -73.9465], post: '10027', streets: ['Lenox Avenue', 'Frederick Douglass Boulevard'], places: [['Collard & Company', 'American'], ['Lenox Lentil', 'Middle Eastern']] },
      { name: 'Astoria', borough: 'Queens', at: [40.7644, -73.9235], post: '11103', streets: ['30th Avenue', 'Steinway Street'], places: [['Thirtieth Avenue Falafel', 'Middle Eastern'], ['Olive & Ash', 'Mediterranean']] },
      { name: 'Park Slope', borough: 'Brooklyn', at: [40.671, -73.9814], post: '11215', streets: ['5th Avenue', 'Garfield Place'], places: [['Stoop Soup', 'American'], ['Prospect Pizza Garden', 'Italian']] },
    ],
  },
  {
    name: 'Austin', countryCode: 'US', state: 'Texas',
    // House numbers go up in tens: 12 becomes '120 Holly Street, Austin, TX 78702'.
    address: ({ number, street, post }) => `${number * 10} ${street}, Austin, TX ${post}`,
    shops: [(quarter) => `${quarter} Grocery`],
    quarters: [
      { name: 'East Cesar Chavez', at: [30.2545, -97.7286], post: '78702', streets: ['East Cesar Chavez Street', 'Holly Street'], places: [['Peach & Pepper', 'Mexican'], ['Smoke Signals', 'American'], ['Queso Sin Vaca', 'Mexican']] },
    ],
  },
  {
    name: 'London', countryCode: 'GB',
    // The code already contains its space, as in 'E8 4', and gets two letters at the end: number
    // 12 gives '12 Mare Street, London E8 4DU'.
    address: ({ number, street, post }) => `${number} ${street}, London ${post}`,
    shops: [(quarter) => `${quarter} Wholefoods Co-op`, (quarter) => `The ${quarter} Larder`],
    quarters: [
      { name: 'Hackney', at: [51.545, -0.0553], post: 'E8 4', streets: ['Mare Street', 'Broadway Market'], places: [['Leek & Legend', 'Cafe'], ['Mare Street Mezze', 'Middle Eastern']] },
      { name: 'Brixton', at: [51.4613, -0.1156], post: 'SW9 8', streets: ['Atlantic Road', 'Coldharbour Lane'], places: [['Jackfruit Shack', 'American'], ['Dosa Republic', 'Indian']] },
      { name: 'Camden', at: [51.539, -0.1426], post: 'NW1 7', streets: ['Parkway', 'Inverness Street'], places: [['The Lock Keeper’s Kitchen', 'Mediterranean'], ['The Unlikely Butcher', 'American']] },
      { name: 'Peckham', at: [51.473, -0.069], post: 'SE15 4', streets: ['Rye Lane', 'Bellenden Road'], places: [['Rye Lane Ramen', 'Japanese'], ['Pie, Mash & Parsley', 'Cafe']] },
    ],
  },
  {
    name: 'Berlin', countryCode: 'DE',
    // The number follows the street and the code precedes the city: 'Weserstraße 12, 12047
    // Berlin'.
    address: ({ number, street, post }) => `${street} ${number}, ${post} Berlin`,
    shops: [(quarter) => `Bioladen ${quarter}`, (quarter) => `Unverpackt ${quarter}`],
    quarters: [
      { name: 'Neukölln', at: [52.4811, 13.4353], post: '12047', streets: ['Weserstraße', 'Sonnenallee'], places: [['Sellerie & Söhne', 'German'], ['Falafelfreunde', 'Middle Eastern']] },
      { name: 'Prenzlauer Berg', at: [52.5388, 13.4244], post: '10435', streets: ['Kastanienallee', 'Raumerstraße'], places: [['Kastanie Sieben', 'German'], ['Hoa Sen', 'Vietnamese']] },
      { name: 'Wedding', at: [52.5496, 13.3551], post: '13353', streets: ['Müllerstraße', 'Malplaquetstraße'], places: [['Zur grünen Neune', 'German'], ['Knödelwerk', 'German']] },
    ],
  },
  {
    name: 'Paris', countryCode: 'FR',
    // The number comes first, with no comma after it: '12 rue Lepic, 75018 Paris'.
    address: ({ number, street, post }) => `${number} ${street}, ${post} Paris`,
    shops: [(quarter) => `Épicerie ${quarter}`, (quarter) => `Vrac et Compagnie, ${quarter}`],
    quarters: [
      { name: 'Le Marais', at: [48.8575, 2.3622], post: '75004', streets: ['rue des Rosiers', 'rue de Turenne'], places: [['La Betterave Masquée', 'French'], ['Pois Chiche et Fils', 'Middle Eastern']] },
      { name: 'Belleville', at: [48.8721, 2.3767], post: '75020', streets: ['rue de Belleville', 'rue Dénoyez'], places: [['Chez Lentille', 'French'], ['Le Wok de Belleville', 'Chinese']] },
      { name: 'Montmartre', at: [48.8867, 2.3431], post: '75018', streets: ['rue des Abbesses', 'rue Lepic'], places: [['L’Artichaut Bavard', 'French'], ['Bistrot Sans Façon', 'French']] },
    ],
  },
  {
    name: 'Tokyo', countryCode: 'JP',
    // Three numbers are made from one. The first runs from 1 to 4, the second is the number itself
    // and the last is fixed: 12 gives '1-12-5 Kitazawa, Setagaya-ku, Tokyo 155-0012', and 13 would
    // begin with '2-13-5'.
    address: ({ number, street, post }) => `${1 + (number % 4)}-${number}-5 ${street}, Tokyo ${post}`,
    shops: [(quarter) => `${quarter} Natural House`],
    quarters: [
      { name: 'Shimokitazawa', borough: 'Setagaya', at: [35.6615, 139.668], post: '155-00', streets: ['Kitazawa, Setagaya-ku', 'Daita, Setagaya-ku'], places: [['Mame to Kinoko', 'Japanese'], ['Curry Hinata', 'Japanese'], ['Kissa Midori', 'Cafe']] },
      { name: 'Nakameguro', borough: 'Meguro', at: [35.6442, 139.699], post: '153-00', streets: ['Kamimeguro, Meguro-ku'], places: [['Yasai no Yoru', 'Japanese'], ['豆腐屋はな', 'Japanese']] },
    ],
  },
  {
    name: 'Mexico City', countryCode: 'MX',
    // Postal codes are strings, so the zero at the front survives: 'Calle Higuera 12, 04100 Ciudad
    // de México'.
    address: ({ number, street, post }) => `${street} ${number}, ${post} Ciudad de México`,
    shops: [(quarter) => `Tienda Verde ${quarter}`],
    quarters: [
      { name: 'Coyoacán', at: [19.35, -99.162], post: '04100', streets: ['Avenida Centenario', 'Calle Higuera'], places: [['Nopal y Sal', 'Mexican'], ['La Flor de Jamaica', 'Mexican']] },
      { name: 'Condesa', at: [19.4115, -99.1738], post: '06140', streets: ['Avenida Ámsterdam', 'Calle Atlixco'], places: [['Tres Moles', 'Mexican'], ['Café Colibrí', 'Cafe']] },
    ],
  },
  {
    name: 'Rome', countryCode: 'IT',
    // Same order as in Berlin, and two zeros to keep: 'Via della Lungaretta 12, 00153 Roma'.
    address: ({ number, street, post }) => `${street} ${number}, ${post} Roma`,
    shops: [(quarter) => `Bottega Sfusa ${quarter}`],
    quarters: [
      { name: 'Trastevere', at: [41.889, 12.47], post: '00153', streets: ['Via della Lungaretta', 'Vicolo del Cinque'], places: [['Cacio Senza', 'Italian'], ['L’Orto di Nonna Pia', 'Italian'], ['Carciofo Felice', 'Italian']] },
    ],
  },
  {
    name: 'São Paulo', countryCode: 'BR',
    // The number stands between commas and the code comes last: 'Rua Mateus Grou, 12, São Paulo,
    // 05422-012'.
    address: ({ number, street, post }) => `${street}, ${number}, São Paulo, ${post}`,
    shops: [(quarter) => `Empório Verde ${quarter}`],
    quarters: [
      { name: 'Pinheiros', at: [-23.5665, -46.692], post: '05422', streets: ['Rua dos Pinheiros', 'Rua Mateus Grou'], places: [['Palmito & Prosa', 'Brazilian'], ['Casa Jaca', 'Brazilian'], ['Quintal da Dona Cida', 'Brazilian']] },
      { name: 'Liberdade', at: [-23.5587, -46.635], post: '01503', streets: ['Rua Galvão Bueno'], places: [['Liberdade Udon', 'Japanese']] },
    ],
  },
  {
    name: 'Bengaluru', countryCode: 'IN', state: 'Karnataka',
    // Differs from Kuala Lumpur in that the code follows the city: '12, Sampige Road, Bengaluru
    // 560003'.
    address: ({ number, street, post }) => `${number}, ${street}, Bengaluru ${post}`,
    shops: [(quarter) => `${quarter} Organic Stores`],
    quarters: [
      { name: 'Jayanagar', at: [12.9299, 77.5824], post: '560041', streets: ['11th Main Road', '4th Block'], places: [['Curry Leaf Company', 'Indian'], ['Ragi & Rasam', 'Indian']] },
      { name: 'Malleshwaram', at: [13.0031, 77.5643], post: '560003', streets: ['Sampige Road'], places: [['Filter Coffee House No. 9', 'Cafe'], ['The Brass Tiffin', 'Indian']] },
    ],
  },
  {
    name: 'Melbourne', countryCode: 'AU', state: 'Victoria',
    // 'VIC' is written out here, while `state` holds the full name: '12 Lygon Street, Melbourne
    // VIC 3056'.
    address: ({ number, street, post }) => `${number} ${street}, Melbourne VIC ${post}`,
    shops: [(quarter) => `${quarter} Bulk Foods`],
    quarters: [
      { name: 'Brunswick', at: [-37.767, 144.96], post: '3056', streets: ['Sydney Road', 'Lygon Street'], places: [['Souvlaki Garden', 'Mediterranean'], ['Saltbush & Sons', 'Cafe']] },
      { name: 'St Kilda', at: [-37.8676, 144.9809], post: '3182', streets: ['Acland Street', 'Barkly Street'], places: [['Magic Mountain Laksa', 'Malaysian'], ['Pier Pancakes', 'Cafe']] },
    ],
  },
];

/** By country code: the end of a postal code, made from a number. `post` has only the beginning there. */
const openCodes: Record<string, (number: number) => string> = {
  // Four digits after the two of the quarter. 12 gives '0012' and 12345 wraps around to '2345'.
  // Like the others here, it needs a whole number that is not negative: -1 would be padded to
  // '00-1'.
  SG: (number) => String(number % 10_000).padStart(4, '0'),
  // Two letters, chosen separately: 12 takes index 2 and index 5, which gives 'DU'. As 10 and 7
  // have no common factor, 70 numbers in a row give 70 different pairs.
  GB: (number) => `${'ABDEFGHJLN'[number % 10]}${'PQRSTUWXYZ'[number % 7]}`,
  // Two digits, so codes repeat after a hundred numbers. The hyphen is already in the beginning,
  // '155-00'.
  JP: (number) => String(number % 100).padStart(2, '0'),
  // Brings its own hyphen, because the beginning, such as '05422', ends before it. 12 gives
  // '-012'.
  BR: (number) => `-${String(number % 1000).padStart(3, '0')}`,
};

/** Most quarters have one postal code. Where there are many, the number chooses one. */
export const postalCode = (countryCode: string, start: string, number: number): string =>
  start + (openCodes[countryCode]?.(number) ?? '');
