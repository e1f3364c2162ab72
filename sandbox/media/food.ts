/*
 * Draws dishes as SVG fragments for a board of 1080 by 1080, which `drawPicture` wraps in an
 * `<svg>` element after looking the function up in `food` by the motif's name. A function picks
 * its colours and toppings from the `Chance` it is given and stacks the shapes from back to front,
 * so later markup covers earlier markup. The generator is seeded with the picture's name and moves
 * on with each draw. The order of the calls, from left to right within a template too, therefore
 * decides the picture, and an added, removed or moved call changes the pictures of existing names.
 */
import type { Chance } from './chance';
import { allIngredients, herbs, type Ingredient, place, ring } from './ingredients';

/**
 * `drawPicture` also passes the words for a label; a function with fewer parameters fits and
 * ignores them.
 */
type Motif = (chance: Chance) => string;

/**
 * One call doesn't pick the same entry of the list twice, but two calls know nothing of each other
 * and may overlap.
 */
const toppings = (chance: Chance, count: number): Ingredient[] => chance.some(allIngredients, count);

/** A plate or bowl seen from above, with its shadow. */
const dishware = (rim: string, inside: string) =>
  `<ellipse cx="556" cy="574" rx="412" ry="408" fill="#000" opacity=".16"/><circle cx="540" cy="540" r="400" fill="${rim}"/><circle cx="540" cy="540" r="346" fill="${inside}"/>`;

/**
 * `pick` scales its number to the length of the list: at 0.9, six rims give index 5 and seven
 * would give index 6. A further colour thus also changes existing dishes.
 */
const rims = ['#FFFFFF', '#F3EEE4', '#2F5D62', '#34405E', '#E8C7A9', '#F2B5A7'] as const;

const bowl: Motif = (chance) => {
  const base = chance.pick(['#F7EFDC', '#E9D9B4', '#DDE8BF', '#F1E3EC']);
  // Kept in a constant because the inner ring repeats the first two of these five; a second call
  // would choose others.
  const chosen = toppings(chance, 5);
  return `${dishware(chance.pick(rims), base)}${herbs(chance, 320, 50, '#D8C79B')}
${ring(chance, chosen, 232, 11, 1.7)}${ring(chance, chosen.slice(0, 2), 70, 3, 1.75)}${herbs(chance, 300, 22)}`;
};

/**
 * The leaves come first, so that they lie under the toppings. Inner and outer toppings are drawn
 * separately and may repeat each other.
 */
const salad: Motif = (chance) =>
  `${dishware(chance.pick(rims), '#CFE3A6')}${ring(chance, ['leaf'], 262, 16, 2)}${ring(chance, ['leaf'], 130, 9, 2.1)}
${ring(chance, toppings(chance, 4), 210, 8, 1.45)}${ring(chance, toppings(chance, 2), 80, 4, 1.5)}`;

const noodles: Motif = (chance) => {
  const broth = chance.pick(['#D98E46', '#C96B3C', '#E2B565', '#B5643E']);
  const strands = Array.from({ length: 15 }, (_, index) => {
    // The 15 rows run from 300 to 776, so they stay within 240 of the middle at 540.
    const y = 300 + index * 34;
    // Half the width of a circle of radius 300 at this height, which keeps the strands inside the
    // broth's 346. The first row, 240 above the middle, gets the root of 90000 - 57600, which is
    // 180. The `max` prevents `NaN` if rows are ever placed beyond the circle.
    const half = Math.sqrt(Math.max(0, 300 ** 2 - (y - 540) ** 2));
    const sway = chance.between(18, 40);
    // `q` draws the left half as a hump, and `t` mirrors its control point, so the right half dips
    // by the same sway.
    return `<path d="M${540 - half} ${y}q${half / 2}-${sway} ${half} 0t${half} 0" stroke="#F8DFA0" stroke-width="17" fill="none" stroke-linecap="round"/>`;
  }).join('');
  return `${dishware(chance.pick(rims), broth)}<g opacity=".97">${strands}</g>
${ring(chance, toppings(chance, 4), 218, 7, 1.75)}${herbs(chance, 280, 34)}`;
};

/**
 * The rice is painted over the sauce. Its upper edge is an arc of radius 320, which stays within
 * the inside of the dish.
 */
const curry: Motif = (chance) => {
  const sauce = chance.pick(['#E09A2B', '#C9542D', '#7E9A3C', '#D9772F']);
  return `${dishware(chance.pick(rims), sauce)}<path d="M262 396A320 320 0 0 1 818 396C760 520 620 470 540 500S330 530 262 396Z" fill="#FBF6EA"/>
<path d="M380 690c60-60 250-60 320 0s-90 110-160 60-110 10-160-60Z" fill="#FFF4DC" opacity=".55"/>
${ring(chance, toppings(chance, 4), 196, 8, 1.5)}${herbs(chance, 300, 36)}`;
};

/**
 * The crust takes the place of `dishware`. The three cuts cross at 540, 540 at 60 degrees to each
 * other, making six slices, and come last so that they run through the toppings.
 */
const pizza: Motif = (chance) =>
  `<ellipse cx="556" cy="574" rx="412" ry="408" fill="#000" opacity=".16"/><circle cx="540" cy="540" r="400" fill="#C99763"/><circle cx="540" cy="540" r="384" fill="#E2B47B"/><circle cx="540" cy="540" r="330" fill="#D6472E"/><circle cx="540" cy="540" r="316" fill="#F6D98C"/>
${ring(chance, toppings(chance, 3), 236, 9, 1.35)}${ring(chance, toppings(chance, 2), 104, 5, 1.35)}${herbs(chance, 290, 40)}
<path d="M540 140V940M193 340 887 740M193 740 887 340" stroke="#B97F45" stroke-width="5" opacity=".5"/>`;

const dumplings: Motif = (chance) => {
  // Drawn around 0, 0 and not around the middle of the board, so the positions given to `place`
  // are those of the dumpling's own middle.
  const dumpling =
    '<path d="M-96 30C-90-50 90-50 96 30 60 62-60 62-96 30Z" fill="#F8EBD2"/><path d="M-84 18c18-26 30 8 46-14s26 16 40-8 26 18 40-4 22 14 40 18" stroke="#DDBF90" stroke-width="9" fill="none" stroke-linecap="round"/>';
  const around = Array.from({ length: 7 }, (_, index) => {
    const angle = (index / 7) * 2 * Math.PI;
    // Seven on a circle of radius 232 are about 201 apart, and a dumpling is 192 wide; with eight,
    // the distance would shrink to about 178 and they would overlap.
    return place(dumpling, 540 + 232 * Math.cos(angle), 540 + 232 * Math.sin(angle), 1, chance.between(-30, 30));
  }).join('');
  return `${dishware('#C08A52', '#E8C48E')}<path d="M240 420H840M205 540H875M240 660H840" stroke="#D2A467" stroke-width="12"/>${around}${place(dumpling, 540, 540, 1.05)}${herbs(chance, 310, 26)}`;
};

const burger: Motif = (chance) => {
  const sesame = Array.from({ length: 16 }, (_, index) => {
    // Two rows of eight, the upper one shifted by 26 so that the seeds don't stand in columns.
    // Index 9 gives 330 + 60 + 26 = 416.
    const x = 330 + (index % 8) * 60 + (index > 7 ? 26 : 0);
    const y = (index > 7 ? 318 : 368) + chance.between(-12, 12);
    // The rotation names the seed's own middle, rounded like `cy`; without it the seed would swing
    // around the corner of the board.
    return `<ellipse cx="${x}" cy="${y.toFixed(0)}" rx="11" ry="6" fill="#FFF1CF" transform="rotate(${chance.between(-40, 40).toFixed(0)} ${x} ${y.toFixed(0)})"/>`;
  }).join('');
  return `<ellipse cx="540" cy="866" rx="380" ry="44" fill="#000" opacity=".16"/><rect x="150" y="826" width="780" height="34" rx="17" fill="#A8703F"/>
<rect x="220" y="706" width="640" height="122" rx="56" fill="#E0A053"/><rect x="206" y="622" width="668" height="96" rx="46" fill="${chance.pick(['#6B3B22', '#8A4E2B', '#5C4A2A'])}"/>
<path d="M214 606h652l-70 66-62-40-74 48-84-46-84 48-86-46-72 34-66-20Z" fill="#F9C23C"/>
<rect x="232" y="546" width="616" height="54" rx="27" fill="#D94A34"/><path d="M196 536c50-44 84 20 130-8s92 26 138-4 92 30 138 0 92 28 134 2 84 30 148 10v30H196Z" fill="#6DB347"/>
<path d="M216 512C216 300 380 232 540 232s324 68 324 280c0 18-648 18-648 0Z" fill="#E8A95A"/><path d="M290 420C310 330 400 282 480 276" stroke="#F6C987" stroke-width="20" fill="none" stroke-linecap="round"/>${sesame}`;
};

const tacos: Motif = (chance) => {
  // Coordinates are relative to the group's origin at `x`, 600. The filling is moved by -540 and
  // -596 to bring it from the board's middle to just above that origin, and sits between the back
  // and the front of the shell, which hides its lower part.
  const taco = (x: number, colour: string) =>
    `<g transform="translate(${x} 600)"><path d="M-206 96C-196-110-96-196 0-196S196-110 206 96Z" fill="#D99A3D"/>
${place(ring(chance, toppings(chance, 4), 118, 9, 1.15), -540, -596)}<path d="M-206 110C-190-60-110-128 0-128S190-60 206 110c-60 34-352 34-412 0Z" fill="${colour}"/>
<g fill="#D08D31" opacity=".5"><circle cx="-90" cy="20" r="12"/><circle cx="20" cy="-40" r="10"/><circle cx="100" cy="40" r="13"/><circle cx="-10" cy="60" r="9"/></g></g>`;
  // The middle taco comes last because it overlaps both neighbours: it reaches from 334 to 746,
  // they end at 536 and begin at 544.
  return `<ellipse cx="540" cy="742" rx="450" ry="56" fill="#000" opacity=".15"/><rect x="84" y="700" width="912" height="46" rx="23" fill="#B7743E"/>${taco(330, '#F2C069')}${taco(750, '#F2C069')}${taco(540, '#F7CD7D')}`;
};

const cake: Motif = (chance) => {
  // Picked as a set, so that dough, cream and glaze match; three separate picks would mix the
  // cakes.
  const [dough, cream, glaze] = chance.pick([
    ['#6E3F26', '#F3D9C4', '#4A2817'],
    ['#E9BE74', '#FFF6E5', '#E86A7F'],
    ['#A9C46C', '#FFF9EC', '#6E9A3D'],
  ]);
  return `<ellipse cx="540" cy="842" rx="400" ry="52" fill="#000" opacity=".15"/><ellipse cx="540" cy="812" rx="400" ry="52" fill="#fff"/>
<path d="M230 430 850 330V760c0 30-620 40-620 10Z" fill="${dough}"/><path d="M230 530 850 452v46L230 582ZM230 650 850 600v44L230 702Z" fill="${cream}"/>
<path d="M230 430C320 300 720 250 850 330v60c-30 30-50-16-86 8s-50 50-92 12-66 62-116 24-70 46-120 20-50 60-100 24-40 40-106 2Z" fill="${glaze}"/>
${place(ring(chance, ['berries', 'leaf'], 60, 3, 1.1), 20, -250)}`;
};

/**
 * The straw is painted before the half-transparent glass and so shows through it. The garnish is
 * lifted by 210 to the rim.
 */
const drink: Motif = (chance) => {
  const colour = chance.pick(['#F29F3D', '#E2577A', '#8DBB4B', '#C98F5E', '#8B5FBF']);
  return `<ellipse cx="540" cy="884" rx="230" ry="34" fill="#000" opacity=".15"/><path d="M600 150 690 130 640 460" stroke="#F4F4F4" stroke-width="24" fill="none"/>
<path d="M330 280H750L696 860c-4 34-308 34-312 0Z" fill="#fff" opacity=".55"/><path d="M340 390H740L694 846c-4 28-304 28-308 0Z" fill="${colour}"/>
<g fill="#fff" opacity=".38"><rect x="400" y="440" width="104" height="104" rx="16" transform="rotate(12 452 492)"/><rect x="560" y="520" width="110" height="110" rx="16" transform="rotate(-16 615 575)"/></g>
${place(ring(chance, chance.some(['lime', 'berries', 'leaf', 'cucumber'], 2), 46, 3, 1.35), 0, -210)}<path d="M372 320 412 800" stroke="#fff" stroke-width="16" opacity=".5" stroke-linecap="round"/>`;
};

const toast: Motif = (chance) =>
  `${dishware(chance.pick(rims), '#FBFAF6')}<path d="M300 400C260 280 420 250 540 262s290-10 244 138c-16 60 8 300-20 366-30 50-414 50-446 0-26-66-4-306-18-366Z" fill="#A8672F"/>
<path d="M326 412C296 308 430 284 540 292s260-14 220 116c-14 54 6 280-18 332-24 36-376 36-402 0-22-56-2-274-14-328Z" fill="#EFCB90"/>
<path d="M370 430c60-60 300-70 350 0s20 230-10 280-290 50-330 0-50-230-10-280Z" fill="#B9CF62"/>${ring(chance, toppings(chance, 3), 118, 6, 1.3)}${herbs(chance, 170, 30, '#D6472E')}`;

/**
 * The keys are the motif names in picture addresses. After a renaming, addresses with the old name
 * would show a garden.
 */
export const food = { bowl, salad, noodles, curry, pizza, dumplings, burger, tacos, cake, drink, toast };
